/*
 * Turns a game into text and back and plays it again to compare. Read splits a text into its
 * header and blocks. Play starts the level afresh from that header, makes the recorded moves and
 * returns a new Replay, leaving its own blocks as they were; AssertSameAs then compares the two
 * block by block. The comparison is by exact text, so a change to the wording of a block makes
 * existing recordings differ even when the game is the same.
 */
using System.Text;

namespace Noxa.Switcher.Tests;

/// <summary>
/// A recorded game as a readable text: the level and its seed, then for every move what the board did and how it looked after each step.
/// A file with the first two lines only is a wish: recording fills in a game of suggested moves.
/// </summary>
internal sealed class Replay
{
    private const int MovesOfNewRecording = 8;

    private readonly string level;
    private readonly int seed;
    private readonly int moves;
    /// <summary>
    /// A blank line separates blocks in the file, so no block may contain one itself, or Read would
    /// split it in two.
    /// </summary>
    private readonly List<string> blocks = [];

    private Replay(string level, int seed, int moves)
    {
        this.level = level;
        this.seed = seed;
        this.moves = moves;
    }

    public static Replay Read(string text)
    {
        // Line ends are made equal first, because a file with Windows line ends would otherwise
        // have no "\n\n" to split at.
        string[] parts =
            text.ReplaceLineEndings("\n").Split("\n\n", StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        string[] header = parts[0].Split('\n');
        if (header is not [var level, var numbers] || numbers.Split(' ') is not ["seed", var seed, "moves", var moves])
            throw new FormatException("A replay begins with the level's JSON in one line and \"seed N moves N\" in the next.");
        var replay = new Replay(level, int.Parse(seed), int.Parse(moves));
        replay.blocks.AddRange(parts[1..]);
        return replay;
    }

    public override string ToString() => string.Join("\n\n", [$"{level}\nseed {seed} moves {moves}", .. blocks]) + "\n";

    /// <summary>Plays the recorded moves again, or new ones when there are none.</summary>
    public Replay Play()
    {
        // Only the lines of moves steer the game; the other blocks matter for the comparison
        // alone.
        var recorded = blocks.Where(block => block.StartsWith('>')).Select(ReadMove).ToList();
        var played = new Replay(level, seed, moves);
        var run = new LevelRun(PresetParser.Parse(level, seed, true), RequirementsParser.Parse(level, seed, true) ?? [], moves, true);
        played.blocks.Add("start\n" + Draw(run.Board));

        var step = new StringBuilder();
        // What is collected gathers in step until the next OnStep that writes a block.
        run.Board.OnElementsCollected += data => step.Append(Describe(data));
        int falls = 0;
        run.OnStep += activity =>
        {
            // Falls are counted but not drawn; their number goes into the title of the next block.
            if (activity == BoardActivity.Falling)
            {
                falls++;
                return;
            }
            string board = Draw(run.Board);
            // A step that collected nothing and left the board as last drawn is not worth a block.
            // The falls counted so far are kept for the next one. Right after a move the last
            // block shows no board, so that step is written even if nothing changed.
            if (step.Length == 0 && played.blocks[^1].EndsWith(board)) return;
            played.blocks.Add($"{activity.ToString().ToLowerInvariant()}{(falls > 0 ? $" after {falls} falls" : "")}{step}\n{board}");
            falls = 0;
            step.Clear();
        };
        for (int i = 0; run.Outcome == LevelOutcome.Playing && i < (recorded.Count > 0 ? recorded.Count : MovesOfNewRecording); i++)
        {
            // Recorded moves come from the list and new ones from the board's suggestions; the
            // game ends early when the board has none to suggest.
            if ((recorded.Count > 0 ? recorded[i] : run.Board.GetSuggestedMove()) is not { } move) break;
            played.blocks.Add($"> {move.From} {move.To}");
            if (!run.Swap(move.From, move.To)) played.blocks.Add("refused");
            string goals = string.Join(", ", run.State.Requirements.Select(goal => $"{goal.Amount} {goal.Type}"));
            played.blocks.Add($"{run.Outcome}: score {run.State.Score}, moves {run.State.Moves}, wanted {goals}");
        }
        return played;
    }

    /// <summary>Shows the first step that differs, and both boards.</summary>
    public void AssertSameAs(Replay other)
    {
        // Counting to the longer of the two games makes one that stops too soon differ as well.
        for (int i = 0; i < Math.Max(blocks.Count, other.blocks.Count); i++)
        {
            string expected = i < blocks.Count ? blocks[i] : "(the game ends)";
            string actual = i < other.blocks.Count ? other.blocks[i] : "(the game ends)";
            if (expected == actual) continue;
            // Take(i + 1) includes the differing block, so a move that differs is named itself and
            // not the one before it.
            string move = other.blocks.Take(i + 1).LastOrDefault(block => block.StartsWith('>')) ?? "the start";
            Assert.Fail($"Step {i} differs, after {move}.\n\nrecorded:\n{expected}\n\nnow:\n{actual}"
                + $"\n\nbefore:\n{(i > 0 ? blocks[i - 1] : "")}");
        }
    }

    private static Move ReadMove(string block)
    {
        // Splitting at brackets, commas, spaces and the ">" leaves the bare numbers: "> (3,4)
        // (4,4)" becomes 3, 4, 4, 4, a move from (3,4) to (4,4).
        int[] numbers = block.Split('(', ')', ',', ' ', '>').Where(part => part.Length > 0).Select(int.Parse).ToArray();
        return new Move(new(numbers[0], numbers[1]), new(numbers[2], numbers[3]));
    }

    private static string Draw(GameBoard board) =>
        BoardText.Write(board.GetBoardForLayer(GameBoard.BoardLayer.Pillows), board.GetBoardForLayer(GameBoard.BoardLayer.Tiles));

    private static string Describe(GameBoardStepData data)
    {
        var text = new StringBuilder();
        // The enum sets the order of the lines, so the text does not depend on what was collected
        // first.
        foreach (var type in Enum.GetValues<GameBoardStepData.CollectionType>())
        {
            if (type == GameBoardStepData.CollectionType.ToCollector || data.Get(type).Count == 0) continue;
            text.Append($"\n{type}: {string.Join(' ', data.Get(type).Select(Describe))}");
        }
        return text.ToString();
    }

    private static string Describe(ElementData element) =>
        $"{element.Type}{(element.Color == 0 ? "" : $":{element.Color}")}{element.Position}";
}
