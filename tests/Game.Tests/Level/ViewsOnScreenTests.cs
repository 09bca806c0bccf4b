/*
 * Checks on a live stage that the views follow the board: pieces that vanish, gold that comes and
 * goes, shots, and boosters that arrive. Draw turns a picture into a level and lets it come to
 * rest; the tests then make a swap or call the view classes directly, and step frames until a
 * state or a time is reached. Letting the stage settle is itself a check, as a view that never
 * finishes would hold it up.
 */
using System.Numerics;
using Noxa.Switcher;
using Noxa.Switcher.View;

namespace Noxa.Tests;

/// <summary>How the views play what the board has done.</summary>
public class ViewsOnScreenTests
{
    /// <summary>A swap of (4, 5) upwards matches three red ones.</summary>
    private const string OneMatch = """
        . . . . . . . . .
        . . . . . . . . .
        . . . . . . . . .
        . . . . g . . . .
        . . r r b g . . .
        . . . . r . . . .
        . . . . . . . . .
        . . . . . . . . .
        . . . . . . . . .
        """;

    /// <summary>
    /// Cell (4, 4) of a board of 9 by 9 lies at the origin. Cells are 0.7 wide and 0.64 high (2.8 /
    /// 4 and 2.56 / 4), and y runs down on the board but up in points.
    /// </summary>
    [Theory]
    [InlineData(0, 0, -2.8f, 2.56f)]
    [InlineData(4, 4, 0, 0)]
    [InlineData(8, 8, 2.8f, -2.56f)]
    public void CellsAndPointsOfTheBoardFindEachOther(int x, int y, float right, float up)
    {
        var point = BoardSpace.ToPoint(new Position(x, y), 9, 9);
        Assert.True(Vector3.Distance(new Vector3(right, up, 0), point) < 1e-5f);
        // Just inside the cell, whose half sizes are 0.35 and 0.32. The next point lies outside,
        // as the board's left edge is at -2.8 - 0.35 = -3.15.
        Assert.Equal(new Position(x, y), BoardSpace.ToCell(new Vector2(point.X + 0.34f, point.Y - 0.31f), 9, 9));
        Assert.Equal(Position.INVALID, BoardSpace.ToCell(new Vector2(-3.2f, point.Y), 9, 9));
    }

