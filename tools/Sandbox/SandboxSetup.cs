namespace Noxa.Sandbox;

public static class SandboxSetup
{
    /// <summary>Far more than a server on this machine needs, even on its first call.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(10);

    /// <summary>The same run against that server, with all features on. Its own settings stay on top.</summary>
    /// <param name="level">Where the player is put, if anywhere.</param>
    public static RunSetup InSandbox(this RunSetup setup, string server, Level? level = null) => setup with
    {
        Settings = [ReadSettings(server), .. setup.Settings],
        WebPatience = Patience,
        Furnish = () =>
        {
            StandIns.PlugIn(server);
            if (level is { } start) LevelJump.Prepare(start);
            level = null;
            setup.Furnish?.Invoke();
        },
    };

    private static JsonNode ReadSettings(string server)
    {
        using var file = new StreamReader(typeof(SandboxSetup).Assembly.GetManifestResourceStream("settings.json")!);
        return JsonNode.Parse(file.ReadToEnd().Replace("{server}", server));
    }
}
