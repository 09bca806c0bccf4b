/*
 * Moves elements that change cells by rules of their own. A pass walks the grid and hands its
 * actors to UpdateMovementElement; FinishMovement then puts the board into the Moving state if one
 * of them moved. For a single element the target is settled first: a requested cell or a chased
 * element, otherwise a random pick. After that the cells are rewritten, and OnPillowMoved reports
 * the finished result. The steps share pillowsOnBoard, which is read right after
 * UpdateAvailablePillows and emptied once a normal move is done.
 */
namespace Noxa.Switcher;

/// <summary>Elements that move by themselves. The order in which they are visited decides who draws first, and so every replay.</summary>
public sealed partial class GameBoard
{
    /// <summary>
    /// FindWantedTarget reads the requests without taking them out, so one goes on steering its
    /// element after the first move.
    /// </summary>
    private readonly List<MoveElementRequest> moveRequest = [];
    private readonly List<Position> allowedPositionsForMove = [];

    /// <summary>
    /// Two rounds share this method: false takes the elements that are not IMovableAfterSwappables,
    /// true takes the others. Columns go from left to right and each from top to bottom, so an
    /// element that moves to a later cell is met again in the same pass, where its ShouldMove is
    /// asked anew.
    /// </summary>
    public bool UpdateMovableElements(bool afterSwappables)
    {
        UpdateAvailablePillows(null, true);
        bool moved = false;
        bool changesType = false;
        for (int x = 0; x < boardWidth; x++)
        {
            for (int y = 0; y < boardHeight; y++)
            {
                if (FindActor(x, y) is not { PassThru: null } element) continue;
                // Under an open cover only those go on who have a way to make; the others rest.
                if (element != gameBoard[x, y] && element is not IDestroyNextOnMove) continue;
                if (element is IMovableAfterSwappables != afterSwappables) continue;
                changesType |= element is ITypeChanger;
                // The |= always evaluates its right side; with || the pass would stop moving
                // elements after the first success.
                moved |= UpdateMovementElement(element, true);
            }
        }
        return FinishMovement(moved, changesType);
    }

    /// <summary>Moves those that also move inside a collection step.</summary>
    public void UpdatePreCollectionMovementElements()
    {
        bool moved = false;
        bool changesType = false;
        // Rows are the outer loop here, columns in UpdateMovableElements; exchanging the loops
        // would change who draws first. This pass also does without the filters for covers and
        // PassThru.
        for (int y = 0; y < boardHeight; y++)
        {
            for (int x = 0; x < boardWidth; x++)
            {
                if (FindActor(x, y) is not { } element || element is not IPreCollectionMovable) continue;
                changesType |= element is ITypeChanger;
                moved |= UpdateMovementElement(element, false);
            }
        }
        FinishMovement(moved, changesType);
    }

    /// <summary>Lets one element make the move that it wants to make.</summary>
    /// <param name="countMatched">False spares the pieces that the current step collects.</param>
    public bool UpdateMovementElement(Element? e, bool countMatched)
    {
        // The tests run from left to right, so ShouldMove is asked only of an element that is
        // present. Track elements pass this gate too, and UpdateMoveableOnTrackElement then asks
        // their ShouldMove a second time.
        if (e is not IMovable mover || !e.IsPresent() || e is IMovableOnElements || !mover.ShouldMove()) return false;
        if (e is IMovableOnTrack) return UpdateMoveableOnTrackElement(e);

        var from = GetPillowPosition(e.Id);
        var wanted = FindWantedTarget(e, from);
        if (e is IDestroyNextOnMove roller) return Roll(e, roller, from, wanted);

        UpdateAvailablePillows(mover, countMatched);
        if (pillowsOnBoard.Count == 0)
        {
            MoveWithoutChoice(e, mover, from, wanted);
            return false;
        }
        var target = wanted ?? ChooseTarget(mover, from);
        // PickNeighboringPosition gives INVALID when no neighbour is open, and a requested cell
        // may lie off the board. The element is told that it has moved all the same, although the
        // board stays as it was.
        if (!IsOnBoard(target) || gameBoard[target.x, target.y] is null)
        {
            mover.Moved();
            return false;
        }
        // For an element in a cage it is the cage that travels; the element itself stays behind in
        // the old cell.
        return e.Cage is { } carrier ? MoveCarrier(carrier, mover, from, target) : MoveOnto(e, mover, from, target);
    }

