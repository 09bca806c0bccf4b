/*
 * Checks painting, erasing, turning and undoing on the editor's board by comparing the level text,
 * or the Preset parsed from it, before and after strokes. The test framework creates the class
 * anew for each test, so each one starts with a Designer of its own and a fresh board. Several
 * tests build on their own earlier strokes, so the order of steps within a test matters.
 */
using Noxa.Switcher;
using static Noxa.Switcher.ChainElement.ChainLayout;
using static Noxa.Switcher.GameBoard;

namespace Noxa.Tests;

/// <summary>What the mouse does on the editor's board.</summary>
public sealed class EditingTests : IDisposable
{
    private readonly Designer designer = new();

    private Preset Level => designer.Level;

    public void Dispose() => designer.Dispose();

    [Fact]
    public void EveryToolPlacesWhatItShowsAndCanBePickedAndErased()
    {
        var (board, cell) = (designer.Board, new Position(4, 4));
        string empty = board.ShownLevel!;
        // Faults are gathered instead of asserted one by one, so a single run names all the tools
        // that fail.
        List<string> faults = [];
        foreach (var tool in designer.Host.Find("Desk").GetComponentsInChildren<LevelEditorElementTool>())
        {
            tool.SetTool();
            var mode = board.Mode;
            designer.Paint((4, 4));
            // The tool for an available cell is exempt, because painting it on an empty level
            // leaves the text as it was.
            if (board.ShownLevel == empty && tool.CellState != CellState.Available) faults.Add($"{tool.Name}: {designer.Notice}");
            if (tool.SceneObject.Find("Icon") is null) faults.Add($"{tool.Name} has no picture");
            // From the text, as after a restart.
            board.ImportLevelData(board.ShownLevel!);
            // Another tool is chosen before the cell is picked, so that the tool under test can
            // only become current again through the pick with button 2.
            board.UseElementTool(ElementType.StellarField, ElementColor.None);
            board.OnEditorCellClicked(cell, 2, false);
            if (mode != LevelEditorMode.Bonuses && (!tool.IsCurrent || board.Mode != mode)) faults.Add($"{tool.Name} is not picked");
            // Erasing happens with an unrelated tool in hand, so it must work by what lies in the
            // cell and not by the tool that put it there.
            board.UseElementTool(ElementType.Pillow, ElementColor.Blue);
            designer.Erase((4, 4));
            if (board.ShownLevel != empty && tool.CellState != CellState.Blocked) faults.Add($"{tool.Name} is not erased");
            // Starting again from the empty level keeps one tool's leftovers from counting against
            // the next.
            board.ImportLevelData(empty);
        }
        Assert.True(faults.Count + designer.Run.Errors.Count == 0, string.Join('\n', faults.Concat(designer.Run.Errors)));
    }

