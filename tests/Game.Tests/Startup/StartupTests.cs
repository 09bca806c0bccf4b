/*
 * Runs the start of the game through a Rehearsal, which steps frames on demand, and looks at what
 * has come to life, what was reported and where the start stops. A TestDevice made before the
 * first step decides the platform, the settings and how the game services answer. Tests of later
 * behaviour call WaitForRest first and then replace services, load scenes or send calls. What
 * recorders and listeners hear is gathered in calls.
 */
using System.Reflection;
using Noxa.Backend;
using Noxa.GoldMineFeature;
using Noxa.StateFlow;

namespace Noxa.Tests.Startup;

/// <summary>From the first frame to the first screen, on a desktop and on devices that have more to offer.</summary>
public sealed class StartupTests : IDisposable
{
    private readonly Rehearsal game = new();
    private readonly List<string> calls = [];

    public void Dispose() => game.Dispose();

    [Fact]
    public void ServicesComeToLifeInTheirOrderAFrameApart()
    {
        (int Step, Func<object?> Service)[] order =
        [
            (0, () => PlayerPrefsWrapper.instance), (1, () => URLOpener.instance), (2, () => Flow.instance), (3, () => Player.instance),
            (5, () => Texts.instance), (6, () => Ads.instance), (7, () => Session.instance), (10, () => PlayerProgress.instance),
            (11, () => Terms.instance), (12, () => Game.instance), (14, () => Store.instance), (15, () => EpisodeTextures.instance),
            (16, () => SystemInitializer.BaseSystemsInitialized ? this : null),
        ];
        var device = new TestDevice();
        game.Host.WaitUntil(() => SystemInitializer.instance is not null);
        var bar = game.Host.Find<ProgressBar>().Fill!.Transform;
        // The scene may come late in a frame, after the routines have had their turn.
        game.Host.WaitUntil(() => URLOpener.instance is not null);
        // Each round is one frame and compares the whole table: at step 4 nothing new is due, so
        // the services up to Player exist and Texts, due at 5, must still be missing. A service
        // that comes early fails as well as a late one.
        for (int step = 1; step <= 16; step++, game.Host.Step())
            Assert.Equal(order.Select(it => it.Step <= step), order.Select(it => it.Service() is not null));

        game.Host.WaitUntil(() => Flow.instance!.IsBusy);
        // The two steps that are missing belong to a server's answers.
        Assert.Equal(7 / 9f, bar.LocalScale.X, 0.001f);
        game.WaitForRest();
        Assert.Equal([SceneNames.StartScreen], game.Host.World.Scenes.Loaded.Select(scene => scene.Name));
        Assert.True(device.IsKeptAwake);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void TheStartWaitsForADevicesGameServicesAndSurvivesTheirFailure()
    {
        var services = new TaskCompletionSource();
        // The task stays open, which holds the start before Session is made.
        _ = new TestDevice(PlatformKind.Android) { GameServices = services.Task };
        game.Host.Wait(1);
        Assert.Null(Session.instance);

        // A failed task lets the start go on as a finished one would, but leaves one error.
        services.SetException(new TimeoutException("No answer."));
        game.WaitForRest();
        Assert.Equal(SceneNames.StartScreen, game.Screen);
        Assert.Contains("No answer.", Assert.Single(game.Errors));
    }

    /// <summary>
    /// The music is turned off in the game in both cases, and its report says off_game even on a
    /// muted device; only the effects show off_system.
    /// </summary>
    [Theory]
    [InlineData(false, "on")]
    [InlineData(true, "off_system")]
    public void ReportsTellAMutedDeviceFromAMutedGame(bool isMuted, string effects)
    {
        _ = new TestDevice(PlatformKind.Android) { IsMuted = isMuted };
        // Options must exist to be changed, and the recorder must be added before the start goes
        // on to send its sound reports.
        game.Host.WaitUntil(() => Options.instance is not null);
        Options.instance!.MusicEnabled = false;
        TrackingEvents.instance!.AddProvider(Recorder.Of<ITrackingEvents>(calls));
        game.WaitForRest();
        Assert.Equal([$"SoundStatusEffects({effects})", "SoundStatusMusic(off_game)"], calls.Where(call => call.StartsWith("SoundStatus")));
    }

    [Fact]
    public void AServiceThatFailsInEveryFrameStarvesNoOtherAndIsToldOnce()
    {
        // The replacements go in after the start, which could otherwise put its own services in
        // their place.
        game.WaitForRest();
        GoldMine.instance = DispatchProxy.Create<IGoldMine, Broken>();
        AppleSignIn.instance = Recorder.Of<IAppleSignIn>(calls);
        game.Host.Step(3);
        // Three frames give three updates to the service beside the failing one, while the
        // repeated failure is told once.
        Assert.Equal(["Update()", "Update()", "Update()"], calls);
        Assert.Contains("Out of order.", Assert.Single(game.Errors));
    }

    [Theory]
    [InlineData(SceneNames.StartScreen)]
    [InlineData(SceneNames.InGame)]
    [InlineData(SceneNames.Map)]
    public void EveryScreenHasOneOfAllThatAScreenNeeds(string screen)
    {
        game.WaitForRest();
        if (screen == SceneNames.InGame) game.Click("Play");
        if (screen == SceneNames.Map) Flow.instance!.QueueAction(DataAsset.Copy(ActionTemplates.ToMap));
        game.WaitForRest();
        var parts = game.Host.World.Scenes.Find(screen)!.Roots.SelectMany(root => root.SceneObject.GetComponentsInChildren<Component>())
            .ToArray();
        Type[] needed =
        [
            typeof(PopupHost), typeof(LoadingIndicator), typeof(NoxaEventSystem), typeof(EventSystemActivator), typeof(RecordedInputModule),
            typeof(NotchConfigurator), typeof(PhysicalQuitButtonController),
        ];
        // Looks through the whole tree of the screen's scene; Single fails on a missing part as
        // well as on a doubled one, and derived types count too.
        Assert.All(needed, type => Assert.Single(parts, type.IsInstanceOfType));
    }

    [Fact]
    public void AStartThatFailsAsksForANewInstallationAndGoesNoFurther()
    {
        // Without the life section the start must break off before Session is made; the alert
        // comes once though the game runs on.
        var device = new TestDevice { Settings = config => config.Remove("life") };
        game.Host.Wait(2);
        Assert.Equal(FatalError.Damaged, Assert.Single(device.Alerts));
        Assert.Contains(game.Errors, error => error.Contains("life."));
        Assert.Equal((SceneNames.Startup, false, null), (game.Screen, SystemInitializer.BaseSystemsInitialized, Session.instance));
    }

    [Fact]
    public void TheFirstSceneLoadedAgainMakesNoServiceTwice()
    {
        game.WaitForRest();
        var (initializer, flow) = (SystemInitializer.instance, Flow.instance);
        game.Host.World.Scenes.Load(SceneNames.Startup);
        game.Host.Wait(1);
        // The first objects must survive the second load, and a single RoutineHost shows that no
        // second one was left in the world.
        Assert.Equal((initializer, flow, 1), (SystemInitializer.instance, Flow.instance, game.Host.World.Track<RoutineHost>().Count));
        Assert.Throws<InvalidOperationException>(game.Host.Find<SystemInitializerProgress>);
    }

    [Fact]
    public void TheProgramAroundTheGameReachesOnlyWhatIsMeantForIt()
    {
        // Without a TestDevice there is no Android version to read, which gives 0; its ReadStatic
        // then answers 33.
        Assert.Equal(0, AndroidHelper.GetSDK());
        var device = new TestDevice(PlatformKind.Android);
        Assert.Equal(33, AndroidHelper.GetSDK());
        game.WaitForRest();
        WebGLJSListener.OnHideLayer += calls.Add;
        MuteSwitchDetector.Instance!.onMuteSwitchChanged += isMuted => calls.Add($"muted: {isMuted}");
        // Two of the five calls are heard: nonsense is no truth value, and nothing comes of
        // Destroy or of the receiver Services. " FALSE " is understood in spite of its spaces and
        // capitals.
        foreach (var call in (HostCall[])
            [
                new("MuteSwitchDetector", "OnMuteStateChanged", "nonsense"), new("WebGLJSListener", "HideLayer", "offers"),
                new("WebGLJSListener", "Destroy", ""), new("Services", "HideLayer", "other"),
                new("MuteSwitchDetector", "OnMuteStateChanged", " FALSE "),
            ])
            device.Calls.Enqueue(call);
        game.Host.Step(2);
        Assert.Equal(["offers", "muted: False"], calls);
    }

    [Fact]
    public void APagesPictureIsReadOnlyInItsOwnFormat()
    {
        string picture = Convert.ToBase64String(new Picture(6, 4).ToPng());
        using var texture = JSImageLoader.ReadTexture("data:image/png;base64," + picture)!;
        Assert.Equal((6, 4), (texture.Width, texture.Height));
        Assert.Null(JSImageLoader.ReadTexture("data:image/jpeg;base64," + picture));
        // AAAA is valid Base64, but its three bytes are no picture.
        Assert.Null(JSImageLoader.ReadTexture("data:image/png;base64,AAAA"));
    }

    /// <summary>
    /// DispatchProxy.Create derives a class from this one, so it can't be sealed; each call on the
    /// proxy ends in the exception.
    /// </summary>
    public class Broken : DispatchProxy
    {
        protected override object? Invoke(MethodInfo? method, object?[]? args) => throw new InvalidOperationException("Out of order.");
    }
}
