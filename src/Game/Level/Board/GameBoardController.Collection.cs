/*
 * Shows what the board has collected in one step, from the gold tiles to the last bonus.
 * OnElementsCollected starts Collect as a routine, which walks through the ControllerState values
 * and waits for the views between them. HandOut sends collected elements on one of several ways:
 * to the collectibles display, a collector, the goals or plain removal. Gold under unwanted pieces
 * is picked out by FindGoldForLater and laid once the removals are done. State names the phase
 * that is running, so it is set before the phase's work begins.
 */
using System.Collections;
using Noxa.Switcher;
using Noxa.Switcher.View;
using static Noxa.Switcher.GameBoardStepData;

namespace Noxa;

/// <summary>Plays a collection step on the views, phase by phase. The board waits for the last one.</summary>
public sealed partial class GameBoardController
{
    private const float WaitBeforeRemoval = 0.06666667f;
    private const float FirstGoldDelay = 0.2f;
    private const float LaterGoldDelay = 0.06666667f;
    private const float BeforeGoldIsEaten = 0.28333333f;
    private const float ShotPerCell = 0.083333336f;
    private const float ShotWait = 0.2f;

    private readonly SoundSeries matchSounds = SoundSeries.Matches();

    /// <summary>The board has collected something.</summary>
    private void OnElementsCollected(GameBoardStepData stepData)
    {
        State = ControllerState.AwaitingCollecting;
        // Collect lets a frame pass before it does anything, so the views and gold tiles are
        // prepared here and not there.
        Elements.HandleNewCollectedElements(stepData);
        TilesElements.PreventFromDeletingGoldTiles(stepData.Get(CollectionType.Gold));
        if (stepData.Matches.Count > 0 && SoundController.instance.IsAlive()) SoundController.instance.PlaySound(matchSounds.Next(), false);
        StartRoutine(RunOrEndLevel(Collect(stepData)));
    }

    private IEnumerator Collect(GameBoardStepData stepData)
    {
        yield return null;
        // Done before the wait for the booster UI, so these pieces are already locked while it is
        // still busy.
        Elements.LockPillowsForColorFeathers(stepData.ColorFeathersData);
        Elements.LockPillowsForMeteorCircle(stepData.MeteorCircleData);
        while (BoosterUIController.IsBusy) yield return UpdateAndWait();
        yield return Elements.SpreadMagicStars();

        State = ControllerState.CreatingGoldTilesUnderRequiredPillows;
        var laterGold = FindGoldForLater(stepData);
        // Taken out of this first round; the same cells are added again once the removals are
        // over.
        foreach (var cell in laterGold) TilesElements.RemoveTileFromSpawn(cell);
        yield return TilesElements.SpawnMatchTiles(FirstGoldDelay);

        State = ControllerState.ShootingAndEatingPillows;
        bool wasShooting = false;
        yield return PillowShootingController.HandleGoldTilesEating(stepData, () => wasShooting = true);

        State = ControllerState.ClearingGoldTiles;
        // Without shots the deletion is marked as started here, for gold cells that have one
        // waiting.
        if (!wasShooting)
            foreach (var element in stepData.Get(CollectionType.Gold))
                if (TilesElements.GetTileDataToDelete(element.Position) is { } deletion) deletion.WasStarted = true;

        State = ControllerState.CollectingPillowsDataToRemove;
        // Comes before HandOut, which sends the collected pieces away: the creators of the new
        // bonuses must be held by then.
        Elements.HoldCreators(stepData.CreatedBonuses);
        HandOut(stepData);
        UpdateElements();
        Elements.MagicWandUpdate();

        State = ControllerState.CollectionStarted;
        Hud.CollectingForAnimationIsDone(shouldSort: true);
        Elements.CollectElementsToCollectors(shouldSort: true);
        // With gold in the step one frame is enough; without it there is a short wait of about
        // 0.07 seconds.
        yield return stepData.Get(CollectionType.Gold).Count == 0 ? Wait.Seconds(WaitBeforeRemoval) : null;
        Elements.CollectingPillowsToRemoveIsDone();
        TilesElements.CollectingTilesToRemoveIsDone();
        // Remembered because these movements can hold up the routine twice: before the bonuses are
        // created and after.
        bool someMoveFirst = Elements.UpdatePreCollectionMovementElements();
        yield return null;
        UpdateElements();

        State = ControllerState.AwaitingTilesRemoval;
        while (TilesElements.HasSomethingToRemove) yield return null;

        State = ControllerState.CreatingGoldTilesUnderUnrequiredPillows;
        if (laterGold.Count > 0)
        {
            foreach (var cell in laterGold) TilesElements.AddTileToSpawn(cell);
            yield return TilesElements.SpawnMatchTiles(LaterGoldDelay);
        }

        State = ControllerState.SpreadingGoldTiles;
        TilesElements.UpdateTilesCreation();
        // Started beside this routine without yielding on it, as is CreateBonusElements below,
        // whose end is awaited through IsCreatingBonusElement.
        Elements.StartRoutine(Elements.CollectSpecialElements());
        while (someMoveFirst && Elements.ElementsAreMoving) yield return UpdateAndWait();

        State = ControllerState.CreatingBonuses;
        Elements.StartRoutine(Elements.CreateBonusElements(stepData.CreatedBonuses));
        yield return PlayBonuses(stepData);
        while (TilesElements.HasSomethingToCreate || Elements.IsCreatingBonusElement) yield return UpdateAndWait();
        UpdateElements();
        while (someMoveFirst && Elements.ElementsAreMoving) yield return UpdateAndWait();

        // Pieces sent off by HandOut may still be on their way to the goals or being removed, so
        // the step isn't over before both have ended.
        State = ControllerState.AwaitingCollectionFinish;
        while (Hud.IsBusy || Elements.IsRemovingElements) yield return UpdateAndWait();
        State = ControllerState.CollectionFinished;
    }

