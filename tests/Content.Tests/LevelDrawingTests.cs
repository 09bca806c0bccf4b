/*
 * Checks the text format in which levels are drawn, from reading to the rewriting of single lines.
 * Most tests go through Read, which writes a text to 07.level in a temporary folder and parses it
 * with LevelDrawing; the result's Data then goes to the game's own parsers or to KindCensus. Tests
 * that use the tools rely on the file that the last Read left behind.
 */
using Noxa.Content;
using Noxa.Levels;
using Noxa.Switcher;

namespace Noxa.Tests;

public sealed class LevelDrawingTests : IDisposable
{
    /// <summary>
    /// Nine rows of nine cells, with a legend below. The fault tests replace pieces of this text
    /// and expect exact line and cell numbers, so an added or moved line changes their messages
    /// too.
    /// </summary>
    private const string Drawing = """
        title: All sorts
        idea: Whatever can be drawn.
        moves: 20   // a comment
        colors: 5
        goals: 12 blue, Moon, Grass, 3 Diamond
        drops: Diamond every 9
        first move: 1 2 down

        b . . . . . . . #
        . T T . M . . . .
        . T T . X . . . .
        . . . . | . . . .
        S s . . . . . . .
        . s s . r . r . .
        . . . . t t . . .
        . . . . . t . . .
        . . . . . . . . K

        M = Moon
        T = TvSet 10 of Diamond
        X = Grass + red + Box
        S s = WoolenSnake 2
        t = Rail
        K = Grass + MagicKeyLocker blue
        """;

