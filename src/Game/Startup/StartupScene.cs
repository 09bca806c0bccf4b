/*
 * Builds the startup scene in code. Build first makes the widgets and the components that drive
 * them, then a SystemInitializer that holds references to these, and at last places the same
 * instances in the tree of scene objects. A widget must therefore be made once and used in both
 * places, or the initializer would drive one that is not on the screen. The RunSetup decides where
 * the initializer leads when it is done.
 */
using Noxa.Assets;
using Noxa.StateFlow;
using Noxa.Ui;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa;

/// <summary>The first scene: it starts the game behind the sky and the title that the start screen will show as well.</summary>
public static class StartupScene
{
    /// <summary>
    /// Stages is the number of chevrons in the row and so of the indicator's InitSteps; BarSteps
    /// goes to the progress bar alone.
    /// </summary>
    private const int Stages = 5, BarSteps = 9;

    /// <summary>A quick start needs no excuse: what tells of the progress would only flash where the buttons are about to be.</summary>
    private static readonly Clip Patience = new Clip("Patience", 1.8f)
        .Animate("", Animated.Alpha, (0, [0], Ease.Linear), (1.5f, [0], Ease.Linear), (1.8f, [1], Ease.Linear));

    public static IEnumerable<SceneObject> Build(RunSetup setup)
    {
        // ToArray is needed: the indicator and the row below both go through the stages, and a
        // lazy query would make a second set of pictures for the row, which the indicator would
        // not know.
        var stages = Enumerable.Range(0, Stages)
            .Select(_ => Picture(Pictures.Interface.Chevron, 32).Size(32, 32).At(Corner.Middle).Asleep()).ToArray();
        var indicator = new SystemInitializerProgress
        {
            InitSteps = stages, Tick = Art.Find(Pictures.Interface.Check), Arrow = Art.Find(Pictures.Interface.Chevron),
        };
        // With the pivot on the left, the bar's left edge stays in place when its width or scale
        // changes.
        var fill = Area(Art.Find(Pictures.Interface.ProgressFill), Color.White).Fill().Pivot(Corner.Left);
        var bar = new ProgressBar { Steps = BarSteps, Fill = fill.SceneObject };
        var label = Say("loading.title", Lettering.OnViolet with { Size = 26 }).At(360, 1240);
        var count = Write("", Lettering.OnViolet with { Size = 40 });
        // Asleep until PreloaderLevelsConfigurator.Setup wakes the row and writes the number into
        // count, so that no line without a number is seen.
        var levels = Row(12, count, Say("loading.levels", Lettering.OnViolet with { Size = 40 })).Align(Align.Center).Size(480, 56)
            .At(360, 1020).Asleep();
        var counter = new PreloaderLevelsConfigurator { Levels = levels.SceneObject, Counter = count };
        var sky = Backdrop(Pictures.Screens.BgStart, Pictures.Screens.BgStartSide);
        // InitialBackground names the picture that the sky was just built with; change the two
        // together.
        sky.SceneObject.Add(new PreloaderSwapper
        {
            Background = sky, InitialBackground = Pictures.Screens.BgStart, SeasonalBackground = Pictures.Screens.BgStartWinter,
            SeasonalSide = Pictures.Screens.BgStartWinterSide,
        });
        // The plan's only state is the clip above: alpha 0 up to 1.5 seconds, then a linear rise
        // to 1 at 1.8, so about one half at 1.65. It runs on the "Progress" object, whose
        // CanvasGroup lets stages, bar, level count and label appear together.
        var (events, patience) = (Events(), new AnimatorPlan());
        patience.State(Patience.Name, Patience);
        // IsLevelEditor is true for each workplace but the game, the element previews included.
        // DoneOnMobile tells them apart, and a workplace without a case of its own goes to the
        // start screen.
        var initializer = new SystemInitializer
        {
            IsLevelEditor = setup.Opens != Workplace.Game,
            DoneOnMobile = setup.Opens switch
            {
                Workplace.LevelEditor => ActionTemplates.ToLevelEditor,
                Workplace.EpisodeEditor => ActionTemplates.ToEpisodeEditor,
                Workplace.ElementPreviews => ActionTemplates.ToElementPreviews,
                _ => ActionTemplates.ToStartScreen,
            },
            DoneOnWeb = ActionTemplates.ToMap,
            StartGameLevel = ActionTemplates.ToGame,
            OnAppUpdateAction = ActionTemplates.ShowAppUpdate,
            BackendRequestMode = setup.ServerAnswers,
            EventSystem = events,
            ProgressIndicator = indicator,
            ProgressBars = [bar],
            PreloaderLevels = counter,
            LoadingText = label.GetComponent<LocalizedText>(),
        };
        // The objects at the root of the scene. RoutineHost and MuteSwitchDetector claim a static
        // slot when they awake and then outlive the scene, while the "Preloader" group holds the
        // picture. The name of the MuteSwitchDetector's object matters: HostCallRouter finds a
        // receiver by comparing it with the call's target.
        return
        [
            new SceneObject("Services").With<RoutineHost>().With<BuildInfo>().With<ApplicationPauseNotifier>().With<HostCallRouter>(),
            new SceneObject("MainThreadDispatcher").With<MainThreadDispatcher>(),
            new SceneObject("InputHandler").With<InputHandler>(),
            new SceneObject(nameof(MuteSwitchDetector)).With<MuteSwitchDetector>(),
            new SceneObject(nameof(WebGLJSListener)).With<WebGLJSListener>(),
            new SceneObject(nameof(CustomFacebookJSHandler)).With<CustomFacebookJSHandler>(),
            SoundController.Build(),
            new SceneObject("Display").With<DisplaySettings>(),
            Group("Preloader",
                sky,
                events,
                Canvas("Screen",
                    Make<WindowHeight>("Edges")
                        .Containing(SafeArea(Picture(Pictures.Interface.Logo).Size(672, 305).At(Corner.Top, 0, 216))),
                    Make<RectTransform>("Progress").Fill().With(new CanvasGroup()).With(new Animator { Plan = patience }).Containing(
                        Row(24, [.. stages.Select(stage => Picture(Pictures.Interface.Slot, 56).Containing(stage))])
                            .Align(Align.Center).Size(480, 56).At(360, 1100).With(indicator),
                        Area(Art.Find(Pictures.Interface.ProgressBar), Color.White).Size(480, 36).At(360, 1172)
                            .Containing(Layers(fill).Fill(4)).With(bar),
                        levels, label)).With(counter)),
            // Last, because it needs all others from its first moment on.
            new SceneObject("SystemInitializer").With<NotificationController>().Add(initializer).SceneObject,
        ];
    }
}
