/*
 * Lays gold along straight lines for bonuses. When a StellarField fires, LayLines turns each side
 * that is set into a band of three lines, and each line goes through CreateGoldTilesByBonus:
 * LayFirst deals with the starting cell and may end the line there, then LayLine walks on from the
 * next cell. Both hit cells through Gild, which enters them in the step's GoldTileActivatedFields,
 * so that crossing lines hit a cell once in a step. On the way, elements that take gold only from
 * certain sides are served by GoldTileFromDirection instead.
 */
namespace Noxa.Switcher;

/// <summary>The lines of gold that stellar fields lay.</summary>
public sealed partial class GameBoard
{
    /// <summary>Lays a line of gold from a cell on. It hits what it crosses, and ends at what keeps gold away.</summary>
    /// <param name="reverseDirection">Goes the opposite way, too.</param>
    /// <param name="ignoreEmptyFields">Jumps over holes of the board instead of ending there.</param>
    /// <param name="activateAll">Nothing stops the line, and pieces on it count as matched.</param>
    public void CreateGoldTilesByBonus(
        GameBoardStepData stepData,
        Position start,
        Position direction,
        BonusElement bonus,
        bool reverseDirection,
        bool ignoreEmptyFields,
        bool fromBooster,
        bool activateAll)
    {
        Debug.Assert(isStable);
        // Read before the first cell is hit. Gold, infinite gold and passing tiles don't count as
        // special; other floor holds back the last line below, unless activateAll is set.
        bool startsOnSpecialFloor = tiles[start.x, start.y]?.Type
            is not (null or ElementType.None or ElementType.InfiniteGoldTile or ElementType.GoldTile or ElementType.PassingTile);
        if (!LayFirst(stepData, start, bonus, activateAll)) return;
        // With both ways wanted, the given direction is laid even from a special floor, and only
        // the opposite one depends on it.
        if (reverseDirection)
        {
            LayLine(stepData, start, direction, bonus, ignoreEmptyFields, activateAll);
            direction = new(-direction.x, -direction.y);
        }
        if (activateAll || !startsOnSpecialFloor) LayLine(stepData, start, direction, bonus, ignoreEmptyFields, activateAll);
    }

    /// <summary>
    /// Judges the starting cell, more strictly than EndsLine does the others: an element that
    /// blocks gold now but leaves it on removal ends a line that starts on it, yet can let one pass
    /// that comes from elsewhere.
    /// </summary>
    private static bool StopsGoldOfBonuses(Element element) =>
        element.IsBlockingTilesCreation() || (element.CanBeRemoved() && element.IsBlockingTilesCreationOnRemoval());

    /// <summary>
    /// An empty cell that can be removed qualifies at once, while a piece also has to agree through
    /// CanHaveGoldTileOnRemoval.
    /// </summary>
    private static bool LeavesGold(Element element) =>
        element.CanBeRemoved() && (element.Type == ElementType.None || element.CanHaveGoldTileOnRemoval());

    private void LayLines(StellarField field)
    {
        if (field.Bottom) LayBand(field, new(0, 1));
        if (field.Top) LayBand(field, new(0, -1));
        if (field.Left) LayBand(field, new(-1, 0));
        if (field.Right) LayBand(field, new(1, 0));
    }

    /// <summary>Three lines side by side.</summary>
    private void LayBand(StellarField field, Position direction)
    {
        // Swapping the axes gives the step across the line: (0, 1) becomes (1, 0), so a field on
        // (4, 4) starts its lines in columns 4, 3 and 5.
        var side = new Position(Math.Abs(direction.y), Math.Abs(direction.x));
        LayFrom(field.BoardPosition);
        LayFrom(field.BoardPosition - side);
        LayFrom(field.BoardPosition + side);

        void LayFrom(Position start)
        {
            // Beside the edge a start can lie outside the board, and it must be left out because
            // it serves as an index into tiles. Holes don't end these lines.
            if (IsOnBoard(start)) CreateGoldTilesByBonus(StepData, start, direction, field, false, true, false, field.ActivatesAll);
        }
    }

