/*
 * Lets swappable elements advance by trading places with the piece ahead, several cells in one
 * pass if their SwapsCount allows. UpdateSwapableElements picks the elements, and Advance decides
 * for a single step whether the element goes on, is blocked or has reached its end. GivesWay
 * settles meetings between swappables and notes in ignoredSwappables whom the rest of the pass
 * must skip. Tile generators put a floor tile on the cell they are leaving before SwapPillows
 * makes the trade.
 */
namespace Noxa.Switcher;

/// <summary>Elements that travel by trading places with what stands ahead of them.</summary>
public sealed partial class GameBoard
{
    private readonly List<ISwappable> ignoredSwappables = [];

    public static bool CanSwapInto(Element? toSwap) =>
        toSwap.CanMove() || toSwap?.Type == ElementType.None || toSwap is IPassThruWithFallingAllowed;

    /// <summary>Is the way ahead free? It is at the edge of the board, too.</summary>
    public bool CanSwapIntoDirection(Position position, Direction direction) =>
        GetPillowAtPosition(position + DirectionToPositionDirection(direction)) is not { } ahead || CanSwapInto(ahead);

    /// <summary>The cells ahead up to the end of the floor. An element that comes the other way leaves none.</summary>
    public int CalculateFieldsInDirection(Position position, Direction direction, bool ignoreElements)
    {
        var step = DirectionToPositionDirection(direction);
        int count = 0;
        for (var cell = position + step; IsOnBoard(cell); cell += step)
        {
            if (gameBoard[cell.x, cell.y] is not { } element || tiles[cell.x, cell.y] is not { } floor
                || floor.Type == ElementType.PassingTile)
                break;
            // One oncoming element makes the whole result 0, even after free cells have been
            // counted. With ignoreElements set it counts like any other cell, but a hole or a
            // passing tile still ends the count.
            if (!ignoreElements && element is IDirection facing && facing.GetDirection() == GetReverseDirection(direction)) return 0;
            count++;
        }
        return count;
    }

    /// <summary>One pass from the bottom up. Collectors and carts have passes of their own.</summary>
    public bool UpdateSwapableElements(bool collectors, bool cartCollectors)
    {
        ignoredSwappables.Clear();
        bool moved = false;
        bool changesType = false;
        // Because the walk runs towards the top left, an element that goes up or left is met again
        // at its new cell, and SwapsCount and ShouldSwap are then asked anew.
        for (int y = boardHeight - 1; y >= 0; y--)
        {
            for (int x = boardWidth - 1; x >= 0; x--)
            {
                if (gameBoard[x, y] is not { HasAbilities: true } cover || (cover.PassThru is { } passThru && !passThru.AllowUpdate()))
                    continue;
                if (GetPillowAtPositionForFallingInto(new(x, y)) is not { HasAbilities: true } element || !element.IsPresent()) continue;
                if (element is not ISwappable swappable || ignoredSwappables.Contains(swappable)) continue;
                // Each test compares a kind with its flag, so an element belongs to exactly one of
                // the four flag combinations. With both false, only those that are neither
                // collector nor cart collector go.
                if (element is ISwappableCollector != collectors || element is ISwappableCartCollector != cartCollectors) continue;
                changesType |= element is ITypeChanger;
                // ShouldSwap is asked before each step, since the last one may have changed the
                // answer. A SwapsCount of 3 gives Advance the values 3, 2 and 1; a failed step
                // does not end the loop by itself.
                for (int count = swappable.SwapsCount(); count >= 1 && swappable.ShouldSwap(); count--)
                    moved |= Advance(element, swappable, count);
            }
        }
        return FinishMovement(moved, changesType);
    }

