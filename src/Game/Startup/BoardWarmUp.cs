using Noxa.Switcher;

namespace Noxa;

/// <summary>
/// Plays a few moves that nobody sees while the game starts. The rules' tables are filled and their code is compiled then, and not in the
/// frame of the player's first match.
/// </summary>
public static class BoardWarmUp
{
    private const int Moves = 12;

    /// <summary>Together they have pieces, cages, collectors, generators and things that walk.</summary>
    private static readonly int[] Levels = [5, 13, 19, 30];

    /// <summary>A fault would show on the player's board, too, where it is reported: here it only ends the warm-up.</summary>
    public static Task Begin() => Task.Run(() =>
    {
        foreach (int level in Levels) Play(File.ReadAllText(Path.Combine(ContentFolder.Root, "Levels", $"Level{level}.json")));
    });

    private static void Play(string level)
    {
        string data = JsonNode.Parse(level)["data"].AsText;
        var run = new LevelRun(PresetParser.Parse(data, 1, true), RequirementsParser.Parse(data, 1, true) ?? [], Moves, autoBonuses: true);
        while (run.Outcome == LevelOutcome.Playing && run.Board.GetSuggestedMove() is { } move && run.Swap(move.From, move.To))
        {
        }
    }
}