    [Fact]
    public void ChainsFollowAQuickHandGrowAtBothEndsAndShrinkOnlyThere()
    {
        designer.Take("WoolenSnake");
        designer.Paint((2, 2), (2, 4), (4, 4));
        // The pointer touched three cells, yet five links exist: (2, 3) and (3, 4) were filled in
        // between. Links are listed from the first cell drawn to the last.
        Assert.Equal([Up, UpDown, Down, LeftRight, Right], Links());
        designer.ClickMark(2, 2, "Counter/Plus");
        designer.Paint((2, 2), (1, 2));
        Assert.Equal([Left, Up, UpDown, Down, LeftRight, Right], Links());
        // The new link at (1, 2) is now the first one, and the counter raised on (2, 2) has moved
        // to it.
        Assert.Equal((new Position(1, 2), 3), (Level.Chains[0][0].Position, Level.Chains[0][0].AdditionalParam));

        string whole = designer.Board.ShownLevel!;
        foreach (string tool in (string[])["Blocked", "Moon", "Box", "Dragon"])
        {
            designer.Take(tool);
            designer.Paint((2, 4));
            designer.Erase((2, 4));
            // Cell (2, 4) is a link in the middle of the chain, so neither another tool nor the
            // eraser may change it.
            Assert.Equal(whole, designer.Board.ShownLevel);
        }
        // Erasing from the end also takes (2, 3), which the pointer leaps over. Of six links,
        // those at (3, 4) and (4, 4) remain, and the counter of 3 passes to the new first link.
        designer.Erase((1, 2), (2, 2), (2, 4));
        Assert.Equal([Left, Right], Links());
        Assert.Equal(3, Level.Chains[0][0].AdditionalParam);

        // A stroke that has left its chain draws nothing, and leaves alone what it passes.
        designer.Take("Moon");
        designer.Paint((6, 6));
        designer.Take("WoolenSnake");
        designer.Paint((4, 6), (4, 4), (6, 4), (6, 6));
        Assert.Equal(new Position(6, 6), Level.Elements.Single().Position);
        designer.Erase((4, 6), (4, 5), (6, 6));

        // A stroke that ends beside the board is over all the same.
        designer.Paint((7, 0), (8, 0), (9, 0));
        // The stroke before ended off the nine columns, at x = 9. If it were still going on, this
        // click would lengthen the chain at (8, 0); instead it makes a chain of one link.
        designer.Paint((8, 1));
        Assert.Equal([2, 1, 2], Level.Chains.Select(chain => chain.Count));

        IEnumerable<ChainElement.ChainLayout> Links() => Level.Chains.Single().Cast<PresetChain>().Select(link => link.Layout);
    }

    [Fact]
    public void TracksBendAndJoinAndTrainsTurn()
    {
        designer.Take("Rail");
        designer.Paint((3, 3), (4, 3), (4, 4));
        // A tile's layout comes from its neighbours on the track, with y growing upwards: (4, 3)
        // joins the left one to the upper one and becomes Up.
        Assert.Equal([RightLeft, Up, UpDown], [At(3, 3), At(4, 3), At(4, 4)]);
        designer.Paint((6, 4), (4, 4));
        designer.Paint((3, 3), (3, 2));
        // Later strokes bend tiles that already lie there. Both (3, 3) and (4, 4) now have a
        // neighbour to the right and one below, so both become Down.
        Assert.Equal([UpDown, Down, Up, Down, RightLeft], [At(3, 2), At(3, 3), At(4, 3), At(4, 4), At(5, 4)]);

        designer.Take("Locomotive");
        designer.Paint((5, 4));
        // A second click with the same tool turns the train, while the rail under it keeps its
        // layout.
        designer.Paint((5, 4));
        Assert.Equal((UpDown, RightLeft), (((PresetChain)Level.Elements.Single()).Layout, At(5, 4)));

        // Tiles are stored row by row, nine to a row, so (5, 4) is found at index 5 + 4 * 9 = 41.
        ChainElement.ChainLayout At(int x, int y) => ((PresetChainTile)Level.Tiles[x + y * 9]).Layout;
    }

    [Fact]
    public void BigElementsMoveInFromTheEdgeClearTheirCellsAndTakeTheirWish()
    {
        designer.Take("Moon");
        designer.Paint((7, 7), (7, 8));
        designer.Take("Blocked");
        designer.Paint((8, 7));
        designer.Take("TvSet");
        designer.Paint((8, 8));
        // At (8, 8) the TvSet would stick out over the edge, so it lands on (7, 7) and removes the
        // Moons and the blocked cell it covers.
        Assert.Equal((ElementType.TvSet, new Position(7, 7)), (Level.Elements.Single().Type, Level.Elements.Single().Position));
        Assert.All(Level.Tiles, tile => Assert.Equal(CellState.Available, tile.CellState));

        designer.Take("Diamond");
        designer.ClickMark(7, 7, "DynamicElement/Wanted");
        designer.ClickMark(7, 7, "Counter/Minus");
        designer.Paint((8, 8));
        Assert.Equal((ElementType.Diamond, 2), (Level.Elements.Single().DynamicElementType, Level.Elements.Single().AdditionalParam));
        Assert.Empty(Level.Cages);
        // The element's position is (7, 7), but erasing any cell it covers, such as (8, 8),
        // removes it whole.
        designer.Erase((8, 8));
        Assert.Empty(Level.Elements);
    }