    /// <summary>The cells that offer what the mover needs, row by row. The list changes with the next call.</summary>
    public List<Position> GetPositionsAllowedToMoveTo(IMovable movable)
    {
        allowedPositionsForMove.Clear();
        var element = (Element)movable;
        var constraints = (MoveConstraints)((movable as IMovableWithConstraints)?.GetMoveConstraints() ?? 0);
        bool[,]? shape = (element as BigElement)?.GetShape();
        var from = GetPillowPosition(element.Id);
        for (int y = 0; y < boardHeight; y++)
        {
            for (int x = 0; x < boardWidth; x++)
            {
                var cell = new Position(x, y);
                if (gameBoard[x, y] is { PassThru: null } piece && !StepData.ReplacedElements.ContainsValue(piece)
                    && Allows(constraints, element, shape, from, cell))
                    allowedPositionsForMove.Add(cell);
            }
        }
        return allowedPositionsForMove;
    }

    /// <summary>Is the step at least so long, in one direction or the other?</summary>
    public static bool CheckProximityRequirements(int minDiff, Position startPosition, Position endPosition)
    {
        var way = endPosition - startPosition;
        // The longer of the two axis distances counts. From (2, 2) to (5, 3) the way is (3, 1), so
        // a minDiff of 3 is met and one of 4 is not.
        return Math.Max(Math.Abs(way.x), Math.Abs(way.y)) >= minDiff;
    }

    public bool IsMatched(Element p) => ListContainsId(p.Id, -1, StepData.Get(GameBoardStepData.CollectionType.Matched));

    public Position PickNeighboringPosition(Position from, Predicate<Position>? check)
    {
        var neighbours = GetNeighbourPositions(from, check, boardWidth, boardHeight);
        return neighbours.Count == 0 ? Position.INVALID : neighbours[random.Next(neighbours.Count)];
    }

    public static List<Position> GetNeighbourPositions(Position from, Predicate<Position>? check, int boardWidth, int boardHeight)
    {
        // The order left, right, up, down is part of the result: PickNeighboringPosition draws an
        // index into it, so another order would send the same draw elsewhere.
        List<Position> neighbours =
            [from + new Position(-1, 0), from + new Position(1, 0), from + new Position(0, -1), from + new Position(0, 1)];
        // Without a check the last comparison is null == false, which is not true, so then only
        // the board's edge counts. In the corner (0, 0) of a larger board, (1, 0) and (0, 1) are
        // left.
        neighbours.RemoveAll(position => !CheckIfPositionIsOnBoard(position, boardWidth, boardHeight) || check?.Invoke(position) == false);
        return neighbours;
    }

    /// <summary>May something step aside into the cell?</summary>
    public bool PositionCheckMovableCross(Position pos) =>
        GetPillowAtPosition(pos, BoardLayer.Tiles) is { Type: not ElementType.PassingTile } && GetSwitcherAtPosition(pos) is null
        && GetPillowAtPosition(pos) is { Cage: null, Type: ElementType.Pillow or ElementType.None };

    /// <summary>From now on the element always moves to this cell.</summary>
    public void RequestMovement(Element toMove, Position toPosition) =>
        moveRequest.Add(new MoveElementRequest { MovingElement = toMove, RequestedPosition = toPosition });

    private bool FinishMovement(bool moved, bool changesType)
    {
        if (!moved) return false;
        state = BoardState.Moving;
        if (changesType) UpdateTypeChangerElements(false);
        return true;
    }

