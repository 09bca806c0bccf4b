/*
 * Brings a running game into a chosen level by way of the flow, sets the seed of its refills and
 * hands back the board at rest.
 */
using Noxa.Engine;
using Noxa.StateFlow;
using Noxa.Switcher;

namespace Noxa.Tests;

internal static class SeededLevel
{
    /// <summary>Starts a level whose refills are known beforehand, without its tutorial.</summary>
    public static GameBoardController EnterLevel(this Rehearsal game, int level, int seed)
    {
        // A copy is changed, so the shared template keeps its own level.
        var start = DataAsset.Copy(ActionTemplates.StartLevel);
        start.Level = new Level(level);
        var flow = Flow.instance!;
        flow.QueueAction(start);
        game.Host.WaitUntil(() => flow.CurrentAction is SwitchToGame);
        Game.instance!.RandomSeed = seed;
        game.WaitForRest();
        if (game.Host.Find<GameBoardTutorialController>().HasLoadedTutorial) game.SkipTutorial();
        return game.Host.Find<GameBoardController>();
    }
}
