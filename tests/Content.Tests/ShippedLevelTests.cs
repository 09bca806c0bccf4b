using Noxa.Content;
using Noxa.Switcher;

namespace Noxa.Tests;

/// <summary>Plays the levels as they ship, with a player who always takes the best-looking move.</summary>
public sealed class ShippedLevelTests
{
    private const int Games = 20;
    private const int LeastWins = 15;

    public static TheoryData<string> Files => [.. Directory.GetFiles(Path.Combine(Place.Output, "Levels"), "*.json").Select(file => Path.GetFileNameWithoutExtension(file))];

    [Theory]
    [MemberData(nameof(Files))]
    public void LevelCanBeWon(string name)
    {
        var file = JsonNode.Parse(File.ReadAllText(Path.Combine(Place.Output, "Levels", name + ".json")));
        int wins = 0;
        for (int seed = 1; seed <= Games; seed++)
            if (Play(file["data"].AsText, file["moves"].AsInt, seed) == LevelOutcome.Won) wins++;
        Assert.InRange(wins, LeastWins, Games);
    }

    private static LevelOutcome Play(string data, int moves, int seed)
    {
        var run = new LevelRun(PresetParser.Parse(data, seed, false), RequirementsParser.Parse(data, seed, false)!, moves, autoBonuses: true);
        var finder = new ScoringMoveFinder(new MatchFinder(), run.State);
        while (run.Outcome == LevelOutcome.Playing && finder.FindMove(run.Board.GetBoardForLayer(GameBoard.BoardLayer.Pillows)) is { } move)
            Assert.True(run.Swap(move.From, move.To));
        return run.Outcome;
    }
}
