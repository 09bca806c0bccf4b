/*
 * Lays gold tiles over time, in separate waves for matches, boosters, bonuses and the moves left
 * at the end. Match events only fill goldToCreate through Schedule; UpdateTilesCreation then
 * starts the routine that lays the gold and, a moment later, raises the spawn events. Booster gold
 * waits in goldByBooster until goldToCreate is empty. Bonus and end tiles advance as the
 * enumerators returned to the caller are run. Each wave ends in SpawnGoldTile, which leaves a cell
 * alone that already has gold, so waves may overlap.
 */
using System.Collections;
using Noxa.Switcher;

namespace Noxa;

/// <summary>Gold that spreads from matches, boosters and bonuses, a moment later for each cell of the way.</summary>
public sealed partial class GameBoardTiles
{
    private const float SecondsPerCell = 0.083333336f;
    private const float BoosterSecondsPerCell = 0.083f;
    private const float BeforeBoosterGold = 0.82f;
    /// <summary>
    /// Counted from the arrival's SpawnTime, 0.2 seconds in all.
    /// </summary>
    private const float BeforeNotice = 0.13333334f + 0.06666667f;
    private const float BonusCenterDelay = 0.2f;
    private const float BonusAroundDelay = 0.4f;
    private const float BetweenLastTiles = 0.1f;

    private readonly List<GoldArrival> goldToCreate = [];
    private readonly List<GoldArrival> goldByBooster = [];

    /// <summary>Matched cells that had no gold when their match came.</summary>
    private readonly List<Position> recentMatch = [];

    /// <summary>
    /// Keeps a second routine from running over goldToCreate; arrivals scheduled meanwhile join the
    /// running one and are timed by its clock.
    /// </summary>
    private bool isCreating;
    private Routine? boosterWave;

    public bool HasSomethingToCreate => goldToCreate.Count > 0;

    public void OnGoldTilesCreated(List<ElementData>? createdTiles, List<Position>? matchedPositions)
    {
        if (createdTiles is null || matchedPositions is null) return;
        recentMatch.Clear();
        foreach (var cell in matchedPositions)
        {
            // What a wand has hit counts as matched too, but leaves no gold.
            bool isGilded = Gilds(createdTiles, cell);
            if (GoldTiles[cell.x, cell.y].IsAlive())
            {
                // The gold is wanted again, so its waiting deletion is cancelled. This must come
                // before Schedule, which treats a cell queued for deletion as having no gold.
                if (isGilded) goldTileToDelete.Remove(cell);
                continue;
            }
            // Noted even where no gold will lie, so that HasGoldTileAt can leave out what this
            // match lays.
            recentMatch.Add(cell);
            if (isGilded) matchTiles.Add(GoldAt(cell));
        }
        Schedule(createdTiles, matchedPositions, isFromDirection: false);
    }

    public void OnGoldTilesCreatedFromDirection(List<ElementData>? createdTiles, List<Position>? matchedPositions)
    {
        if (createdTiles is not null && matchedPositions is not null) Schedule(createdTiles, matchedPositions, isFromDirection: true);
    }

    /// <summary>Starts the waves of the last step.</summary>
    public void UpdateTilesCreation()
    {
        if (HasSomethingToCreate && !isCreating) StartRoutine(CreatingGoldTiles());
    }

    public void UpdatedGoldTilesCreatedByBooster(List<Position> positions, Position[] startPosition)
    {
        // A new call replaces what the former one hasn't laid yet. A routine that is still waiting
        // or running goes on with the new list.
        goldByBooster.Clear();
        foreach (var cell in positions)
        {
            if (goldByBooster.Exists(gold => gold.Cell == cell)) continue;
            // The delay grows with the distance to the nearest start: 3 cells away gives 3 × 0.083
            // = 0.249 seconds.
            int cells = Position.Difference(cell, Position.FindClosestPosition(cell, startPosition));
            goldByBooster.Add(new GoldArrival(GoldAt(cell), cells * BoosterSecondsPerCell, IsVisible: true));
        }
        if (boosterWave is not { IsDone: false }) boosterWave = StartRoutine(CreatingGoldTilesCreatedByBooster());
    }

    /// <param name="onBonusActivated">Told of the cell of each bonus as it fires.</param>
    public IEnumerator CreateBonusTiles(GameBoardStepData stepData, Action<Position>? onBonusActivated)
    {
        var arrivals = new List<BonusGold>();
        foreach (var activation in stepData.ColorFeathersData) AddTilesOf(activation, arrivals);
        foreach (var activation in stepData.MeteorCircleData) AddTilesOf(activation, arrivals);
        for (float elapsed = 0; arrivals.Count > 0; elapsed += Time.DeltaTime)
        {
            for (int i = 0; i < arrivals.Count; i++)
            {
                var arrival = arrivals[i];
                if (elapsed <= arrival.Delay) continue;
                // The bonus is reported before its own gold is laid, and also when its cell gets
                // none.
                if (arrival.IsBonus) onBonusActivated?.Invoke(arrival.Cell);
                if (arrival.HasGold) SpawnGoldTile(arrival.Cell);
                arrivals.RemoveAt(i--);
            }
            yield return null;
        }
    }