    private IEnumerator PlayBonuses(GameBoardStepData stepData)
    {
        // The three kinds play one after another, and a kind without data is skipped. The stepper
        // is woken only if some bonus of the kind has a target.
        if (stepData.ColorFeathersData.Count > 0)
        {
            yield return TilesElements.CreateBonusTiles(stepData, cell => (ViewOfBonus(cell) as ColorFeathersActivatedView)?.Spawn());
            yield return Elements.ShootColorFeathersParticles(stepData);
            if (stepData.ColorFeathersData.Exists(bonus => bonus.Targets.Count > 0)) stepper.Wake(lateUpdate: true);
        }
        if (stepData.StellarCircleData.Count > 0)
        {
            yield return Elements.ShootStellarCircleParticles(stepData);
            if (stepData.StellarCircleData.Exists(bonus => bonus.Targets.Count > 0)) stepper.Wake(lateUpdate: true);
        }
        if (stepData.MeteorCircleData.Count > 0)
        {
            yield return TilesElements.CreateBonusTiles(stepData, cell => (ViewOfBonus(cell) as MeteorCircleActivatedView)?.Destroy());
            yield return Elements.SpawnMeteorsFromMeteorCircle(stepData);
            if (stepData.MeteorCircleData.Exists(bonus => bonus.Targets.Count > 0)) stepper.Wake(lateUpdate: true);
        }
    }

    /// <summary>Gold under pieces that nobody wants waits until these are gone.</summary>
    private List<Position> FindGoldForLater(GameBoardStepData stepData)
    {
        // Takes a tile's cell when a matched or otherwise collected piece lies on it that neither
        // a collector nor a goal wants. Under a red piece nobody asks for, the gold waits; if the
        // goals still want red, the cell isn't listed and its gold comes in the first round.
        var cells = new List<Position>();
        foreach (var tile in TilesElements.matchTiles)
            foreach (var type in (ReadOnlySpan<CollectionType>)[CollectionType.Matched, CollectionType.Other])
                foreach (var element in stepData.Get(type))
                    if (element.Position == tile.Position && !Elements.HasCollectorRequirement(element.Type, element.Color, stepData)
                        && !GameState!.HasRequirement(element.Type, element.Color))
                        cells.Add(element.Position);
        return cells;
    }

