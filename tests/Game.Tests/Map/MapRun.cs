using System.Numerics;
using Noxa.Backend.Internal;
using Noxa.StateFlow;

namespace Noxa.Tests.Map;

/// <summary>The whole game, with a player who stands on the map at a level of three episodes.</summary>
public abstract class MapRun : IDisposable
{
    protected const int Levels = 60;

    protected Rehearsal Game { get; } = new();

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
    protected void ComeTo(int level)
    {
        Game.WaitForRest();
        // Whatever the present content holds.
        ((LocalSession)Session.instance!).HandleUniverse([.. Enumerable.Range(1, Levels).Select(MakeLevel)]);
        Progress.DebugResetProgressTo(new Level(level), withRocket: false);
        Tutorials.instance!.SetDone(MapController.JourneyTutorial);
        Game.Click("Play");
        ClosePopups();
    }

    /// <summary>A win that the map hears of while the player looks at it.</summary>
    protected static void Win(int level, int secondsToUnlock = 0) =>
        ((LocalSession)Session.instance!).HandleProgress([new LevelProgressDto(new Level(level), 250, 2, null, secondsToUnlock)]);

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
