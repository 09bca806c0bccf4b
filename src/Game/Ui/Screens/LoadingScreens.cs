/*
 * Builds the two scenes that bridge a change of screen; both come from one builder and differ only
 * in the name, which goes to the root and to the watch. The builder stacks a sky, a picture over
 * it and a canvas with a hint and the loading word. Picture and hint start without content: the
 * configurator receives them together with the table of screens, which holds the keys of the
 * hints.
 */
using Noxa.Assets;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>What the player sees between two screens. It lies over the next one until that is ready.</summary>
public static class LoadingScreens
{
    private const int FirstLevelWithBoosters = 5;
    private const float LongestSeconds = 60;

    /// <summary>
    /// Shared by both scenes, so a change here reaches both. The ids don't follow the numbers in
    /// the keys: screen 1 goes with hint3.
    /// </summary>
    private static readonly LoadingScreensMap Screens = new()
    {
        Map =
        [
            new() { ScreenId = 1, EnabledOnMobile = true, TranslationKey = "loading.hint3" },
            new() { ScreenId = 2, EnabledOnMobile = true, TranslationKey = "loading.hint1" },
            new() { ScreenId = 3, EnabledOnMobile = true, TranslationKey = "loading.hint2" },
            new() { ScreenId = 4, EnabledOnMobile = true, TranslationKey = "loading.hint6", RequiresLevel = new Level(FirstLevelWithBoosters) },
            new() { ScreenId = 5, EnabledOnMobile = true, TranslationKey = "loading.hint7" },
            new() { ScreenId = 6, EnabledOnMobile = true, TranslationKey = "loading.hint5" },
        ],
    };

    [Scene(SceneNames.Loading)]
    public static SceneObject BuildLoading() => Build(SceneNames.Loading);

    [Scene(SceneNames.InGameLoading)]
    public static SceneObject BuildInGameLoading() => Build(SceneNames.InGameLoading);

    private static SceneObject Build(string name)
    {
        var sky = Backdrop(Pictures.Screens.BgStart, Pictures.Screens.BgStartSide);
        var picture = new SceneObject("Picture").Add<Backdrop>();
        var hint = Say("", Lettering.OnViolet with { Size = 32 }).Wrap().Size(640, 100);
        var screen = Canvas("Screen",
            hint.At(360, 1152),
            LoadingWord(26).At(360, 1240));
        // Later in the order, the picture covers the sky.
        picture.SortingOrder = sky.SortingOrder + 1;
        // An order is weighed within a layer, so the step of one between sky and picture counts
        // only while they share it.
        sky.SortingLayer = picture.SortingLayer = screen.SortingLayer = Layers.Tips;
        var configurator = new LoadingScreenConfigurator { LoadingScreens = Screens, Image = picture, HintText = hint.GetComponent<LocalizedText>() };
        return Group(name, sky, picture, screen, new SceneObject("Configurator").Add(configurator),
            new SceneObject("Watch").Add(new TrackFreezeOnLoading { Identifier = name, ExpectedMaximumTime = LongestSeconds }));
    }
}
