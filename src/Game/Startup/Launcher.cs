namespace Noxa;

/// <summary>Where hosts begin: makes the game's scenes known and loads the first one.</summary>
public static class Launcher
{
    public const string Title = "Quillmere Tales";

    /// <summary>Does beside the host what needs no picture yet: opening a window takes the system a while.</summary>
    public static void Prepare()
    {
        foreach (string picture in Ui.StartScreen.LargePictures) Drawing.Prefetch(picture);
        _ = Builders.Prepare(typeof(Launcher).Assembly);
        _ = Task.Run(() => Ui.Lettering.Label);
        _ = BoardWarmUp.Begin();
    }

    public static void Begin(RunSetup? setup = null)
    {
        if (setup is { Settings.Count: > 0 }) Machine.Texts = new OverlaidSettings(Machine.Texts, setup.Settings);
        if (setup is not null) Machine.Links = setup.Links;
        setup?.Furnish?.Invoke();
        if (setup is { HasDebugTools: true }) DebugViewRoot.SwitchOn();
        if (setup?.DriverPort is { } port) TestTool.AppTestClient.Open(port);
        Builders.Register(typeof(Launcher).Assembly);
        SceneManager.Register(SceneNames.Startup, () => StartupScene.Build(setup ?? new RunSetup()));
        var first = World.Current.Scenes.Load(SceneNames.Startup);
        World.Current.OnPhase(FramePhase.Layout, () =>
        {
            if (first.Error is not null) new StartupFatalError().ShowFatalError(FatalError.Damaged);
        });
    }
}
