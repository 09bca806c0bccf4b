/*
 * Holds the commands that a tester types into the debug console. Each has the name it is called
 * by, a description for the help, and a Start that does the work and answers through Output. What
 * was typed after the name arrives as Arguments, which Echo and Benchmark read. DebugConsole
 * registers one of each in its Awake and makes an action with the arguments for each line typed.
 */
using System.Globalization;
using Noxa.OrvioShop;
using Noxa.StateFlow;

namespace Noxa.ConsoleCommands;

public sealed class BuildInfo : CommandAction<BuildInfo>
{
    public override string Name => "buildinfo";

    public override string Description => "Information about the build including version, revision, timestamp.";

    public override void Start() => Output(Noxa.BuildInfo.instance?.BuildString ?? "", LogType.Log);
}

public sealed class Id : CommandAction<Id>
{
    public override string Name => "id";

    public override string Description => "Shows player and device identifiers.";

    public override void Start() => Output(
        $"Local Id: {SystemFingerprint.instance?.GeneratedLocalId}\n" +
        $"Backend Id: {Player.instance?.Id}\nFacebook Id: {Facebook.instance?.Id}",
        LogType.Log);
}

public sealed class Echo : CommandAction<Echo>
{
    public override string Name => "echo";

    public override string Description => "Echoes given parameters.";

    public override void Start() => Output(Arguments, LogType.Log);
}

public sealed class Benchmark : CommandAction<Benchmark>
{
    public override string Name => "benchmark";

    public override string Description => "Measure average/median fps.";

    public override void Start()
    {
        Output("Starting benchmark...", LogType.Log);
        // The pattern fails for a missing view root as well as for a hidden overlay, so both end
        // in the same message.
        if (DebugViewRoot.instance?.Overlay is not { IsShown: true } overlay) throw new InvalidOperationException("The overlay is hidden.");
        // The number is read in the current culture, so 2,5 is two and a half where the comma is
        // the decimal mark. Text that is no number, or none at all, throws here, after the
        // starting line is out. The results are written when the overlay calls back.
        overlay.StartBenchmark(float.Parse(Arguments, CultureInfo.CurrentCulture), (average, median) =>
        {
            Output($"Average FPS:{average}", LogType.Log);
            Output($"Median FPS:{median}", LogType.Log);
        });
    }
}

public sealed class TutorialLayout : CommandAction<TutorialLayout>
{
    public override string Name => "tutoriallayout";

    public override string Description => "Copies the layout of the tutorial on screen, as a script holds it.";

    public override void Start()
    {
        if (World.Current.Scenes.Find(TutorialOverlay.Name) is not { } overlay)
        {
            Output("No tutorial is on screen.", LogType.Log);
            return;
        }
        string layout = TutorialUIData.AnalyzeScene(overlay).ToJson().ToString();
        DebugConsole.CopyToClipboard(layout);
        Output(layout, LogType.Log);
    }
}

public sealed class ShopLayout : CommandAction<ShopLayout>
{
    public override string Name => "shoplayout";

    public override string Description => "Copies the layout of the gold shop on screen, as a server sends it.";

    public override void Start()
    {
        // A missing popup host and a host without such a shop under it get the same answer.
        if (PopupHost.instance?.GetComponentInChildren<OrvioShopTemplater>() is not { } shop)
        {
            Output("No shop of that kind is on screen.", LogType.Log);
            return;
        }
        string? version = Noxa.BuildInfo.instance?.AppVersion;
        // Both version arguments are built from the running build's version, or from null when
        // there is no build info.
        string layout = shop.DumpJson(new(version), new(version)).ToString();
        DebugConsole.CopyToClipboard(layout);
        Output(layout, LogType.Log);
    }
}
