/*
 * Checks how loading screens choose their picture, when they show a hint, and which waiting
 * indicator is the current one. The choice of pictures is asked for directly, while the other
 * tests put objects into the scene and let frames pass, as delays and destruction need them.
 */
using Noxa.Ui;

namespace Noxa.Tests;

public class LoadingTests : GameTest
{
    [Fact]
    public void EachPictureThatThePlayerMaySeeComesOnceBeforeAnyComesAgain()
    {
        var screens = new LoadingScreenConfigurator();
        screens.LoadingScreens.Map =
        [
            .. Enumerable.Range(1, 3).Select(id => new LoadingScreensMap.Mapping { ScreenId = id, EnabledOnMobile = true }),
            new() { ScreenId = 4, EnabledOnWeb = true },
            new() { ScreenId = 5, EnabledOnMobile = true, RequiresLevel = new Level(2) },
            new() { ScreenId = 6, EnabledOnMobile = true, RequiresFeature = Feature.Coins },
        ];
        // Only 1 to 3 qualify: 4 is for the web, 5 needs level 2 and 6 a feature. Each round of
        // three draws is sorted, so their order is free, but a repeat within a round fails.
        for (int round = 0; round < 5; round++)
            Assert.Equal([1, 2, 3], Enumerable.Range(0, 3).Select(_ => screens.GetRandomScreenId()).Order());
    }

    [Fact]
    public void AHintComesOnlyWhereThereIsTimeToReadIt()
    {
        var screen = LoadingScreens.BuildLoading().Enter();
        var hint = screen.GetComponentInChildren<LoadingScreenConfigurator>()!.HintText!;
        // This brackets the delay: no hint after 50 frames, one after 70.
        Frames(50);
        Assert.Equal("", hint.Key?.Key);
        Frames(20);
        Assert.StartsWith("loading.hint", hint.Key?.Key);
    }

    [Fact]
    public void WithoutAnyPictureTheImageStaysUnseen()
    {
        var image = UiBuilder.Make<Image>("Picture");
        new SceneObject("Loading").Containing(image.SceneObject).With<LoadingScreenConfigurator>(it => it.Image = image).Enter();
        Frames(90);
        Assert.False(image.SceneObject.Active);
        Assert.Empty(Errors);
    }

    [Fact]
    public void AnIndicatorThatGoesLeavesItsPlaceToOneThatStays()
    {
        // All three are alive at once, and the last to enter is the current one after the first
        // has gone. When that goes too, the remaining one must take over.
        LoadingIndicator[] all = [.. Enumerable.Range(0, 3).Select(_ => new SceneObject("Waiting").Enter().Add<LoadingIndicator>())];
        all[0].SceneObject.Destroy();
        Frames();
        Assert.Same(all[2], LoadingIndicator.Instance);
        all[2].SceneObject.Destroy();
        Frames();
        Assert.Same(all[1], LoadingIndicator.Instance);
    }
}
