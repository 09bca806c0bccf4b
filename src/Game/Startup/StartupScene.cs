using Noxa.Assets;
using Noxa.StateFlow;
using Noxa.Ui;

namespace Noxa;

/// <summary>The first scene: it starts the game behind the picture that the start screen will show as well.</summary>
public static class StartupScene
{
    public static IEnumerable<SceneObject> Build() =>
    [
        new SceneObject("Services").With<RoutineHost>().With<BuildInfo>().With<ApplicationPauseNotifier>(),
        new SceneObject("MainThreadDispatcher").With<MainThreadDispatcher>(),
        new SceneObject("InputHandler").With<InputHandler>(),
        SoundController.Build(),
        NightSky(),
        // Last, because it needs all others from its first moment on.
        new SceneObject("SystemInitializer").With<SystemInitializer>(it =>
            (it.DoneOnMobile, it.OnAppUpdateAction) = (ActionTemplates.ToStartScreen, ActionTemplates.ShowAppUpdate)),
    ];

    private static SceneObject NightSky() => new SceneObject("Backdrop").With<Backdrop>(it =>
        (it.Sprite, it.Side) = (Drawing.Get(Pictures.Screens.BgStart).Whole(), Drawing.Get(Pictures.Screens.BgStartSide).Whole()));
}
