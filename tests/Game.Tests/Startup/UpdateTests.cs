/*
 * Runs the whole game twice on one data folder to check that saved progress outlives a raised
 * level limit. The first run is held to sixty levels, wins the last of them and leaves nightmare
 * mode switched on, then is disposed so that the second run finds its state on the disk. The
 * second has no such limit and must offer level 61.
 */
namespace Noxa.Tests.Startup;

/// <summary>A new version of the game meets what the one before it has saved.</summary>
public sealed class UpdateTests : IDisposable
{
    private const int FormerLevels = 60;

    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory();

    private static PlayerProgress Progress => PlayerProgress.instance!;

    public void Dispose() => folder.Delete(recursive: true);

    [Fact]
    public void WhoHadWonTheLastLevelGoesOnWithTheNewOnes()
    {
        var (last, next) = (new Level(FormerLevels), new Level(FormerLevels + 1));
        var setup = new RunSetup { DataFolder = folder.FullName };
        // Only this run gets the limit; the second one uses the plain setup, so the level count is
        // all that differs between them.
        using (var former = new Rehearsal(setup: setup with { Settings = [JsonNode.Parse($$"""{"level":{"limit":{{FormerLevels}}} }""")] }))
        {
            former.WaitForRest();
            Progress.DebugResetProgressTo(last, withRocket: false);
            Win(former, last, isNightmare: false);
            Win(former, Level.Min, isNightmare: true);
            NightmareMode.instance!.PlayInNightmareMode = true;
            Assert.True(NightmareMode.instance.PlayInNightmareMode);
            // These two events are taken out of the saved queue, so the second run does not find
            // them there.
            foreach (var seen in new[] { EventId.GameCompleted, EventId.SpecialModeUnlock })
                Events.instance!.RemoveEventsOfType(seen, saveImmediately: true);
            Tutorials.instance!.SetDone(MapController.JourneyTutorial);
        }

        using var game = new Rehearsal(setup: setup);
        game.Click("Play");
        Assert.Equal(next, Progress.CurrentLevel);
        Assert.Equal(JsonNode.Parse(Machine.Texts.Read("InitialData")!)["universe"][0].Count, Progress.LastLevel.EpisodeId);
        Assert.True(Progress.IsLevelWonOnNightmare(Level.Min));
        Assert.False(NightmareMode.instance!.PlayInNightmareMode);

        // At most five presses of Return lead through whatever stands between the map and the
        // level; the assertion below fails if that is not enough.
        for (int keys = 0; keys < 5 && game.Screen != SceneNames.InGame; keys++)
        {
            game.Host.PressKey(KeyCode.Return);
            game.WaitForRest();
        }
        Assert.Equal((SceneNames.InGame, next), (game.Screen, Game.instance!.CurrentLevel));
        Assert.Empty(game.Errors);
    }

    private static void Win(Rehearsal game, Level level, bool isNightmare)
    {
        bool isOver = false;
        Session.instance!.EndGameLocally(level, level, isNightmare, LevelEndReason.Success, 5000, 0, 0, false, (_, _, _) => isOver = true);
        // The session reports the end through the callback, so the host has to be kept going until
        // it has come.
        game.Host.WaitUntil(() => isOver);
    }
}
