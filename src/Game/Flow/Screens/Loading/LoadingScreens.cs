/*
 * Builds the two loading scenes, which differ only in name: a sky, a picture with a hint and the
 * loading word below, and two helpers without a look of their own. The picture and hint start
 * without content; a LoadingScreenConfigurator fills them from the table of screens kept here, and
 * a watch keeps track of how long the scene stays.
 */
using Noxa.Assets;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>What the player sees between two screens. It lies over the next one until that is ready.</summary>
public static class LoadingScreens
{
    /// <summary>
    /// By level alone, players below 3 can get screens 1, 2, 3 and 6; from level 3 screen 5 joins
    /// them, and from level 5 screen 4.
    /// </summary>
    private const int FirstLevelWithBoosters = 5, FirstLevelAfterGold = 3;
    private const float LongestSeconds = 60;

    /// <summary>
    /// Both scenes use this one instance, so a change made to it at run time would show in both.
    /// </summary>
    private static readonly LoadingScreensMap Screens = new()
    {
        Map =
        [
            new() { ScreenId = 1, EnabledOnMobile = true, TranslationKey = "loading.hint3" },
            new() { ScreenId = 2, EnabledOnMobile = true, TranslationKey = "loading.hint1" },
            new() { ScreenId = 3, EnabledOnMobile = true, TranslationKey = "loading.hint2" },
            new()
            {
                ScreenId = 4, EnabledOnMobile = true, TranslationKey = "loading.hint6", RequiresLevel = new Level(FirstLevelWithBoosters),
            },
            new()
            {
                ScreenId = 5, EnabledOnMobile = true, TranslationKey = "loading.hint7", RequiresLevel = new Level(FirstLevelAfterGold),
            },
            new() { ScreenId = 6, EnabledOnMobile = true, TranslationKey = "loading.hint5" },
        ],
    };

    [Scene(SceneNames.Loading)]
    public static SceneObject BuildLoading() => Build(SceneNames.Loading);

    [Scene(SceneNames.InGameLoading)]
    public static SceneObject BuildInGameLoading() => Build(SceneNames.InGameLoading);

    private static SceneObject Build(string name)
    {
        var sky = Backdrop(Pictures.Screens.BgStartSide);
        var picture = Make<Image>("Picture").Size(664, 920).At(360, 600);
        picture.PreserveAspect = true;
        var hint = Say("", Lettering.OnViolet with { Size = 32 }).Wrap().Size(640, 100);
        var screen = Canvas("Screen",
            picture,
            hint.At(360, 1152),
            LoadingWord(26).At(360, 1240));
        // Sky and screen share one layer, so that the whole loading scene lies at the same height
        // over the scene being loaded.
        sky.SortingLayer = screen.SortingLayer = Layers.Tips;
        // Image and hint are handed over before the component joins its object, as its Awake
        // already needs the image to hide it.
        var configurator =
            new LoadingScreenConfigurator { LoadingScreens = Screens, Image = picture, HintText = hint.GetComponent<LocalizedText>() };
        return Group(name, sky, screen, new SceneObject("Configurator").Add(configurator),
            new SceneObject("Watch").Add(new TrackFreezeOnLoading { Identifier = name, ExpectedMaximumTime = LongestSeconds }));
    }
}