    private readonly string folder = Directory.CreateTempSubdirectory("quillmere-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void WhatIsDrawnIsWhatTheGameReads()
    {
        var level = Read(Drawing);
        // The number 7 comes from the file name. The first move counts from one in the drawing and
        // from zero in the game: "1 2 down" goes from (0, 1) to (0, 2).
        Assert.Equal((7, "All sorts", 20, new Move(new(0, 1), new(0, 2))), (level.Number, level.Title, level.Moves, level.FirstMove));
        var preset = PresetParser.Parse(level.Data, 0, false);
        var goals = RequirementsParser.Parse(level.Data, 0, false)!;
        // A goal without an amount takes what the board holds: one Moon, and two Grass from the
        // cells X and K.
        Assert.Equal(
            [(ElementType.Pillow, 12), (ElementType.Moon, 1), (ElementType.Grass, 2), (ElementType.Diamond, 3)],
            goals.Select(goal => (goal.Type, goal.Amount)));

        // The four T cells make one TvSet, placed at its upper left cell.
        var tv = preset.Elements.Single(element => element.Type == ElementType.TvSet);
        Assert.Equal((new Position(1, 1), 10, ElementType.Diamond), (tv.Position, tv.AdditionalParam, tv.DynamicElementType));
        Assert.Equal(ElementColor.Red, preset.Elements.Single(element => element.Position == new Position(4, 2)).Color);
        Assert.Equal(ElementType.Box, preset.Cages.Single().Type);
        Assert.Equal(ElementColor.Blue, preset.Switchers.Single().Color);
        // Tiles lie row by row, nine to a row: 8 is the '#' that ends the first row, and 31 = 4 +
        // 3 * 9 is the '|' in the fourth.
        Assert.Equal(GameBoard.CellState.Blocked, preset.Tiles[8].CellState);
        Assert.Equal(GameBoard.CellState.Passable, preset.Tiles[31].CellState);

        // A snake faces away from its body; a rail that bends joins its neighbours below and on the left.
        Assert.Equal(
            [ChainElement.ChainLayout.Left, ChainElement.ChainLayout.Up, ChainElement.ChainLayout.Down, ChainElement.ChainLayout.Right],
            preset.Chains.Single().Cast<PresetChain>().Select(link => link.Layout));
        Assert.Equal(ChainElement.ChainLayout.Up, ((PresetChainTile)preset.Tiles[5 + 6 * 9]).Layout);
    }

    /// <summary>
    /// Each row gives a piece of the drawing, what replaces it, and a part of the message. The
    /// piece must occur in the drawing exactly as written, or nothing changes and no fault is
    /// thrown.
    /// </summary>
    [Theory]
    [InlineData("M = Moon", "M = Mon", "line 19: there is no kind 'Mon'; did you mean Moon?")]
    [InlineData("M = Moon", "", "line 10, cell 5: 'M' stands for nothing")]
    [InlineData("K = Grass", "M = Grass", "'M' stands for something already")]
    [InlineData(". T T . X", ". T . . X", "TvSet is 2 wide and 2 high")]
    [InlineData("S s . . . . . . .", "S . . . . . . . .", "'s' hangs on no head")]
    [InlineData("12 blue", "blue", "line 5: there is no end of Pillow; say how many")]
    [InlineData("12 blue", "MagicKeyLocker", "line 5: MagicKeyLocker can't be a goal")]
    [InlineData("moves: 20", "moves: many", "line 3: 'many' is no number")]
    [InlineData("idea:", "joke:", "line 2: 'joke' means nothing here")]
    [InlineData("b . . . . . . . #", "b . . . . . . . # #", "line 9: a row of 10 cells; draw 9")]
    public void FaultsNameThePlaceAndTheRemedy(string right, string wrong, string message) =>
        Assert.Contains(message, Assert.Throws<FormatException>(() => Read(Drawing.Replace(right, wrong))).Message);

    [Fact]
    public void ToolsWriteTheirLineAndLeaveTheRest()
    {
        // Called only for the file it writes, which the tools then change.
        Read(Drawing);
        string file = Path.Combine(folder, "07.level");
        LevelDrawing.WriteStars(file, [100, 200, 300]);
        LevelDrawing.WriteMoves(file, 31);
        Assert.Equal(31, LevelDrawing.Read(file).Moves);
        Assert.Equal([100, 200, 300], LevelDrawing.Read(file).Stars);
        // Just one line more: the stars had none yet, while the new moves take the place of the
        // old.
        Assert.Equal(Drawing.Split('\n').Length + 1, File.ReadAllLines(file).Length);
    }

    [Fact]
    public void AnExportedBoardStandsForRowsLettersColoursGoalsAndDrops()
    {
        // Data from a drawn level, put behind 'board:', must come back unchanged.
        string data = Read(Drawing).Data, exported = $"title: Pasted\nidea: From the editor.\nmoves: 20\nboard: {data}";
        Assert.Equal(data, Read(exported).Data);
        string file = Path.Combine(folder, "07.level");
        LevelDrawing.WriteStars(file, [100, 200, 300]);
        Assert.Equal([100, 200, 300], LevelDrawing.Read(file).Stars);

        // The surplus line is the fifth, yet the fault points at the board line that it
        // contradicts.
        Assert.Contains("line 4: 'board:' holds the whole level",
            Assert.Throws<FormatException>(() => Read(exported + "\ncolors: 4")).Message);
        // Cutting off the last 30 characters damages the exported data.
        Assert.Contains("line 4", Assert.Throws<FormatException>(() => Read(exported[..^30])).Message);
    }

    [Fact]
    public void AKindIsMissedUnlessALevelPlacesDropsOrMakesIt()
    {
        ElementType[] met = [ElementType.Toaster, ElementType.Toast, ElementType.Diamond, ElementType.Rail, ElementType.PassingTile];
        // Nothing places Toast here, yet it counts as met through the Toaster. Moon is still named
        // as a goal, but no longer placed, and so is missing.
        var missing = KindCensus.FindMissing([Read(Drawing.Replace("M = Moon", "M = Toaster"))]).ToHashSet();
        Assert.Empty(missing.Intersect(met));
        Assert.Superset(new HashSet<ElementType> { ElementType.Moon, ElementType.ToastMonster, ElementType.MeteorCircle }, missing);
    }

    private LevelDrawing Read(string text)
    {
        string file = Path.Combine(folder, "07.level");
        File.WriteAllText(file, text);
        return LevelDrawing.Read(file);
    }
}