    /// <summary>The moves left turn into gold, one by one.</summary>
    public IEnumerator SpawnEndLogicTiles(List<ElementData> createdGoldTiles, System.Action onSpawned)
    {
        int laid = 0;
        for (float elapsed = 0; laid < createdGoldTiles.Count; elapsed += Time.DeltaTime)
        {
            // A long frame catches up: at 0.25 seconds the tiles 0, 1 and 2 are due, at 0, 0.1 and
            // 0.2. The callback comes once per list entry, even if the cell had gold before.
            while (laid < createdGoldTiles.Count && elapsed > laid * BetweenLastTiles)
            {
                SpawnGoldTile(createdGoldTiles[laid++].Position);
                onSpawned();
            }
            yield return null;
        }
    }

    /// <summary>A cell may be reached twice in a step, and take gold only the second time.</summary>
    public static bool Gilds(List<ElementData> createdTiles, Position cell)
    {
        foreach (var tile in createdTiles)
            if (tile.Position == cell && tile.CanHaveTileUnderneath) return true;
        return false;
    }

    private static void AddTilesOf(BonusActivationData activation, List<BonusGold> arrivals)
    {
        foreach (var (center, cells) in activation.Tiles)
        {
            foreach (var cell in cells)
                arrivals.Add(
                    new BonusGold(cell, cell == center ? BonusCenterDelay : BonusAroundDelay, IsBonus: cell == center, HasGold: true));
            // A bonus whose own cell isn't among its tiles still needs an entry, or
            // onBonusActivated would not hear of it.
            if (!cells.Contains(center)) arrivals.Add(new BonusGold(center, BonusCenterDelay, IsBonus: true, HasGold: false));
        }
    }

    /// <summary>The farther from the match, the later. What an earlier event has left is out of date.</summary>
    private void Schedule(List<ElementData> createdTiles, List<Position> matchedPositions, bool isFromDirection)
    {
        // Arrivals of the other kind stay, so a match doesn't drop those from a direction. A
        // dropped arrival raises no event.
        goldToCreate.RemoveAll(gold => gold.IsFromDirection == isFromDirection);
        foreach (var tile in createdTiles)
        {
            var cell = tile.Position;
            if (goldToCreate.Exists(gold => gold.IsFromDirection == isFromDirection && gold.Cell == cell)) continue;
            bool hasGold = GoldTiles[cell.x, cell.y].IsAlive() && !goldTileToDelete.ContainsKey(cell);
            // A tile that must always inform stays in the wave despite its gold: nothing new is
            // laid, but the event is still raised.
            if (hasGold && !tile.AllwaysInformAboutGoldTileCreated) continue;
            float distance = Position.Distance(cell, Position.FindClosestPosition(cell, matchedPositions));
            // Whole cells beyond the first count: distance 3 gives 2 × 0.0833 = 0.167 seconds, and
            // 2.8 is cut to 1, so 0.083. A matched cell at distance 0 gets −0.083 and is due on
            // the first pass; distance 1 gives 0 and waits a frame, as the comparison is strict.
            float spawnTime = (int)(distance - 1) * SecondsPerCell;
            goldToCreate.Add(new GoldArrival(tile, spawnTime, Gilds(createdTiles, cell)) { IsFromDirection = isFromDirection });
        }
    }

    private IEnumerator CreatingGoldTiles()
    {
        isCreating = true;
        for (float elapsed = 0; goldToCreate.Count > 0; elapsed += Time.SmoothDeltaTime)
        {
            for (int i = 0; i < goldToCreate.Count; i++)
            {
                var gold = goldToCreate[i];
                // Showing and informing take separate passes, so the event comes a frame later at
                // the earliest. A piece that has landed on the cell may have set WasShown already;
                // then no gold is laid, but the event still follows.
                if (elapsed > gold.SpawnTime && !gold.WasShown)
                {
                    gold.WasShown = true;
                    if (gold.IsVisible) SpawnGoldTile(gold.Cell);
                }
                else if (elapsed > gold.SpawnTime + BeforeNotice)
                {
                    // Removed before the event, so a handler that reads HasSomethingToCreate no
                    // longer counts this arrival; stepping back keeps the next one from being
                    // skipped.
                    goldToCreate.RemoveAt(i--);
                    (gold.IsFromDirection ? OnGoldTileSpawnedFromDirection : OnGoldTileSpawned)?.Invoke(gold.Cell, gold.Tile.Id);
                }
            }
            yield return null;
        }
        isCreating = false;
    }

    private IEnumerator CreatingGoldTilesCreatedByBooster()
    {
        // The match wave must finish before the booster's clock starts at 0. The queued cells keep
        // ShouldUpdate true all the while, so the board doesn't count as settled.
        yield return Wait.Seconds(BeforeBoosterGold);
        while (HasSomethingToCreate) yield return null;
        for (float elapsed = 0; goldByBooster.Count > 0; elapsed += Time.SmoothDeltaTime)
        {
            for (int i = 0; i < goldByBooster.Count; i++)
            {
                if (elapsed <= goldByBooster[i].SpawnTime) continue;
                SpawnGoldTile(goldByBooster[i].Cell);
                goldByBooster.RemoveAt(i--);
            }
            yield return null;
        }
    }

    /// <summary>Gold that will reach a cell.</summary>
    /// <param name="SpawnTime">Seconds from the wave's beginning.</param>
    /// <param name="IsVisible">Else only the element is told.</param>
    private sealed record GoldArrival(ElementData Tile, float SpawnTime, bool IsVisible)
    {
        public bool IsFromDirection { get; init; }

        public bool WasShown { get; set; }

        public Position Cell => Tile.Position;
    }

    /// <param name="IsBonus">The bonus stands in this cell.</param>
    private readonly record struct BonusGold(Position Cell, float Delay, bool IsBonus, bool HasGold);
}
