namespace Noxa.Tests.Startup;

/// <summary>A phone or a web page around the game, which says and does what a test wants.</summary>
internal sealed class TestDevice : PlainApplication, IHostBridge, ITextResources
{
    private readonly ITextResources shipped = Machine.Texts;

    public TestDevice(PlatformKind kind = PlatformKind.Standalone)
    {
        Platform = kind;
        (Machine.Application, Machine.Bridge, Machine.Texts) = (this, this, this);
    }

    public override PlatformKind Platform { get; }

    /// <summary>
    /// A page looks for its bundles in a folder named by its build and the numbers of its version: without any, it finds the desktop's.
    /// </summary>
    public override string Version => Platform == PlatformKind.Web ? "test" : base.Version;

    public override string Revision => Platform == PlatformKind.Web ? "" : base.Revision;

    public override NetworkReachability Network =>
        Server is null ? NetworkReachability.NotReachable : NetworkReachability.ReachableViaLocalAreaNetwork;

    /// <summary>Address of the game's server, if there is one.</summary>
    public string? Server { get; init; }

    public Task GameServices { get; init; } = Task.CompletedTask;

    /// <summary>Changes the build's settings.</summary>
    public Action<JsonNode>? Settings { get; init; }

    public bool IsMuted { get; init; }

    public override bool IsMediaMuted => IsMuted;

    public Queue<HostCall> Calls { get; } = [];

    public List<string> Alerts { get; } = [];

    public bool IsKeptAwake { get; private set; }

    public override Task StartGameServices() => GameServices;

    public override void SetUpScreen(bool mayRotate, bool maySleep, int framesPerSecond) => IsKeptAwake = !maySleep;

    public override void ShowAlert(string title, string message, string button) => Alerts.Add(message);

    public bool TryTakeCall(out HostCall call) => Calls.TryDequeue(out call);

    public object? ReadStatic(string className, string field) => (className, field) is ("android.os.Build$VERSION", "SDK_INT") ? 33 : null;

    public string? Read(string name)
    {
        if (name != Config.ResourceName) return shipped.Read(name);
        var config = JsonNode.Parse(shipped.Read(name)!);
        if (Server is not null) config["backend"]["url"] = config["backend"]["mobile_url"] = config["reachability"]["url"] = Server;
        Settings?.Invoke(config);
        return config.ToString();
    }
}