    /// <returns>Whether the line goes on.</returns>
    private bool LayFirst(GameBoardStepData stepData, Position start, BonusElement bonus, bool activateAll)
    {
        if (GetElementHitByGold(start) is not { } element) return true;
        // Where ordinary gold lies already, the element is left alone unless it wants to hear of
        // gold each time. Infinite gold hits it like an empty floor.
        bool feelsIt = AlwaysInformsAboutGold(element) || IsFloorEmpty(start)
            || tiles[start.x, start.y]!.Type == ElementType.InfiniteGoldTile;
        if (feelsIt && !stepData.GoldTileActivatedFields.Contains(start))
            Gild(stepData, element, start, start, MayCarryGold(element), bonus, activateAll);
        // Decided even if the cell was not hit now, so a second line from the same start ends
        // there as well.
        return activateAll || !StopsGoldOfBonuses(element);
    }

    private void LayLine(
        GameBoardStepData stepData, Position start, Position direction, BonusElement bonus, bool ignoreEmptyFields, bool activateAll)
    {
        for (var position = start + direction; IsOnBoard(position); position += direction)
        {
            if (GetElementHitByGold(position) is not { } element)
            {
                if (ignoreEmptyFields) continue;
                return;
            }
            bool mayCarry = element.CanHaveTileUnderneath() || LeavesGold(element);
            bool alwaysInform = AlwaysInformsAboutGold(element);
            var tile = tiles[position.x, position.y];
            // A directional element is finished with the first call, even if it refuses this side,
            // and so doesn't get to Gild.
            if (!GoldTileFromDirection(element, stepData, direction, position, tile, mayCarry && IsFloorEmpty(position), alwaysInform)
                && !stepData.GoldTileActivatedFields.Contains(position))
                Gild(stepData, element, position, start, mayCarry, bonus, activateAll);
            // Tested after the hit, so that what ends the line still feels the gold.
            if (!activateAll && EndsLine(element, position)) return;
        }
    }

    private bool EndsLine(Element element, Position position) =>
        (element.IsBlockingTilesCreation() && !LeavesGold(element))
        || (element.Type != ElementType.None && element.CanBeRemoved() && element.IsBlockingTilesCreationOnRemoval())
        || (IsSpecialFloor(position) && !IsPassingTile(position.x, position.y));

    private void Gild(
        GameBoardStepData stepData,
        Element element,
        Position position,
        Position lineStart,
        bool mayCarry,
        BonusElement bonus,
        bool activateAll)
    {
        bool canHave = mayCarry && IsFloorEmpty(position);
        if (canHave) LayGoldTile(position);
        stepData.GoldTileActivatedFields.Add(position);
        // Recorded even if no tile was laid; canHave tells the two cases apart.
        stepData.CreatedGoldTilesByMatches.Add(
            new(ElementType.GoldTile, ElementColor.None, element.Id, position, canHave, HearsOfGold(element)));
        if (element.Type == ElementType.None) return;
        if (element.ActivatedByGoldTile() && !element.CanBeRemoved()) element.GoldTileCreated();
        if (activateAll) ActivateByBonus(stepData, element, position, lineStart, bonus);
    }

    /// <summary>
    /// Treats the element as matched if it can be, otherwise as if a match lay beside it. Anything
    /// else is left as it is.
    /// </summary>
    private void ActivateByBonus(GameBoardStepData stepData, Element element, Position position, Position lineStart, BonusElement bonus)
    {
        if (IsMatchedByBonuses(element))
        {
            MarkMatched(position);
            if (element.Type != ElementType.Pillow) NotifyBonusOnElementActivation(lineStart, position, bonus, element);
            if (element is IOnBoardBooster) element.Matchable?.Matched();
        }
        else if (element.ActivatedByNeighbour() && !element.CanBeRemoved())
        {
            HandleNeighbourActivation(stepData, position, true);
            NotifyBonusOnElementActivation(lineStart, position, bonus, element);
        }
    }
}
