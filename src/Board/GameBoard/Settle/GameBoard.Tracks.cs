/*
 * Moves elements along floor tiles that a ChainRoot links into a track. A traveller's forward flag
 * chooses between the next and the previous tile, and GetTrackAhead is where that choice is made.
 * UpdateElementsOnTracks derives the flag from the facing; ConnectLocomotives reads it to find the
 * wagons behind a locomotive, so the facing must be settled before. A coupled train is a ChainRoot
 * of its own, and UpdateMovableOnTrack follows it from the locomotive back to the last wagon.
 */
namespace Noxa.Switcher;

/// <summary>Cars and trains drive along the tracks of the floor.</summary>
public sealed partial class GameBoard
{
    /// <summary>Everything on a track learns whether it faces along the track or against it.</summary>
    public void UpdateElementsOnTracks()
    {
        for (int y = 0; y < boardHeight; y++)
        {
            for (int x = 0; x < boardWidth; x++)
            {
                var element = gameBoard[x, y];
                if ((element?.Cage is { } cage ? cage.ElementInCage : element) is not IElementOnTrack traveller) continue;
                var cell = new Position(x, y);
                if (TrackAt(cell) is not { ChainRoot: { } track } tile) continue;
                // The last tile of an open track has no next one, so the step that leads into it
                // from the previous tile stands for the track's direction.
                if (track.GetNext(tile) is { } next) SetForward(traveller, PositionOfTrack(next) - cell);
                else if (track.GetPrevious(tile) is { } previous) SetForward(traveller, cell - PositionOfTrack(previous));
            }
        }
    }

    /// <summary>Couples the wagons that stand behind each locomotive.</summary>
    public void ConnectLocomotives()
    {
        for (int x = 0; x < boardWidth; x++)
        {
            for (int y = 0; y < boardHeight; y++)
            {
                if (gameBoard[x, y] is not LocomotiveChain { Type: ElementType.Locomotive } locomotive || !locomotive.IsHead()) continue;
                locomotive.ChainRoot = new ChainRoot();
                ConnectLocomotive(new(x, y), locomotive, locomotive.IsForward());
            }
        }
    }

    public bool UpdateMovableOnTrackElements()
    {
        bool isAnyMoved = false;
        for (int x = 0; x < boardWidth; x++)
            for (int y = 0; y < boardHeight; y++)
                if (FindActor(x, y) is { PassThru: null } element) isAnyMoved |= UpdateMoveableOnTrackElement(element);
        if (!isAnyMoved) return false;
        state = BoardState.Moving;
        // Type changers are refreshed after any movement here, without the check for having met
        // one that FinishMovement makes.
        UpdateTypeChangerElements(false);
        return true;
    }

    /// <summary>Of a train only the locomotive is asked; it takes its wagons along.</summary>
    public bool UpdateMoveableOnTrackElement(Element? e) =>
        e is IMovableOnTrack traveller && e.IsPresent() && traveller.ShouldMove() && (e is not ChainElement part || part.IsHead())
        && UpdateMovableOnTrack(e);

    /// <summary>Drives one cell along the track. What stands there goes to the place that the last wagon leaves.</summary>
    public bool UpdateMovableOnTrack(Element e)
    {
        bool isAnyMoved = false;
        for (Element? current = e; current is not null; current = (current as ChainElement)?.ChainRoot?.GetNext((ChainElement)current))
        {
            var traveller = (IMovableOnTrack)current;
            var from = GetPillowPosition(current.Id);
            if (GetTrackAhead(traveller, from) is not { } ahead)
            {
                if (traveller.CanChangeInnerDirection()) traveller.ChangeInnerDirection();
                else traveller.OnEdge();
                return isAnyMoved;
            }
            var to = PositionOfTrack(ahead);
            // DriveThrough takes the following wagons along by itself, so this loop must not go on
            // to them.
            if (traveller.ShouldDestroyNext()) return DriveThrough(current, from, to, ahead) || isAnyMoved;
            var obstacle = GetPillowAtPosition(to);
            if (obstacle.IsPresent() && obstacle.IsBlockingPosition())
            {
                traveller.Blocked(obstacle.Type);
                return isAnyMoved;
            }
            // Each part trades places with what is ahead, which passes the obstacle back. With the
            // locomotive on 3, wagons on 2 and 1 and a piece on 4, the piece goes to 3, then 2,
            // then 1.
            SwapPillows(from, to, true);
            traveller.Moved(ahead);
            isAnyMoved = true;
        }
        return isAnyMoved;
    }

    /// <summary>
    /// Asking has an effect: where the track ends, an element that may turn is turned round, and
    /// INVALID is returned for this call.
    /// </summary>
    public Position GetNextTrackPosition(IElementOnTrack onTrackElement, Position from)
    {
        if (GetTrackAhead(onTrackElement, from) is { } ahead) return PositionOfTrack(ahead);
        if (onTrackElement.CanChangeInnerDirection()) onTrackElement.ChangeInnerDirection();
        return Position.INVALID;
    }

