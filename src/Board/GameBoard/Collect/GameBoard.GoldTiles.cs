/*
 * Puts gold on the floor of the board and lets the elements above it react. Matches come in
 * through CreateGoldTilesByMatch, which gilds their cells and then sends
 * ExpandGoldTilesFromPosition both ways; ActivateElementOn hits a single cell, and boosters fill
 * the board through GoldTileGeneratorCreateTiles. Lines and single hits share the step's
 * GoldTileActivatedFields, so a cell struck by one is not struck again by the other in that step.
 * The tiles themselves come from LayGoldTile, which doesn't look at the floor, so IsFloorEmpty has
 * to be asked first. HandleTileCollection goes the other way and collects special floor under
 * matched elements.
 */
using static Noxa.Switcher.GameBoardStepData;

namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    /// <summary>Gilds a match, and from there its whole row or column up to whatever stops gold on either side.</summary>
    public void CreateGoldTilesByMatch(GameBoardStepData stepData, Match match)
    {
        Debug.Assert(isStable);
        for (int i = 0; i < match.Length; i++)
        {
            var position = match[i];
            if (GetPillowAtPosition(position) is not { } element || !MayCarryGold(element) || !IsFloorEmpty(position)) continue;
            // The cell is not entered in GoldTileActivatedFields, so the lines below can still
            // reach it and tell its element of the gold. They don't record it twice, because they
            // find the element's id in this list, BigElement excepted.
            stepData.CreatedGoldTilesByMatches.Add(new(ElementType.GoldTile, ElementColor.None, element.Id, position, true, false));
            LayGoldTile(position);
        }
        var last = match[match.Length - 1];
        if (match.Direction.x != 0)
        {
            ExpandGoldTilesFromPosition(stepData, last, new(-1, 0));
            ExpandGoldTilesFromPosition(stepData, match.Position, new(1, 0));
        }
        else
        {
            ExpandGoldTilesFromPosition(stepData, match.Position, new(0, -1));
            ExpandGoldTilesFromPosition(stepData, last, new(0, 1));
        }
    }

    /// <summary>Spreads gold in one direction, the first cell included. What stops it still feels it.</summary>
    public void ExpandGoldTilesFromPosition(GameBoardStepData stepData, Position start, Position direction)
    {
        // A hole or the edge gives null and ends the line before tiles is indexed. Unlike the
        // lines of bonuses, this one can't jump over gaps.
        for (var position = start; GetElementHitByGold(position) is { } element; position += direction)
        {
            bool isPresent = element.Type != ElementType.None;
            // An empty cell takes gold without being asked, a piece only if it may carry it, and
            // in both cases the floor has to be free.
            bool canHave = (!isPresent || MayCarryGold(element)) && IsFloorEmpty(position);
            bool alwaysInform = AlwaysInformsAboutGold(element);
            // A directional element is finished with this call even when it ignores the side, but
            // the tests at the end of the loop still apply to it.
            if (!GoldTileFromDirection(element, stepData, direction, position, tiles[position.x, position.y], canHave, alwaysInform)
                && !stepData.GoldTileActivatedFields.Contains(position))
            {
                if (canHave) LayGoldTile(position);
                stepData.GoldTileActivatedFields.Add(position);
                var created = stepData.CreatedGoldTilesByMatches;
                // An id is listed once, since the match may have entered it already. A BigElement
                // gets a record for each cell that is hit.
                if (element is BigElement || !ListContainsId(element.Id, -1, created))
                    created.Add(new(ElementType.GoldTile, ElementColor.None, element.Id, position, canHave, HearsOfGold(element)));
                if (isPresent && element.ActivatedByGoldTile())
                {
                    // Elements that can be removed are gathered in the step data instead of
                    // reacting in the middle of the line.
                    if (element.CanBeRemoved()) stepData.ElementsNotifiedAboutTilesCreation.Add(element);
                    else element.GoldTileCreated();
                }
            }
            // Both stops are tested after the hit. A cell gilded just now holds gold and not
            // special floor, so the line runs on from it.
            if (isPresent && StopsGoldOfMatches(element)) return;
            if (IsSpecialFloor(position)) return;
        }
    }

    /// <summary>Serves elements that take gold only from certain sides.</summary>
    /// <returns>Whether it is such an element, even when this side doesn't count.</returns>
    public bool GoldTileFromDirection(
        Element element,
        GameBoardStepData stepData,
        Position direction,
        Position cell,
        Element? tile,
        bool canHaveTileUnderneath,
        bool alwaysInform)
    {
        if (element is not IActivatedByGoldTileFromDirection directional) return false;
        // A refused side leaves no mark, so a line from another side can still serve the cell in
        // this step. Once served it is closed: hit from the left and then from above, with both
        // sides accepted, the element is told once.
        if (!directional.CanBeActivatedFromDirection(direction) || stepData.GoldTileFromDirectionActivatedFields.Contains(cell))
            return true;
        if (canHaveTileUnderneath && !tile.IsPresent()) LayGoldTile(cell);
        stepData.GoldTileFromDirectionActivatedFields.Add(cell);
        stepData.CreatedGoldTilesFromDirectionByMatches.Add(
            new(ElementType.GoldTile, ElementColor.None, element.Id, cell, canHaveTileUnderneath, alwaysInform));
        directional.GoldTileCreatedFromDirection();
        // An element that also reacts to ordinary gold is queued for that news as well.
        if (element.ActivatedByGoldTile()) stepData.ElementsNotifiedAboutTilesCreation.Add(element);
        return true;
    }

    /// <summary>Hits one cell with gold, once in a step.</summary>
    /// <param name="neighbourActivation">Hits what gold doesn't touch like a match beside it.</param>
    public void ActivateElementOn(Position pos, Position direction, bool neighbourActivation, GameBoardStepData stepData)
    {
        if (GetElementHitByGold(pos) is not { } element || stepData.GoldTileActivatedFields.Contains(pos)) return;
        bool isPresent = element.Type != ElementType.None;
        bool canHave = (MayCarryGold(element) || (!isPresent && element.CanBeRemoved())) && IsFloorEmpty(pos);
        if (canHave) LayGoldTile(pos);
        var created = new ElementData(ElementType.GoldTile, ElementColor.None, element.Id, pos, canHave, HearsOfGold(element));
        // Marked before the element reacts, so that a reaction leading back to this cell ends at
        // the check above.
        stepData.GoldTileActivatedFields.Add(pos);
        stepData.CreatedGoldTilesByMatches.Add(created);
        // For empty cells and elements that can be removed, the tile and its record are enough.
        if (!isPresent || element.CanBeRemoved()) return;

        if (element.ActivatedByGoldTile())
        {
            // The side plays no part here: a directional element is told without asking
            // CanBeActivatedFromDirection.
            if (element is IActivatedByGoldTileFromDirection) stepData.CreatedGoldTilesFromDirectionByMatches.Add(created);
            HitByGold(element);
        }
        else if (neighbourActivation)
        {
            ActivateLikeNeighbour(pos, stepData);
        }
    }

    /// <summary>Gilds every cell of the board, or of one direction, that takes gold from boosters.</summary>
    public void GoldTileGeneratorCreateTiles(GameBoardStepData stepData, bool activateFromBoard, Position[]? startFrom, Direction direction)
    {
        // The list belongs to the step and may hold cells from an earlier call, so a flag of its
        // own tells whether this call added any.
        var created = stepData.GoldTilesCreatedByMixtureBooster;
        bool any = false;
        for (int x = 0; x < boardWidth; x++)
        {
            for (int y = 0; y < boardHeight; y++)
            {
                var position = new Position(x, y);
                // Null means the whole board. Otherwise the first entry alone, with the direction,
                // decides which cells count.
                if (startFrom is not null && !IsPositionInDesiredDirection(position, startFrom[0], direction)) continue;
                if (!IsBoosterActivationPossibleOnField(x, y)) continue;
                // The floor is known to be empty from the check above. Elements are not told here
                // and the cell is not marked as hit, so other gold can still reach it in this
                // step.
                LayGoldTile(position);
                created.Add(position);
                any = true;
            }
        }
        // Listeners hear nothing if no cell took gold. Center stands in as the origin unless the
        // booster fired from the board and gave a place.
        if (any) OnBoosterCreateGoldTiles?.Invoke(created, activateFromBoard && startFrom is not null ? startFrom : Center);
    }

    public void GoldMixtureBooster(GameBoardStepData stepData, bool activateFromBoard, Position[]? startFrom, Direction direction)
    {
        GoldTileGeneratorCreateTiles(stepData, activateFromBoard, startFrom, direction);
        // Only a booster that didn't fire from the board is announced here, with the piece on the
        // first listed cell, or on the centre if the list is empty.
        if (activateFromBoard || OnBoosterActivated is null) return;
        var created = stepData.GoldTilesCreatedByMixtureBooster;
        OnBoosterActivated(null, GetPillowAtPosition(created.Count > 0 ? created[0] : Center[0]), Center[0], BoosterType.GoldMixture);
    }

    public void GoldTileGeneratorBooster(GameBoardStepData stepData, bool activateFromBoard, Position[]? startFrom, Direction direction) =>
        GoldMixtureBooster(stepData, activateFromBoard, startFrom, direction);

    /// <summary>Does the cell take gold from a booster?</summary>
    public bool IsBoosterActivationPossibleOnField(int x, int y)
    {
        var position = new Position(x, y);
        if (GetElementHitByGold(position) is not { } element || !IsFloorEmpty(position)) return false;
        // A cover can refuse the gold of boosters even where the floor is free.
        if (gameBoard[x, y]!.PassThru is IPassThruWithForcedGoldTilesBlocking cover && cover.ForceBlockingCreationOfGoldTiles())
            return false;
        // Pillows and empty cells are accepted before any cage is asked.
        if (element.Type is ElementType.Pillow or ElementType.None) return true;
        // Without a cage the comparison is null against false and holds, so only a cage that
        // refuses shuts the cell.
        return (MayCarryGold(element) || (element is IDelayedActivation delayed && delayed.CanHaveGoldTileWhenActivated()))
            && element.Cage?.CanCageHaveGoldTileFromMixture() != false;
    }

    /// <summary>Collects the special floor under a matched element.</summary>
    /// <param name="force">Also under elements that shield their floor.</param>
    public void HandleTileCollection(Element? e, Position pos, bool force)
    {
        var tile = tiles[pos.x, pos.y];
        // Gold is not collected this way, nor is floor without abilities.
        if (tile is not { HasAbilities: true, Type: not (ElementType.None or ElementType.GoldTile) }) return;
        // With no element above, nothing shields the floor, since null is not true.
        if (tile is not ITileElement floor || !floor.CanBeCollectedOnMatch() || (!force && e?.Matchable?.ShouldBlockTileOnMatch() == true))
            return;
        // Recorded while the old tile still lies there, before TileCollected or a replacement can
        // change it.
        StepData.Add(new(tile, pos), CollectionType.Tiles);
        floor.TileCollected();
        // The cage is handled only if no successor is laid; a replaced tile skips it.
        if (tile is IReplaceable replaceable && replaceable.ShouldReplace())
        {
            var successor = Element.Create(replaceable.GetReplacementType(), ElementColor.None);
            tiles[pos.x, pos.y] = successor;
            replaceable.Replaced(successor);
            OnTileCreated?.Invoke(successor, pos, false);
        }
        else if (tile.Cage is { } cage)
        {
            HandleElementInCage(cage, pos, BoardLayer.Tiles, StepData);
        }
    }

    /// <summary>Does the cash-in of this step take it?</summary>
    public bool IsCollectedByGoldTile(Element element) => ListContainsId(element.Id, -1, StepData.Get(CollectionType.Gold));

    /// <summary>
    /// Gold under the element now or gold after its removal: either is enough.
    /// </summary>
    private static bool MayCarryGold(Element element) =>
        element.CanHaveTileUnderneath() || (element.CanBeRemoved() && element.CanHaveGoldTileOnRemoval());

    /// <summary>Is it told of gold also where gold lies already? Whoever the gold hits has to be, or it would wait for the news.</summary>
    private static bool HearsOfGold(Element element) =>
        element.HasAbilities && (AlwaysInformsAboutGold(element) || (element.Type != ElementType.None && element.ActivatedByGoldTile()));

    private static bool AlwaysInformsAboutGold(Element element) =>
        element.HasAbilities && element is INotifyGoldTileActivationEvenIfAlreadyCreated listener
        && listener.AlwaysInformAboutGoldTileCreated();

    /// <summary>
    /// An element that can be removed is judged by what it leaves: if it blocks now but can have
    /// gold on removal, the line passes, unless it blocks on removal too. One that stays is judged
    /// by its present blocking alone.
    /// </summary>
    private static bool StopsGoldOfMatches(Element element) => element.CanBeRemoved()
        ? element.IsBlockingTilesCreationOnRemoval() || (element.IsBlockingTilesCreation() && !element.CanHaveGoldTileOnRemoval())
        : element.IsBlockingTilesCreation();

    /// <summary>
    /// A directional element gets its own call in place of GoldTileCreated, not both.
    /// </summary>
    private static void HitByGold(Element element)
    {
        if (element is IActivatedByGoldTileFromDirection directional) directional.GoldTileCreatedFromDirection();
        else element.GoldTileCreated();
    }

    /// <summary>
    /// What a gold tile on the cell acts on: covers that don't pass gold on take it themselves. Null where there is no cell.
    /// </summary>
    private Element? GetElementHitByGold(Position position) =>
        GetSwitcherAtPosition(position) is { } cover && !cover.PassThru!.IsPassingGoldTiles() ? cover : GetPillowAtPosition(position);

    private bool IsFloorEmpty(Position position) => !tiles[position.x, position.y].IsPresent();

    private bool IsSpecialFloor(Position position) => !IsFloorEmpty(position) && !IsGold(tiles[position.x, position.y]);

    /// <summary>
    /// Overwrites whatever lies on the cell, so check the floor first. When recycling, a used-up
    /// GoldTile is renewed in place; otherwise, also where there was null, a new element is put
    /// there.
    /// </summary>
    private void LayGoldTile(Position position)
    {
        ref var tile = ref tiles[position.x, position.y];
        if (Recycles && tile is GoldTile { Type: ElementType.None }) tile.Renew(ElementType.GoldTile, ElementColor.None);
        else tile = Element.Create(ElementType.GoldTile, ElementColor.None);
    }

    private void ActivateLikeNeighbour(Position position, GameBoardStepData stepData)
    {
        // Looked up anew, because what neighbours hit need not be what gold hits on the same cell.
        if (GetElementHitByNeighbours(position) is not { } element) return;
        if (element.ActivatedByNeighbour())
        {
            HandleNeighbourActivation(stepData, position, true);
        }
        else if (element is ICollectedByGold && element.CanBeCollectedByGoldTiles())
        {
            CollectWithContent(element, position, stepData);
        }
    }

    /// <summary>Records an element that covers a piece, and the piece.</summary>
    private static void CollectWithContent(Element element, Position position, GameBoardStepData stepData)
    {
        stepData.Add(new(element, position), CollectionType.Other);
        // The cast relies on the caller having tested for ICollectedByGold. The content is
        // recorded only if there is a cage and it yields an element.
        if (element.Cage is not null && ((ICollectedByGold)element).GetCollectedElement() is { } content)
            stepData.Add(new(content, position), CollectionType.Other);
    }
}
