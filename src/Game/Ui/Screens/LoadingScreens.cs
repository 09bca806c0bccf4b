using Noxa.Assets;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>What the player sees between two screens. It lies over the next one until that is ready.</summary>
public static class LoadingScreens
{
    [Scene(SceneNames.Loading)]
    public static SceneObject BuildLoading() => Build(SceneNames.Loading);

    [Scene(SceneNames.InGameLoading)]
    public static SceneObject BuildInGameLoading() => Build(SceneNames.InGameLoading);

    private static SceneObject Build(string name)
    {
        var backdrop = Backdrop(Pictures.Screens.BgStart, Pictures.Screens.BgStartSide);
        var screen = Canvas("Screen",
            Figure(Pictures.Board.PillowPurple, 160).At(360, 600),
            Say("loading.title", Lettering.OnViolet with { Size = 60 }).At(360, 1080));
        backdrop.SortingLayer = screen.SortingLayer = SortingLayerManager.GetSortingLayer(SortingLayerManager.SortingLayers.Tips);
        return Group(name, backdrop, screen);
    }
}
