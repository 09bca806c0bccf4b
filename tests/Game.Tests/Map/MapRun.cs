using System.Numerics;
using Noxa.Backend.Internal;
using Noxa.StateFlow;

namespace Noxa.Tests.Map;

/// <summary>The whole game, with a player who stands on the map at a level of three episodes.</summary>
public abstract class MapRun(RunSetup? setup = null) : IDisposable
{
    protected const int Levels = 60;

    protected Rehearsal Game { get; } = new(setup: setup);

    protected TestHost Host => Game.Host;

    protected static MapController Map => MapController.Instance!;

    protected static PlayerProgress Progress => PlayerProgress.instance!;

    /// <summary>The view's lower edge, in the map's units.</summary>
    protected float BottomEdge => Map.MapCamera.Transform.Position.Y - Map.HalfHeight;

    public void Dispose()
    {
        Game.Dispose();
        Assert.Empty(Game.Errors);
        GC.SuppressFinalize(this);
    }

    /// <summary>The map stands, and nothing lies over it.</summary>
    protected void ComeTo(int level, int levels = Levels)
    {
        Game.WaitForRest();
        // Whatever the present content holds.
        ((LocalSession)Session.instance!).HandleUniverse([.. Enumerable.Range(1, levels).Select(MakeLevel)]);
        Progress.DebugResetProgressTo(new Level(level), withRocket: false);
        Tutorials.instance!.SetDone(MapController.JourneyTutorial);
        Game.Click("Play");
        ClosePopups();
    }

    /// <summary>A win that the map hears of while the player looks at it.</summary>
    protected static void Win(int level, int secondsToUnlock = 0) =>
        ((LocalSession)Session.instance!).HandleProgress([new LevelProgressDto(new Level(level), 250, 2, null, secondsToUnlock)]);

    /// <summary>One friend at each of the levels, with the ids 101, 102 and so on.</summary>
    protected static void MeetFriends(params int[] levels)
    {
        var profiles = levels.Select((number, i) => (Level: new Level(number), Id: 101 + i)).Select(friend =>
            $$"""{"id":{{friend.Id}},"facebookId":"{{friend.Id}}0","name":"Ann","extra":true,"currentLevels":["""
            + $$"""{"levelId":{{friend.Level.LevelId}},"episodeId":{{friend.Level.EpisodeId}},"worldId":1}]}""");
        Session.instance!.InitWithOfflineData(JsonNode.Parse($$"""{"profiles":[{{string.Join(',', profiles)}}]}"""), fullUpdate: false);
    }

    protected static Respondent Pretend<T>(out T? service) where T : class
    {
        (service, var test) = Respondent.Of<T>();
        return test;
    }

    protected void ClosePopups()
    {
        Game.WaitForRest();
        while (Flow.instance!.IsBusy) Game.Click("Panel/Close");
    }

    protected SceneObject FindPin(int level) => Host.Find($"Level{level}Pin");

    protected static Vector2 OnStage(Component thing) => Map.MapCamera.WorldToScreen(thing.Transform.Position);

    private static LevelDefinitionDto MakeLevel(int number)
    {
        var level = new Level(number);
        return new LevelDefinitionDto(level, 0, level.IsLastInEpisode() ? 3600 : 0, [100, 200, 300]);
    }
}