    /// <returns>True when the element has moved on by a cell.</returns>
    private bool Advance(Element element, ISwappable swappable, int attemptsLeft)
    {
        var from = GetPillowPosition(element.Id);
        var to = GetCellAhead(swappable, from);
        var ahead = to == Position.INVALID ? null : GetPillowAtPositionForFallingInto(to);
        var beyond = to == Position.INVALID ? Position.INVALID : GetCellAhead(swappable, to);
        var toSwap = ahead is null || beyond == Position.INVALID ? null : GetPillowAtPosition(beyond);
        bool isCoverInWay = GetSwitcherAtPosition(to)?.PassThru?.PassingElementType() is { } passing && passing != ElementType.None
            && passing != element.Type;

        // Pieces fall through a gap in the floor, and would lift out whoever stood there.
        bool isGapAhead = to != Position.INVALID && IsPassingTile(to.x, to.y);
        if (isCoverInWay || isGapAhead || !CanSwapInto(ahead))
        {
            // A generator also ends at a piece that cannot be swapped, if that piece does not
            // block and nothing lies beyond it; the generator then still paints its own cell. Any
            // other swappable is only blocked there and ends at a gap or where nothing is ahead.
            bool isAtEnd = ahead is null || isGapAhead || (!isCoverInWay && !ahead.IsBlockingPosition() && toSwap is null);
            if (isAtEnd && swappable is ISwappableTileGenerator painter) EndWithTile(painter, from);
            else if (ahead is null || isGapAhead) End(swappable);
            else swappable.Blocked();
            return false;
        }
        if (swappable is ISwappableWithOppositeDirectionOnly driver && !GivesWay(element, driver, from, ahead)) return false;
        if (swappable is ISwappableTileGenerator generator) LeaveTile(generator, from);
        swappable.Swapped();
        if (swappable is ISwappableOnTrack onTrack && GetPillowAtPosition(to, BoardLayer.Tiles) is ChainElement track)
            onTrack.Swapped(track);

        // Asked after Swapped, so that ShouldSwap already knows of this step. A gold tile is given
        // up only where the run stops: of three cells crossed in one go, the first two keep
        // theirs.
        bool goesOn = attemptsLeft > 1 && swappable.ShouldSwap() && CanSwapInto(toSwap);
        SwapPillows(from, to, true, !goesOn && swappable.IsDestroyingGoldTileAfterCompletedMovement() ? to : null);
        if (toSwap is null || IsPassingTile(beyond.x, beyond.y)) End(swappable);
        return true;
    }

    private static void End(ISwappable swappable)
    {
        if (swappable is ISwappableOnTrack onTrack) onTrack.EndOfTrack();
        swappable.EndOfMap();
    }

    /// <summary>
    /// More than a look for a track element: GetNextTrackPosition may turn it round when no track
    /// lies ahead.
    /// </summary>
    private Position GetCellAhead(ISwappable swappable, Position from)
    {
        if (swappable is ISwappableOnTrack onTrack) return GetNextTrackPosition(onTrack, from);
        var step = DirectionToPositionDirection(swappable.GetDirection());
        return IsOnBoard(from + step) ? from + step : Position.INVALID;
    }

    /// <summary>
    /// Heeds those of its own kind: the one behind rests this time, the one that comes towards it trades places, the one ahead goes first.
    /// </summary>
    private bool GivesWay(Element element, ISwappableWithOppositeDirectionOnly driver, Position from, Element? ahead)
    {
        var reverse = GetReverseDirection(driver.GetDirection());
        if (GetPillowAtPosition(from + DirectionToPositionDirection(reverse)) is ISwappable behind
            && ((Element)behind).Type == element.Type)
            ignoredSwappables.Add(behind);
        if (ahead is not ISwappable other) return true;
        // The trade carries the oncoming element one cell forward as well, so the step is booked
        // for it too.
        if (driver.ResetShouldSwapWithOppositeDirection() && other.GetDirection() == reverse) other.Swapped();
        if (!driver.WaitForOtherAheadIfSameDirection() || other.GetDirection() != driver.GetDirection()) return true;
        // Behind another of the same direction the driver waits in silence while that one still
        // wants to go, and is told that it is blocked only when it does not.
        if (!other.ShouldSwap()) driver.Blocked();
        return false;
    }

    private void EndWithTile(ISwappableTileGenerator generator, Position position)
    {
        End(generator);
        LeaveTile(generator, position);
    }

    private void LeaveTile(ISwappableTileGenerator generator, Position position)
    {
        if (!generator.ShouldGeneratedOnSwap()) return;
        var tile = Element.Create(generator.GetGeneratedType(), generator.GetGeneratedColor(), direction: generator.GetDirection());
        tile.CreatedFromGenerator();
        generator.Generated();
        // Reported before SpawnTile puts the new tile on the cell, while the gold tile can still
        // be found there.
        if (GetPillowAtPosition(position, BoardLayer.Tiles) is { Type: ElementType.GoldTile } gold)
            OnGoldTileRemovedBySwappableGenerator?.Invoke(gold, position, false);
        SpawnTile(tile, position);
        OnTileCreated?.Invoke(tile, position, true);
    }
}