    [Fact]
    public void AHeldButtonActsOnceAndLeavesTheOtherCellsViewsAlone()
    {
        designer.Take("Snail");
        designer.Paint((0, 0));
        Assert.Equal(Direction.Left, Level.Elements.Single().Direction);
        // A click would turn it.
        designer.Host.Press();
        designer.Host.Step(3);
        // The pointer still rests on the snail. Losing the focus must end the press without
        // counting it as a click, so the direction stays Left.
        designer.Host.Send(new InputEvent(InputKind.FocusLost));
        Assert.Equal((Direction.Left, false), (Level.Elements.Single().Direction, designer.Board.EditorGrid.IsPressed));
        var snail = designer.Host.Find("Board/Elements/Snail");
        designer.Take("StellarField");
        designer.Paint((1, 1));
        designer.Paint((1, 1));
        Assert.Equal(BonusElement.BonusFullAxis.Vertical, Level.Bonuses.Single().Axis);
        // The same scene object must still be there: edits to (1, 1) may not rebuild the view of
        // another cell.
        Assert.Same(snail, designer.Host.Find("Board/Elements/Snail"));

        string before = designer.Board.ShownLevel!;
        designer.Paint((-1, 0), (0, -1));
        // This drag begins on the filter field and ends over a cell; only a press that began on
        // the board may draw.
        designer.Host.Drag(UiSpace.OnStage((RectTransform)designer.Host.Find("Tool filter").Transform).Center, designer.PlaceOf(4, 4));
        Assert.Equal(before, designer.Board.ShownLevel);
    }

    [Fact]
    public void AnEditThatTheGameCouldNotSetUpIsTakenBack()
    {
        designer.Take("MagicBox\nBlue");
        designer.Paint((5, 1));
        string sound = designer.Board.ShownLevel!;
        designer.Take("Yoyo");
        designer.Paint((5, 3));
        Assert.Contains("a string runs through this MagicBox", designer.Notice);
        Assert.Equal(sound, designer.Board.ExportLevelData());
        // The stored copy must be the sound level too, or the next start would open the refused
        // one.
        Assert.Equal(sound, Machine.Preferences.GetString("Noxa.LevelEditor.LastPreset"));
    }

    [Fact]
    public void TheFirstChangeInANewLevelCanBeTakenBack()
    {
        string empty = designer.Board.ShownLevel!;
        designer.Take("Moon");
        designer.Paint((4, 4));
        designer.Host.Click("Undo");
        Assert.Equal(empty, designer.Board.ShownLevel);
    }

    [Fact]
    public void UndoGoesBackFortyNineStrokesAndBringsTheMovesBack()
    {
        designer.Take("Grass");
        // Each call is a stroke of its own and so one step to undo, whereas the Moon stroke below
        // crosses many cells in a single step.
        for (int i = 0; i < 60; i++) designer.Paint((i % 9, i / 9));
        designer.Take("Moon");
        designer.Paint((0, 7), (8, 7), (8, 8));
        int moves = designer.Board.Moves;
        string drawn = designer.Board.ShownLevel!;
        designer.Load(20);
        Assert.NotEqual(moves, designer.Board.Moves);
        PressUndo();
        Assert.Equal((drawn, moves), (designer.Board.ShownLevel, designer.Board.Moves));
        Assert.Equal($"{moves}", designer.Host.Find("Moves").GetComponent<InputField>()!.Value);
        PressUndo();
        Assert.Equal((0, 60), (Level.Elements.Count, CountGrass()));
        for (int i = 0; i < 60; i++) designer.Host.Click("Undo");
        // Two steps were undone above, the load and the Moon stroke. Of the 60 clicks only 47 find
        // a step left, 49 in all, so 13 cells of grass stay.
        Assert.Equal(60 - 47, CountGrass());

        int CountGrass() => Level.Tiles.Count(tile => tile.CellState == CellState.Grass);

        void PressUndo()
        {
            designer.Host.PressKey(KeyCode.Z, KeyModifiers.Control);
            designer.Host.Step(3);
        }
    }
}
