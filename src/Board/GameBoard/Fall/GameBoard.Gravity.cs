using System.Runtime.InteropServices;

namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    /// <summary>What <see cref="MakePillowFallInto"/> answers for an empty top cell, which only the refill can fill.</summary>
    private const int AwaitsRefill = -1;

    private int pillowsMovedLastIteration;

    public bool PillowsStillFalling() => state == BoardState.Moving;

    public bool HasEmptyCells()
    {
        for (int y = 0; y < boardHeight; y++)
            for (int x = 0; x < boardWidth; x++)
                if (IsAvailable(x, y)) return true;
        return false;
    }

    /// <summary>
    /// Lets every piece that can fall do so by one cell. The board has come to rest when two passes in a row moved nothing
    /// and no top cell is empty.
    /// </summary>
    /// <returns>How many pieces moved.</returns>
    public int MovePillows()
    {
        int moved = 0;
        bool awaitsRefill = false;
        var pieces = CellsOf(gameBoard, out int column);
        var floor = CellsOf(tiles, out _);
        for (int y = boardHeight - 1; y >= 0; y--)
        {
            for (int x = boardWidth - 1; x >= 0; x--)
            {
                // Most cells hold a plain piece: nothing falls there.
                int cell = x * column + y;
                if (pieces[cell] is null or { HasAbilities: false, Type: not ElementType.None }
                    && floor[cell]?.Type != ElementType.PassingTile)
                    continue;
                int result = MakePillowFallInto(x, y);
                if (result == AwaitsRefill) awaitsRefill = true;
                else moved += result;
            }
        }
        if (moved + pillowsMovedLastIteration == 0 && !awaitsRefill && state != BoardState.Idle) state = BoardState.Matching;
        else PossibleMove = null;
        pillowsMovedLastIteration = moved;
        return moved;
    }

    /// <summary>What a cell shows to falling pieces, which also get through covers that let them.</summary>
    public Element? GetPillowAtPositionForFallingInto(Position pos, BoardLayer boardLayer = BoardLayer.Pillows)
    {
        var element = GetPillowAtPosition(pos, boardLayer);
        return element is { HasAbilities: true, PassThru: IPassThruWithFallingAllowed cover } && element.Type != ElementType.None
            && cover.AllowsFalling()
            ? cover.GetElementUnderneath()
            : element;
    }

    /// <summary>May a piece fall into the cell?</summary>
    public bool IsAvailable(int x, int y)
    {
        var element = gameBoard[x, y];
        if (element is null) return false;
        if (element.PassThru is not null && element.Type != ElementType.None) return IsCoverAvailable(element, x, y);
        var shown = element.PassThru is null ? element : GetPillowAtPositionForFallingInto(new(x, y));
        return shown.IsAvailable()
            && (!IsPassingTile(x, y) || (shown.Type == ElementType.None && HasRoomBelow(x, y, throughFallingCovers: true)));
    }

    /// <summary>May the piece of the cell fall out of it?</summary>
    public bool CanFall(int x, int y)
    {
        var element = gameBoard[x, y];
        if (element is null) return false;
        if (!element.HasAbilities) return element.Type != ElementType.None;
        if (element.Type != ElementType.None && element.PassThru is { } cover)
        {
            bool letsOut = cover is IPassThruWithFallingAllowed falling && falling.AllowsFalling() && falling.AllowsFallingOut();
            if (cover.PassingElementType() != ElementType.None && (letsOut || cover.IsPassThru())) return false;
        }
        return GetPillowAtPositionForFallingInto(new(x, y)).CanMove();
    }

    private bool IsCoverAvailable(Element element, int x, int y)
    {
        var cover = element.PassThru!;
        if (cover.IsPassThru() && element.Cage?.ElementInCage?.PassThru is { } inner) cover = inner;
        // A full pot keeps the drop too many as it is: the next one would change places with it for ever.
        if (cover is HoneyPot { HoneyCount: < 0 }) return false;
        var passing = cover.PassingElementType();
        if (passing != ElementType.None
            && (cover.IsPassThru() || cover is IPassThruWithFallingAllowed falling && !falling.AllowsFallingOut()))
        {
            var above = y == 0 ? null : GetPillowAtPositionForFallingInto(new(x, y - 1));
            return above?.Type == passing && !above.IsBlockingPosition();
        }
        return GetPillowAtPositionForFallingInto(new(x, y)).IsAvailable();
    }

    private bool ElementCanFallDiagonally(int x, int y)
    {
        if (gameBoard[x, y]?.PassThru is { } cover && cover.PassingElementType() != ElementType.None
            && (cover.IsPassThru() || cover is IPassThruWithFallingAllowed falling && falling.AllowsFalling()))
            return false;
        return GetPillowAtPositionForFallingInto(new(x, y))!.CanMoveDiagonally();
    }

    private bool IsPassingTile(int x, int y) => tiles[x, y]?.Type == ElementType.PassingTile;

    /// <summary>
    /// A cell to fall through takes a piece only while more free cells wait below it than pieces are already on their way there.
    /// </summary>
    private bool HasRoomBelow(int x, int y, bool throughFallingCovers)
    {
        int passing = 0;
        int free = 0;
        for (int i = y + 1; i < boardHeight; i++)
        {
            bool isPassingTile = IsPassingTile(x, i);
            if (isPassingTile && CanFall(x, i))
            {
                passing++;
            }
            else if (!isPassingTile && IsAvailable(x, i))
            {
                free++;
            }
            else
            {
                var element = throughFallingCovers ? GetPillowAtPositionForFallingInto(new(x, i)) : GetPillowAtPosition(new(x, i));
                if (!throughFallingCovers && element?.Type == ElementType.None) element = gameBoard[x, i];
                if (element is null || (element.Type != ElementType.None && element.IsBlockingPosition())) break;
            }
        }
        return passing < free;
    }

    /// <summary>Will the run of empty cells that goes up from here be filled from above?</summary>
    private bool CanPillowFallIntoRecursive(int x, int y)
    {
        for (int i = y; i > 0 && IsAvailable(x, i); i--)
        {
            if (CanFall(x, i - 1)) return true;
            if (IsPassingTile(x, i)) continue;
            if (x > 0 && CanFall(x - 1, i - 1)) return true;
            if (x < boardWidth - 1 && CanFall(x + 1, i - 1)) return true;
        }
        return false;
    }

    /// <returns>1 when a piece fell in, 0 when none did, <see cref="AwaitsRefill"/> when the top cell is empty.</returns>
    private int MakePillowFallInto(int x, int y)
    {
        var element = gameBoard[x, y];
        bool isPassingTile = IsPassingTile(x, y);
        if (y == 0) return element?.Type == ElementType.None && !isPassingTile ? AwaitsRefill : 0;

        if (element is { PassThru: { } cover } && element.Type != ElementType.None
            && GetPillowAtPositionForFallingInto(new(x, y - 1)) is { } above
            && cover.PassingElementType() is var passing && passing != above.Type && passing != ElementType.None)
            return 0;
        if (!isPassingTile && !IsAvailable(x, y)) return 0;
        if (y == 1 && gameBoard[x, 0]?.Type == ElementType.None && !IsPassingTile(x, 0)) return AwaitsRefill;
        if (isPassingTile && (y + 1 >= boardHeight || !HasRoomBelow(x, y, throughFallingCovers: false))) return 0;
        if (CanPillowFallIntoRecursive(x, y - 1)) return 0;
        if (CanFall(x, y - 1))
        {
            MovePillow(new(x, y - 1), new(x, y));
            return 1;
        }
        return !isPassingTile && SlideInto(x, y) ? 1 : 0;
    }

    /// <summary>Takes a piece from the column beside, in turn from the left and from the right.</summary>
    private bool SlideInto(int x, int y)
    {
        int weight = weights[x, y];
        bool fromFirstSide = CanSlideFrom(x + weight, y - 1);
        if (!fromFirstSide && !CanSlideFrom(x - weight, y - 1)) return false;
        MovePillow(new(fromFirstSide ? x + weight : x - weight, y - 1), new(x, y));
        if (fromFirstSide) weights[x, y] = (sbyte)-weight;
        return true;
    }

    private bool CanSlideFrom(int x, int y) =>
        (uint)x < (uint)boardWidth && CanFall(x, y) && !IsAvailable(x, y + 1) && ElementCanFallDiagonally(x, y);

    private void MovePillow(Position oldPos, Position newPos)
    {
        SwapPillows(oldPos, newPos, false);
        if (gameBoard[newPos.x, newPos.y] is not { } landed) return;
        CollectionsMarshal.GetValueRefOrAddDefault(elementFallCount, landed.Id, out _)++;
        if (isStable && OnPillowFall is not null)
        {
            var falling = GetPillowAtPositionForFallingInto(newPos)!;
            OnPillowFall(falling, oldPos, newPos, CoverAt(newPos), CoverAt(oldPos), null, null, false, false);
        }
    }

    /// <summary>The cover that takes in what comes into the cell. An open one hands that on to a pot or a beam under it.</summary>
    private CageElement? CoverAt(Position position)
    {
        if (gameBoard[position.x, position.y] is not { PassThru: { } outer, Type: not ElementType.None, Cage: { } cover }) return null;
        return outer.IsPassThru() && cover.ElementInCage is { PassThru: IPassThruWithFallingAllowed, Type: not ElementType.None } inner
            ? inner.Cage
            : cover;
    }
}
