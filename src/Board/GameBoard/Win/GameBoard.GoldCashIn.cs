/*
 * Handles gold floor tiles: cashing them in, laying them along matches, clearing them and raising
 * the events that tell of them. A cash-in runs as a chain: matched cells are narrowed to those on
 * gold, their colours are gathered, the board is scanned for pieces on gold in those colours,
 * these join the step data, and last the gold is cleared. The three list fields are buffers that
 * the public finders clear, refill and return, so a result holds only until the same finder is
 * called again.
 */
using static Noxa.Switcher.GameBoardStepData;

namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    private readonly List<Position> elementsOnGoldTiles = [];
    private readonly List<ElementColor> colors = [];
    private readonly List<Position> extraMatchesOnGoldTiles = [];

    /// <summary>
    /// The first step after a player's action cashes the gold in: a piece matched on gold takes all of its colour that stand on gold along.
    /// </summary>
    public void CollectAndClearGoldTiles(GameBoardStepData stepData)
    {
        // Each finder in this chain fills a buffer of its own, so one can read another's result.
        // matchedColors is the colors field itself: calling FindColors inside the loop below would
        // change it. Example: a match covers one red piece on gold, while another red and a blue
        // also stand on gold. The list is [red], and only the second red is taken along.
        var matchedColors = FindColors(GoldTileFilter(stepData.MatchedPosition));
        foreach (var position in FindMatchingElementsOnGoldTiles(matchedColors))
        {
            var element = GetPillowAtPosition(position)!;
            // Cells already matched by the step are not added a second time, but their elements
            // are still told that gold collected them.
            if (!stepData.MatchedPosition.Contains(position)) CollectByGold(element, position, matchedColors, stepData);
            element.GoldTileCollected();
        }
        // Gold is cleared only if the step has a match; matched positions alone may collect pieces
        // above and still leave the floor golden.
        if (stepData.Matches.Count == 0) return;
        ClearGoldTiles(stepData);
        pillowsOnBoard.Clear();
    }

    /// <summary>Gilds the lines of all matches.</summary>
    public void CreateGoldTiles(GameBoardStepData stepData)
    {
        // One step can hold several matches, and each lays its own gold into the same step data.
        foreach (var match in stepData.Matches) CreateGoldTilesByMatch(stepData, match);
    }

    /// <summary>Only together with what the step collects: by itself the screen shows no gold, and would wait for it.</summary>
    private void TellOfGold()
    {
        // ResolveWin sets GameEnded, so its gold raises neither of these events.
        if (GameEnded) return;
        if (StepData.CreatedGoldTilesByMatches.Count > 0)
            OnGoldTilesCreated?.Invoke(StepData.CreatedGoldTilesByMatches, StepData.MatchedPosition);
        if (StepData.CreatedGoldTilesFromDirectionByMatches.Count > 0)
            OnGoldTilesCreatedFromDirection?.Invoke(StepData.CreatedGoldTilesFromDirectionByMatches, StepData.MatchedPosition);
    }

    /// <summary>Those of the cells that lie on gold.</summary>
    public List<Position> GoldTileFilter(List<Position> elementPositions)
    {
        elementsOnGoldTiles.Clear();
        foreach (var position in elementPositions)
            if (IsGold(tiles[position.x, position.y])) elementsOnGoldTiles.Add(position);
        return elementsOnGoldTiles;
    }

    /// <summary>The colours of the pieces in the cells that take others along.</summary>
    public List<ElementColor> FindColors(List<Position> elementPositions)
    {
        colors.Clear();
        foreach (var position in elementPositions)
        {
            // A cell with a switcher gives no colour, even if a coloured piece is there too.
            if (GetSwitcherAtPosition(position) is not null || GetPillowAtPosition(position) is not { } element) continue;
            // Comparing with true also rejects elements without a Matchable, since null is not
            // true.
            if (element.Type != ElementType.Pillow && element.Matchable?.CanEatOtherPillows() != true) continue;
            // The colour of the Matchable goes before the element's own, which serves only when
            // there is none.
            var color = element.Matchable?.GetElementColor() ?? element.Color;
            if (!colors.Contains(color)) colors.Add(color);
        }
        return colors;
    }

    /// <summary>Everything on gold that a cash-in of the colours takes.</summary>
    public List<Position> FindMatchingElementsOnGoldTiles(List<ElementColor> colors)
    {
        extraMatchesOnGoldTiles.Clear();
        // Without colours nothing can match, so the board scan is skipped and the emptied buffer
        // returned.
        if (colors.Count == 0) return extraMatchesOnGoldTiles;
        for (int y = 0; y < boardHeight; y++)
        {
            for (int x = 0; x < boardWidth; x++)
            {
                if (!IsGold(tiles[x, y]) || GetPillowAtPosition(new(x, y)) is not { } element || element.Type == ElementType.None) continue;
                // An element qualifies by its own colour, or by the one it reports through
                // ICollectedByGold.
                if ((element.CanBeCollectedByGoldTiles() && colors.Contains(element.Color))
                    || (element is ICollectedByGold collected && colors.Contains(collected.GetColor())))
                    extraMatchesOnGoldTiles.Add(new(x, y));
            }
        }
        return extraMatchesOnGoldTiles;
    }

    /// <summary>Takes all gold off the floor, except under elements that hold on to it.</summary>
    public void ClearGoldTiles(GameBoardStepData stepData)
    {
        for (int y = 0; y < boardHeight; y++)
        {
            for (int x = 0; x < boardWidth; x++)
            {
                var tile = tiles[x, y];
                // Gold stays where the tile can't be removed, where the board has no element
                // object, or where the element locks its tile.
                if (!IsGold(tile) || !tile!.CanBeRemoved() || gameBoard[x, y] is null
                    || GetPillowAtPosition(new(x, y))?.IsLockingTile() == true)
                    continue;
                stepData.ClearedGoldTiles.Add(new(x, y));
                // The tile object stays in the array and only its type changes, which is enough
                // for IsGold to reject it from now on.
                tile.Type = ElementType.None;
            }
        }
        // Raised even when no cell was cleared.
        OnGoldTilesCleared?.Invoke(tiles);
    }

    private static bool IsGold(Element? tile) =>
        tile is { HasAbilities: true, Type: not ElementType.None } and ITileElement floor && floor.HaveGoldTileBehaviour();

    private void CollectByGold(Element element, Position position, List<ElementColor> matchedColors, GameBoardStepData stepData)
    {
        if (element is ICollectedByGold collectable)
        {
            // The scan went by GetColor, but here the colour of the collected element itself
            // decides; with none to collect, nothing is added.
            if (collectable.GetCollectedElement() is not { } collected || !matchedColors.Contains(collected.Color)) return;
            stepData.Add(new(collected, position), CollectionType.Gold);
            // A holder that gives up something other than itself makes two entries for one cell:
            // the content as Gold, itself as Other.
            if (collected != element) stepData.Add(new(element, position), CollectionType.Other);
        }
        else if (element.CanBeCollectedByGoldTiles() && element.Type == ElementType.Pillow)
        {
            stepData.Add(new(element, position), CollectionType.Gold);
            if (element.Cage is { } cage) HandleElementInCage(cage, position, BoardLayer.Pillows, stepData);
        }
    }
}