    /// <summary>Sends everything that was collected on its way.</summary>
    private void HandOut(GameBoardStepData stepData)
    {
        foreach (var type in (ReadOnlySpan<CollectionType>)
            [CollectionType.Matched, CollectionType.Gold, CollectionType.Other, CollectionType.ByBooster])
            foreach (var element in stepData.Get(type)) HandleCollectedElement(element, stepData, 0);
        foreach (var tile in stepData.Get(CollectionType.Tiles)) HandleCollectedTile(tile, stepData);
    }

    private void HandleCollectedElement(ElementData element, GameBoardStepData stepData, float delay)
    {
        // Without a view there is nothing to send. The first case that fits wins: a special item
        // for the collectibles display, then a collector, then removal if no goal wants it, and
        // the goals for the rest.
        if (Elements.GetElementView(element.Id) is not { } view) return;
        if (CollectiblesHud is { } collectibles && view is ISpecialItem && stepData.Get(CollectionType.ToBoard).Contains(element))
            collectibles.CollectElement(element, view.SceneObject, stepData, delay);
        else if (IsElementCollectedIntoCollector(element, stepData))
            Elements.CollectToCollector(element, stepData, delay);
        else if (!GameState!.HasRequirement(element.Type, element.Color))
            Elements.HandleElementRemoval(element, stepData, delay);
        else
            SendToGoals(element, view, stepData, delay);
    }

    private void SendToGoals(ElementData element, ElementView view, GameBoardStepData stepData, float delay)
    {
        if (view is CageElementView) Elements.ClosePillowEyes(view.SceneObject);
        else Elements.OpenPillowEyes(view.SceneObject);
        if (view is ICageCollectionDelayByGoldTiles waiting) waiting.Await(GetGoldDelay(view));
        Hud.CollectPillow(element, view.SceneObject, stepData, delay, decreasesAmount: true);
    }

    /// <summary>The shot that opened a cage is still on its way.</summary>
    private static float GetGoldDelay(ElementView view)
    {
        // The fixed 0.283 seconds hold for views that aren't a cage, and for a cage whose former
        // piece is missing or has no PillowView.
        if (view is not CageElementView { PreviouslyInCage: { } former } || former.GetComponent<PillowView>() is not { } pillow)
            return BeforeGoldIsEaten;
        // A shot over 3 cells gives 3 × 0.0833 + 0.2 = 0.45 seconds; with 0 cells the delay is 0.
        int cells = Position.Difference(pillow.ShooterPosition, pillow.TargetPosition);
        return cells * ShotPerCell + (cells >= 1 ? ShotWait : 0);
    }

    private void HandleCollectedTile(ElementData tile, GameBoardStepData stepData)
    {
        if (TilesElements.GetElementView(tile.Id) is not { } view) return;
        // As with pieces, but without the collectibles display, and a collector must actually be
        // found: if not, the goals decide.
        if (IsElementCollectedIntoCollector(tile, stepData) && Elements.GetCollector(tile, stepData) is { } collector)
            TilesElements.CollectToCollector(tile.Type, tile.Color, view.SceneObject, collector);
        else if (!GameState!.HasRequirement(tile.Type, tile.Color))
            TilesElements.OnTileWillBeRemoved(tile.Id);
        else
            Hud.CollectPillow(tile, view.SceneObject, stepData, 0, decreasesAmount: true);
    }

    private static bool IsElementCollectedIntoCollector(ElementData element, GameBoardStepData stepData) =>
        GameState.ElementWasCollectedIntoCollector(element.Id, stepData);

    /// <summary>
    /// Null when no bonus lies there or it has no view; the callers' casts then skip the call on
    /// it.
    /// </summary>
    private ElementView? ViewOfBonus(Position cell) =>
        GameBoard.GetBonusAtPosition(cell) is { } bonus ? Elements.GetElementView(bonus.Id) : null;

    /// <summary>A frame of waiting: views go on with what they show.</summary>
    private object? UpdateAndWait()
    {
        UpdateElements();
        return null;
    }
}
