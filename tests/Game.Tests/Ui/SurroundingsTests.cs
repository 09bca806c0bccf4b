/*
 * Runs the real game or a bare host and checks what lies around the boards: the chosen start
 * picture, the sights beside a level, and buttons near a notch. All areas are compared in stage
 * coordinates, where Y grows upwards. Each test opens its own game or host first, because the
 * screen and the pictures are read through it.
 */
using Noxa.Assets;
using Noxa.Ui;

namespace Noxa.Tests;

/// <summary>What the season and the device change about the screens of the running game.</summary>
public class SurroundingsTests
{
    [Theory]
    [InlineData(0, Pictures.Screens.BgStart)]
    [InlineData(1, Pictures.Screens.BgStartWinter)]
    public void TheNextStartShowsThePictureThatTheMapHasChosen(int isSeasonal, string picture)
    {
        using var game = new Rehearsal();
        // The preference has to be stored before the game reopens, since the picture is expected
        // from the next start on.
        Machine.Preferences.SetInt("Noxa.UseSeasonalPreloader", isSeasonal);
        game.Reopen();
        game.Host.Step();
        Assert.Same(Art.Find(picture), game.Host.Find<PreloaderSwapper>().Background!.Sprite);
    }

    [Fact]
    public void WhatStandsBesideABoardHidesNeitherBehindItNorBehindOneAnother()
    {
        using var host = new TestHost();
        var places = Enumerable.Range(1, 10).Select(LevelSights.Of).Append(LevelSights.Of(LevelSights.OfNightmares));
        foreach (var sights in places)
        {
            Rect[] areas = [Screen.Stage, .. sights.Select(sight => sight.Area)];
            // Each area is compared only with those before it, so every pair is met once; the
            // stage comes first and counts as an area too.
            for (int i = 1; i < areas.Length; i++) Assert.DoesNotContain(areas[..i], other => other.Overlaps(areas[i]));
        }
        Assert.Contains(places, sights => sights.Length > 0);
    }

    [Fact]
    public void WhatStandsBesideABoardIsSeenFromTheSideAndStandsOnItsOwnLowerEdge()
    {
        using var host = new TestHost();
        var standing = Enumerable.Range(1, 10).SelectMany(LevelSights.Of).Where(sight => !sight.Floats).ToArray();
        Assert.All(standing, sight => Assert.Equal(DrawingFacing.Right, Drawing.Get(sight.Picture.Value.Name).Data.Facing));
        Assert.All(standing, sight => Assert.InRange(LowestSolidRow(sight) - sight.Foot.Y, -3, 3));

        static float LowestSolidRow(Sight sight)
        {
            var sprite = sight.Picture.Value;
            var picture = Drawing.Get(sprite.Name).ToPicture();
            // Pixels run row by row from the top with alpha as their fourth byte. With a width of
            // 10, a last solid pixel at index 57 gives row 5.
            int row = Enumerable.Range(0, picture.Width * picture.Height).Last(i => picture.Pixels[4 * i + 3] > 170) / picture.Width;
            var drawn = sight.Area.Part(sprite.Filled);
            return drawn.Top - drawn.Height * (row + 1) / picture.Height;
        }
    }

    [Fact]
    public void ButtonsKeepClearOfANotch()
    {
        // A tenth of the height is taken at both ends, so Play must start above 10% and Quit must
        // end below 90%.
        using var game = new Rehearsal();
        (NotchConfigurator.ForceNotchPixelsTop, NotchConfigurator.ForceNotchPixelsBottom) =
            (Screen.PixelHeight / 10, Screen.PixelHeight / 10);
        game.WaitForRest();
        Assert.InRange(AreaOf("Play").Y, Screen.Height / 10f, Screen.Height);
        game.Click("Play");
        Assert.InRange(AreaOf("Quit").Top, 0, Screen.Height * 0.9f);

        Rect AreaOf(string name) => UiSpace.OnStage((RectTransform)game.Host.Find(name).Transform);
    }
}