    /// <summary>The track cells ahead; on a loop all of them once.</summary>
    public int CalculateFieldsOnTrack(Position position, IElementOnTrack element)
    {
        int length = TrackAt(position)?.ChainRoot?.Length ?? 0;
        int count = 0;
        // The track's length caps the count, or a loop would never end. On a loop of 8 tiles the
        // result is 8; on an open track of 8, going forward from the third tile, it is 5. Off the
        // track the length is 0 and so is the result.
        for (var cell = position; count < length && (cell = GetNextTrackPosition(element, cell)) != Position.INVALID;) count++;
        return count;
    }

    public bool IsChainOnBoard(ChainRoot chainRoot) => chainRoot.Chain.TrueForAll(part => GetPillowPosition(part.Id) != Position.INVALID);

    private static void SetForward(IElementOnTrack traveller, Position step)
    {
        if (traveller.GetDirection() is not (Direction.Down or Direction.Up or Direction.Left or Direction.Right)) return;
        var facing = DirectionToPositionDirection(traveller.GetDirection());
        // The sign of the dot product decides. Facing right is (1, 0): with a track step of (1, 0)
        // the product is 1 and the traveller goes forward, with (-1, 0) it goes against the track.
        // At a right angle the product is 0, which counts as not forward.
        traveller.SetForward(facing.x * step.x + facing.y * step.y > 0);
    }

    private PathTile? TrackAt(Position position) => GetPillowAtPosition(position, BoardLayer.Tiles) as PathTile;

    private Position PositionOfTrack(ChainElement tile) => GetPillowPosition(tile.Id, BoardLayer.Tiles);

    private ChainElement? GetTrackAhead(IElementOnTrack traveller, Position from)
    {
        if (TrackAt(from) is not { ChainRoot: { } track } tile) return null;
        var ahead = traveller.IsForward() ? track.GetNext(tile) : track.GetPrevious(tile);

        // Snow or paint may have buried a tile of the track: it ends there.
        return ahead is null || PositionOfTrack(ahead) == Position.INVALID ? null : ahead;
    }

    private void ConnectLocomotive(Position pos, LocomotiveChain locomotive, bool forward)
    {
        var train = locomotive.ChainRoot!;
        train.Add(locomotive);
        // Walks the track against the locomotive's way. It stops at the track's end, at a cell
        // without a wagon, at another head, or at a wagon already coupled, which keeps a loop from
        // running for ever.
        while (TrackAt(pos) is { ChainRoot: { } track } tile)
        {
            var behind = forward ? track.GetPrevious(tile) : track.GetNext(tile);
            if (behind is null) return;
            pos = PositionOfTrack(behind);
            var element = gameBoard[pos.x, pos.y];
            if ((element?.Cage is { } cage ? cage.ElementInCage : element) is not LocomotiveChain wagon || wagon.IsHead()
                || train.HasChain(wagon))
                return;
            wagon.ChainRoot = train;
            wagon.SetForward(forward);
            if (wagon == element) wagon.UpdateDirection(tile);
            train.Add(wagon);
        }
    }

    /// <summary>A train with wagons carries what is in its way to its end, where it is removed.</summary>
    private bool DriveThrough(Element e, Position from, Position to, ChainElement ahead)
    {
        if (e is not ChainElement { ChainRoot: { } train } part || !IsChainOnBoard(train)) return false;
        var obstacle = GetPillowAtPosition(to);
        if (obstacle?.Type is not (ElementType.Pillow or ElementType.None or ElementType.NotCollectable)) return false;
        // This type is among those accepted above, so the wagons that follow can drive through the
        // same piece in turn.
        obstacle.Type = ElementType.NotCollectable;
        SwapPillows(from, to, false);
        ((IMovableOnTrack)e).Moved(ahead);
        // The next wagon goes before the check below, so the piece has travelled on by then. With
        // the locomotive on 3, a wagon on 2 that also drives through and the obstacle on 4, the
        // wagon's call finds it on 2 and removes it; the locomotive's call finds the wagon on 3
        // and removes nothing. OnPillowMoved therefore fires for the wagon first.
        if (train.GetNext(part) is { } next) UpdateMovableOnTrack(next);

        // Behind the last wagon, or behind one that could not follow.
        Element? toDestroy = GetPillowAtPosition(from) == obstacle ? obstacle : null;
        if (toDestroy is not null) RemoveElement(from, obstacle.Id, BoardLayer.Pillows);
        OnPillowMoved?.Invoke(e, from, to, null, null, toDestroy, null, false, false);
        return true;
    }
}