    /// <summary>
    /// Each line says "not asked for, or fulfilled", so the flags that are set must hold together
    /// and the others are skipped. With OnPillowsOnly and CanCreateMatch set, a pillow cell that
    /// makes no match passes the first line and fails at the match line. The proximity flag has no
    /// effect on an element that is not IMovableWithProximityZone.
    /// </summary>
    private bool Allows(MoveConstraints constraints, Element element, bool[,]? shape, Position from, Position cell)
    {
        return constraints == MoveConstraints.None
            || ((!Wants(MoveConstraints.OnPillowsOnly) || Constraints.IsPillow(shape, cell))
            && (!Wants(MoveConstraints.CanBeActivatedByNeighbourMatch) || Constraints.CanBeActivatedByNeighbour(shape, cell))
            && (!Wants(MoveConstraints.CanBeActivatedByGoldTiles) || Constraints.CanCreateGoldTileByMatch(null, cell))
            && (!Wants(MoveConstraints.CanCreateMatch) || Constraints.CanCreateMatch(null, cell))
            && (!Wants(MoveConstraints.MovementAllowedOnSide) || Constraints.CountCanMoveOnSides(shape, cell) > 0)
            && (!Wants(MoveConstraints.NoEmptyFieldsOnSides) || Constraints.NoEmptyFieldsOnSides(shape, cell))
            && (!Wants(MoveConstraints.DiagonalMovementNotBlocked) || Constraints.DiagonalMovementNotBlocked(shape, cell))
            && (!Wants(MoveConstraints.NoSameElementInRowNearby) || Constraints.NoSameElementInRowNearby(element.Type, shape, cell))
            && (!Wants(MoveConstraints.WithProximityZone) || element is not IMovableWithProximityZone zone
                || CheckProximityRequirements(zone.GetMinimumDistance(), from, cell))
            && (!Wants(MoveConstraints.HasPillowsOnEachSide) || Constraints.HasPillowOnEachSide(cell))
            && (!Wants(MoveConstraints.MinimumTwoFieldsDistance) || GameBoardConstraints.Minimum2FieldsDistance(from, cell))
            && (!Wants(MoveConstraints.CheckAdjacentRequirements) || Constraints.CheckAdjacentRequirements(shape, cell)));

        bool Wants(MoveConstraints flag) => (constraints & flag) != 0;
    }

    /// <summary>The cell that somebody has asked for, or that of the element it wants to reach.</summary>
    private Position? FindWantedTarget(Element e, Position from)
    {
        // A request for the cell where the element already stands is passed over, so the search
        // goes on to later requests and then to the chase.
        foreach (var request in moveRequest)
            if (request.MovingElement == e && request.RequestedPosition != from) return request.RequestedPosition;
        if (e is IMovableToElement chaser && chaser.ShouldMoveToElement() && GetPillowPosition(chaser.GetElementIdToMoveTo()) is var cell
            && cell != Position.INVALID)
            return cell;
        return null;
    }

    private Position ChooseTarget(IMovable mover, Position from)
    {
        if (mover is IMovableCross cross && cross.IsMovingByCross()) return PickNeighboringPosition(from, PositionCheckMovableCross);
        // Needs a filled list; UpdateMovementElement has turned away before when it was empty.
        // That check holds for the cross movers above as well, although they do not use the list.
        return GetPillowPosition(pillowsOnBoard[(int)random.Range(0, pillowsOnBoard.Count - 1)].Id);
    }

    /// <summary>One cell ahead, over a piece or over what the roller eats.</summary>
    private bool Roll(Element e, IDestroyNextOnMove roller, Position from, Position? wanted)
    {
        if (!roller.ShouldDestroyNext()) return false;
        var step = DirectionToPositionDirection(roller.GetDirection());
        var target = wanted ?? from + step;
        // No piece ahead counts as the edge. A roller at x = 7 on a board 8 wide that faces right
        // looks at x = 8 and ends here.
        if (GetPillowAtPosition(target) is not { } victim)
        {
            // One that starts at the edge has arrived with its first move.
            roller.Moved();
            roller.OnEdge();
            return false;
        }
        if (victim.Type is not (ElementType.Pillow or ElementType.NotCollectable) && victim.Type != roller.GetDestroyingType())
        {
            roller.Blocked(victim.Type);
            return false;
        }
        roller.Moved();
        // Looks one cell further, so the end is told together with the last move. On a board 8
        // wide, the move from 6 to 7 facing right finds nothing at 8 and calls OnEdge at once.
        if (GetPillowAtPosition(target + step) is null) roller.OnEdge();
        var left = gameBoard[from.x, from.y]?.Cage;
        SetElement(e, target);
        // The victim takes the place that the roller left and is removed there; at the target the
        // removal would meet the cell where the roller now stands.
        SetElement(victim, from);
        RemoveElement(from, victim.Id, BoardLayer.Pillows);
        OnPillowMoved?.Invoke(e, from, target, victim, left, null, null, false, false);
        return true;
    }

