/*
 * Tests that reading levels and episode pictures always ends with an answer, also when the file is
 * missing or unreadable. Tests write files through ContentRun and then wait for the callback or
 * routine.
 */
namespace Noxa.Tests.Startup;

public sealed class LevelFileTests : ContentRun
{
    /// <summary>
    /// Unreadable text and a missing file both give zero moves and no data; a file without data
    /// keeps its moves.
    /// </summary>
    [Theory]
    [InlineData("""{"moves":25,"data":"{}"}""", 25, "{}")]
    [InlineData("""{"moves":25}""", 25, null)]
    [InlineData("no level", 0, null)]
    [InlineData(null, 0, null)]
    public void WhoeverWaitsForALevelHearsOfIt(string? file, int moves, string? data)
    {
        if (file is not null) Write("Levels/Level61.json", file);
        (int, string?)? answer = null;
        new GameResources(null!, RoutineHost.instance!)
            .Loadlevel(new Level(61), abTest: true, (foundMoves, foundData) => answer = (foundMoves, foundData));
        Host.WaitUntil(() => answer is not null);
        Assert.Equal((moves, data), answer);
    }

    [Fact]
    public void EpisodePicturesCanBeAskedForAgainAfterAFailure()
    {
        var textures = new EpisodeTextures();
        Run(textures.LoadMap(2));
        // A failed load must leave no trace, or the next request would be taken for a repetition.
        Assert.False(textures.IsMapLoadedOrLoading(2));
        // PNG bytes under a .jpg name: the content decides how it is read.
        Write("Episodes/worldLand2.jpg", new Picture(3, 2).ToPng());
        var load = Begin(textures.LoadMap(2));
        Assert.True(textures.IsMapLoadedOrLoading(2) && !textures.IsMapLoaded(2));
        Host.WaitUntil(() => load.IsDone);
        var picture = textures.GetMap(2)!;
        Assert.Equal((3, 2), (picture.Width, picture.Height));
        textures.UnloadMaps();
        Assert.Null(textures.GetMap(2));
        // Unloading only lets go of the picture; this call disposes it.
        textures.FreeUnused();
        Assert.True(picture.IsDisposed);
    }
}
