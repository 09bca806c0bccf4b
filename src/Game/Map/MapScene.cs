using Noxa.Assets;
using Noxa.StateFlow;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa;

/// <summary>The world map.</summary>
public static class MapScene
{
    [Scene(SceneNames.Map)]
    public static SceneObject Build() => Group(SceneNames.Map,
        MusicController.Build(Music.Map1Meadow),
        Backdrop(Pictures.Screens.BgMapTall),
        Events(),
        new SceneObject("Map").With<MapController>().With<PhysicalQuitButtonController>(it => it.ActivateAction = ActionTemplates.AskToQuit),
        Canvas("Screen",
            MainButton("start.play", 68).Named("Play").Size(384, 136).At(360, 1156).Queues(ActionTemplates.PlayLevel),
            PopupPlace()));
}