    /// <summary>No piece is free: only a certain element may still be reached.</summary>
    private void MoveWithoutChoice(Element e, IMovable mover, Position from, Position? wanted)
    {
        if (wanted is { } target && mover is IMovableToElement && GetPillowAtPosition(target) is not null)
        {
            var (victim, entered, left) = Displace(e, from, target);
            var clearTile = BlankGoldUnder(mover, target);
            mover.Moved();
            OnPillowMoved?.Invoke(e, from, target, entered, left, victim, clearTile, false, false);
        }
        else if (mover is IMovableToSelfFallback stayer)
        {
            stayer.MovedToSelf();
            OnPillowMoved?.Invoke(e, from, from, null, null, null, null, false, false);
        }
        else
        {
            mover.MoveNotPossible();
        }
    }

    private bool MoveOnto(Element e, IMovable mover, Position from, Position target)
    {
        var (victim, entered, left) = Displace(e, from, target);
        var clearTile = BlankGoldUnder(mover, target);
        mover.Moved();
        // The list described the board before this move. Emptied, it cannot offer an outdated cell
        // to the next mover.
        pillowsOnBoard.Clear();

        bool destroySelf = false;
        bool destroyTarget = false;
        if (mover is IDestroyableAfterMove destroyable)
        {
            destroySelf = destroyable.CanBeRemovedAfterMove();
            if (destroySelf) RemoveElement(target, e.Id, BoardLayer.Pillows);
            // This flag is only passed on to the listeners; nothing in this method acts on it.
            destroyTarget = destroyable.IsDestroyingTargetAfterMove();
        }
        OnPillowMoved?.Invoke(e, from, target, entered, left, victim, clearTile, destroySelf, destroyTarget);
        return true;
    }

    /// <summary>Removes what stands at the target and lets the mover take its place. Covers stay where they are.</summary>
    /// <returns>What had to go, the cover that took the mover in, and the one that it stood under.</returns>
    private (Element Victim, CageElement? Entered, CageElement? Left) Displace(Element mover, Position from, Position target)
    {
        // A blank stands in for a missing piece, so that the vacated cell gets an element and not
        // null.
        var victim = GetPillowAtPosition(target) ?? Element.CreateEmpty();
        RemoveElement(target, victim.Id, BoardLayer.Pillows);
        SetElement(mover, target);

        var left = gameBoard[from.x, from.y]?.Cage;
        var entered = gameBoard[target.x, target.y]?.Cage;
        if (left is not null) left.SetCageElement(victim);
        else gameBoard[from.x, from.y] = victim;
        return (victim, entered, left);
    }

    /// <summary>A cage takes in the piece on which it lands and leaves the one that it carried.</summary>
    private bool MoveCarrier(CageElement carrier, IMovable mover, Position from, Position target)
    {
        if (carrier.ElementInCage is not { } carried) return false;
        // The piece at the target is taken before the cage overwrites the cell. With A caged on
        // (1, 1) and B on (3, 1), the cage ends up on (3, 1) holding B, and A lies on (1, 1).
        carrier.SetCageElement(GetPillowAtPosition(target));
        gameBoard[target.x, target.y] = carrier;
        // The old cell may still hold the carrier, which has just taken in another piece, so only
        // a different cover may receive the carried one.
        if (gameBoard[from.x, from.y]?.Cage is { } cover && cover != carrier) cover.SetCageElement(carried);
        else gameBoard[from.x, from.y] = carried;
        var clearTile = BlankGoldUnder(mover, target);
        mover.Moved();
        pillowsOnBoard.Clear();
        OnPillowMoved?.Invoke(carrier, from, target, null, carrier, null, clearTile, false, false);
        return true;
    }

    /// <returns>The cell whose gold tile is gone, else INVALID.</returns>
    private Position BlankGoldUnder(IMovable mover, Position cell)
    {
        if (!mover.IsDestroyingGoldTileAfterMovement() || tiles[cell.x, cell.y] is not { Type: ElementType.GoldTile } gold)
            return Position.INVALID;
        gold.Type = ElementType.None;
        return cell;
    }
}
