/*
 * Carries out the hits that ActivateBooster has only listed in MagicWandData.
 * MagicWandBoosterHandle goes through the list, lets HitByWand pick the reaction of each element,
 * raises OnBoardBoosterActivated where that returns true, and clears the list at the end. Most
 * reactions mark cells in StepData.MatchedPosition, which MarkMatched keeps free of duplicates.
 */
namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    /// <summary>Hits everything that boosters have aimed at. What counts as matched by it is collected later in the step.</summary>
    public void MagicWandBoosterHandle()
    {
        // The count is read anew on each pass, because hits can change the board while the list is
        // being worked through.
        for (int i = 0; i < MagicWandData.GetCount(); i++)
        {
            var position = MagicWandData.GetPosition(i);
            var element = MagicWandData.GetElement(i);
            // An element can have been blanked since it was aimed at.
            if (element.Type == ElementType.None) continue;
            if (element.Type == ElementType.Duck && GetSwitcherAtPosition(position) is { } bathtub)
            {
                element = bathtub;
                // Written back too, so that the list and the event name the same element.
                MagicWandData.Set(i, bathtub);
            }
            if (HitByWand(element, position))
                OnBoardBoosterActivated?.Invoke(MagicWandData.GetBoosterElement(i), element, position, MagicWandData.GetBoosterType(i));
        }
        MagicWandData.Clear();
    }

    /// <returns>Whether there is anything to show.</returns>
    private bool HitByWand(Element element, Position position)
    {
        // The first case that fits decides, so the order of the tests is a ranking. A booster
        // never reaches the later ones.
        if (element is IOnBoardBooster booster) return HitBooster(element, booster, position);
        if (element.ActivatedByGoldTile())
        {
            HitByGold(element);
            if (element is IGenerateGoldTileOnBooster generator && generator.GenerateGoldTileOnBooster()) GildUnderHit(element, position);
        }
        else if (element.ActivatedByNeighbour())
        {
            element.NeighbouringCombinationsMatched(1, 1);
            HitAsByNeighbour(element);
        }
        else if (IsMatchedByBonuses(element))
        {
            MarkMatched(position);
        }
        else if (element is ICollectedByGold && element.CanBeCollectedByGoldTiles())
        {
            element.GoldTileCollected();
            CollectWithContent(element, position, StepData);
        }
        else if (element is ITileElement || (element is BonusElement && GetPillowAtPosition(position) is not BigElement))
        {
            // A bonus and a floor tile of one cell are separate targets. If both come here, the
            // first marks the cell and returns true, the second returns false, and only one event
            // is raised.
            return MarkMatched(position);
        }
        else
        {
            return false;
        }
        return true;
    }

    /// <summary>Boosters shield nothing: the floor under them is hit. Some go off themselves.</summary>
    private bool HitBooster(Element element, IOnBoardBooster booster, Position position)
    {
        var tile = GetPillowAtPosition(position, BoardLayer.Tiles);
        // Kept from before the hit, because the collection below may change the tile and the
        // result must still tell that the floor was hit.
        bool hitsFloor = Element.WandActivable(tile);
        if (hitsFloor)
        {
            (tile as IMatchableTileElement)?.TileMatched();
            HandleTileCollection(element, position, false);
        }
        if (element is IBoosterActivableBooster activable && activable.CanBeActivatedByBoosters())
        {
            booster.BoosterMatched();
            MarkMatched(position);
        }
        // A booster that goes off over a floor that can't be hit returns false, so no event is
        // raised for it here.
        return hitsFloor;
    }

    private void GildUnderHit(Element element, Position position)
    {
        if (!element.CanHaveTileUnderneath() || !IsFloorEmpty(position)) return;
        // Must come before the tile is read from the grid below, which relies on one being there.
        LayGoldTile(position);
        MarkMatched(position);
        if (!StepData.GoldTileActivatedFields.Contains(position)) StepData.GoldTileActivatedFields.Add(position);
        StepData.CreatedGoldTilesByMatches.Add(new(tiles[position.x, position.y]!, position) { CanHaveTileUnderneath = true });
    }

    /// <returns>Whether the cell was not matched before.</returns>
    private bool MarkMatched(Position position)
    {
        // Callers use the result to tell a first hit from a repeated one.
        if (StepData.MatchedPosition.Contains(position)) return false;
        StepData.MatchedPosition.Add(position);
        return true;
    }
}