    [Fact]
    public void APieceThatVanishesInMidAirHoldsNobodyUp()
    {
        using var stage = Draw(OneMatch);
        stage.Swap(new Position(4, 5), new Position(4, 4));
        stage.Host.WaitUntil(() => stage.Controller.Elements.HasMovingPillows);
        stage.Host.Step(2);
        // The match takes (2, 4), (3, 4) and (4, 4), so what the board names above the gap in
        // column 3 is still moving. The views are told to remove it, not the board.
        var falling = stage.Board.GetPillowAtPosition(new Position(3, 3))!;
        stage.Controller.Elements.RemovePillow(stage.Controller.Elements.GetPillowForId(falling.Id)!);
        stage.Settle();
        Assert.Null(stage.Controller.Elements.GetElementView(falling.Id));
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void ADestroyedPieceGoesOnceHoweverOftenItIsAnnounced()
    {
        using var stage = Draw(OneMatch);
        var elements = stage.Controller.Elements;
        var doomed = new[] { new Position(0, 0), new Position(1, 0) }
            .Select(cell => new ElementData(stage.Board.GetPillowAtPosition(cell)!, cell)).ToList();
        // The second piece is announced one step after the first, while that is still on its way
        // out, so removal is started again in the middle of itself.
        foreach (var piece in doomed)
        {
            elements.OnPillowWillBeRemoved(piece, null, 0);
            elements.CollectingPillowsToRemoveIsDone();
            stage.Host.Step();
        }
        Assert.True(elements.IsRemovingElements);
        stage.Host.Wait(0.3);
        Assert.False(elements.IsRemovingElements);
        Assert.All(doomed, piece => Assert.Null(elements.GetElementView(piece.Id)));
        Assert.Empty(stage.Errors);
    }

    /// <summary>Held gold stays until it is released; what has no tile any more, or is told twice to go, holds nothing up.</summary>
    [Fact]
    public void GoldShrinksAwayWhenItIsReleased()
    {
        using var stage = Draw(OneMatch);
        var tiles = stage.Controller.TilesElements;
        Position held = new(1, 1), free = new(2, 1), none = new(3, 1);
        tiles.SpawnGoldTile(held);
        tiles.SpawnGoldTile(free);
        foreach (var cell in new[] { held, free, none }) tiles.DeleteGoldTile(cell, 0);
        tiles.AddTileToRemoveAsync(stage.Board.GetPillowAtPosition(none)!, none, false);
        // With the flag down the tile stays through both calls of DeleteAwaiting. Raising it later
        // is enough to let the tile go, without a further call.
        tiles.GetTileDataToDelete(held)!.WasStarted = false;
        tiles.DeleteAwaiting(swappables: false);
        tiles.DeleteAwaiting(swappables: false);
        stage.Host.Wait(0.3);
        Assert.Equal((true, false), (tiles.HasGoldTileAt(held, false), tiles.HasGoldTileAt(free, false)));
        Assert.False(tiles.HasSomethingToRemoveOnSwappablesUpdate);

        tiles.GetTileDataToDelete(held)!.WasStarted = true;
        stage.Host.Wait(0.3);
        Assert.False(tiles.HasSomethingToRemove || tiles.HasGoldTileAt(held, false));
    }

    /// <summary>It reaches the matched cells at once, and each further cell a twelfth of a second later.</summary>
    [Fact]
    public void GoldSpreadsFromItsMatchInAWave()
    {
        using var stage = Draw(OneMatch);
        var tiles = stage.Controller.TilesElements;
        var told = new List<int>();
        tiles.OnGoldTileSpawned += (cell, _) => told.Add(cell.x);
        // The last cell differs from the others in one flag: listeners hear of it like the rest,
        // but it must get no tile.
        var row = Enumerable.Range(0, 9)
            .Select(x => new ElementData(ElementType.GoldTile, ElementColor.None, 1000 + x, new Position(x, 2), x != 8, false)).ToList();
        tiles.OnGoldTilesCreated(row, [new Position(0, 2)]);
        tiles.UpdateTilesCreation();
        var arrivals = new double[9];
        // Frames count from 1, so an arrival of 0 means not yet seen. Each step is taken as a
        // sixtieth of a second.
        for (int frame = 1; tiles.HasSomethingToCreate; frame++)
        {
            stage.Host.Step();
            for (int x = 0; x < 9; x++)
                if (arrivals[x] == 0 && tiles.HasGoldTileAt(new Position(x, 2), false)) arrivals[x] = frame / 60.0;
        }
        Assert.Equal(arrivals[..8].Order(), arrivals[..8]);
        // From cell 2 to cell 7 there are five steps of a twelfth, so 5/12 of a second is due, and
        // a twelfth more or less is let pass.
        Assert.InRange(arrivals[7] - arrivals[2], 4 / 12.0, 6 / 12.0);
        Assert.Equal(0, arrivals[8]);
        Assert.Equal(Enumerable.Range(0, 9), told);
    }

    [Fact]
    public void AShotAtAnythingLands()
    {
        using var stage = Draw("""
            . . . . . . . . .
            . r . M . . C . .
            . . . . . . . . .
            . . . . . . . . .
            . . . . . . . . .
            . . . . . . . . .
            . . . . . . . . .
            . . . . . . . . .
            . . . . . . . . .

            M = Moon
            C = blue + Diamond
            """);
        var elements = stage.Controller.Elements;
        Transform At(int x) => elements.GetPillowForId(stage.Board.GetPillowAtPosition(new Position(x, 1))!.Id)!.Transform;
        // The targets are a Moon, a blue piece with a Diamond and whatever filled a dot; a shot at
        // each of them must come to its end. Shots are queued here and begin with the next call.
        elements.AddToShootPillowsCollectedByGoldTiles(At(1), [At(3), At(6), At(2)], ElementColor.Red);
        elements.StartShootingAnimating();
        Assert.True(elements.IsCurrentlyAnimating);
        stage.Host.WaitUntil(() => !elements.IsCurrentlyAnimating, 3);
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void AMatchOnGoldShootsAtTheGildedPiecesOfItsColour()
    {
        using var stage = Draw("""
            . . . . . . . . .
            . . . . . . . . .
            . . . . . . . . .
            . r . . . . . . .
            R G R . . . . G R
            . . . . . . . . .
            . . . . . . . . .
            . . . . . . . . .
            . . . . . . . . .

            R = GoldTile + red
            G = GoldTile + green
            """);
        // The view is found by the id of the piece that lies there now, so both are fetched before
        // the swap can move anything.
        PillowView ViewAt(int x) => (PillowView)stage.Controller.Elements.GetElementView(stage.Board.GetPillowAtPosition(new(x, 4))!.Id)!;
        var (green, red) = (ViewAt(7), ViewAt(8));
        // Makes a red row of 0, 1 and 2, where each cell has gold. Of the gilded pieces further
        // right, 8 is red and must blink, while 7 is green and must not.
        stage.Swap(new Position(1, 3), new Position(1, 4));
        stage.Host.WaitUntil(() => red.ComboBlink.IsPlaying, 2);
        Assert.False(green.ComboBlink.IsPlaying);
        stage.Settle();
        Assert.Empty(ViewAudit.Check(stage.Controller));
        Assert.Empty(stage.Errors);
    }

    /// <summary>They fly in one after another, and the board waits for them.</summary>
    [Fact]
    public void BoostersThatArriveTakeThePlaceOfAPiece()
    {
        using var stage = Draw(OneMatch);
        var elements = stage.Controller.Elements;
        stage.Board.AddBoosterMachineBoosters([new PresetBooster(ElementType.BombBooster, 2, spawnOnStart: false)]);
        stage.Swap(new Position(4, 5), new Position(4, 4));
        stage.Host.WaitUntil(() => elements.AreBoostersSpawning);
        // The board has both bombs already, while their views stay hidden until they have flown
        // in.
        var bombs = stage.Board.GetAllElementsOfType(ElementType.BombBooster, true, false, false);
        Assert.Equal(2, bombs.Count);
        Assert.All(bombs, bomb => Assert.False(elements.GetPillowForId(bomb.Id)!.Active));
        stage.Settle();
        Assert.All(bombs, bomb => Assert.True(elements.GetPillowForId(bomb.Id)!.Active));
        Assert.Empty(ViewAudit.Check(stage.Controller));
        Assert.Empty(stage.Errors);
    }

    private static LevelStage Draw(string board) => LevelStage.Settled(LevelStage.Drawn(board), number: 1);
}
