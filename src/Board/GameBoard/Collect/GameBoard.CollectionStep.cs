namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    /// <summary>
    /// A line of elements that outlast their match, such as duck buoys, matches again and again. After so many steps that collect nothing
    /// the board counts as settled, so that they can move on.
    /// </summary>
    private const int MaxFruitlessSteps = 10;

    // Everything on the board that is more than a plain piece may react, so a step lists it once.
    private readonly List<Element> stepElements = new(UsualCells);
    private readonly List<Element> edgeWatchers = [];
    private int fruitlessSteps;

    /// <summary>
    /// Runs when the pieces have stopped falling: finds all matches, lets boosters, bonuses, gold tiles and every special element react,
    /// announces what was collected and takes it off the board. Each stage relies on those before it.
    /// </summary>
    /// <returns>The number of matches.</returns>
    public int CollectMatches()
    {
        Debug.Assert(isStable);
        StepData.Reset();
        notifiedBigElements.Clear();
        neighbours.Clear();
        neighbouringElements.Clear();
        alreadyProcessedElements.Clear();
        if (notifyAboutCurrentPositionElements.Count > 0) NotifyElementsAboutCurrentPosition(true, false);
        NotifyFallingSwappablesAboutReachingEdge();

        FindStepMatches();
        FindElementsWithBehaviour<Element>(true, stepElements);
        NewCollectionStep(stepElements);
        HandleNeighbours(StepData);
        if (state is BoardState.Idle or BoardState.FirstMove) CollectAndClearGoldTiles(StepData);
        if (HasMeteorsToActivate)
        {
            UpdateMeteorCircleActivated();
            HasMeteorsToActivate = false;
        }
        NotifyMatchedBoosters(StepData);
        bool boostersFired = !GameEnded && FireBoostersAndBonuses();
        if (!PreEndState && !GameEnded) GenerateBonusesFromMatches(StepData, true);
        GenerateBonusesFromGenerators(StepData);
        NotifyElementsAboutMatch(StepData);
        NotifyTilesAboutMatch(StepData);
        if (!GameEnded)
        {
            CreateGoldTiles(StepData);
            GoldTilesCreationFinished(stepElements);
        }
        CollectDataFromMatchedPosition(StepData);

        bool somethingFired = boostersFired || StepData.Matches.Count > 0 || StepData.AutoActivatedBonusesCount > 0;
        UpdateElements(somethingFired);
        CheckIfThereIsSomethingToRemove(StepData);
        UpdateDestroyWhenNoElementIsPresent();
        if (somethingFired) UpdateTargetLocks();
        FindShootingPillowsIds(StepData);
        CollectToBoard(StepData);
        CollectToCollectors(StepData, false);
        ApplyUncagedElements(StepData.ToUncage);
        UpdateReplaceableElements(StepData);
        UpdateSpecialMovableElements();
        UpdatePreCollectionMovementElements();

        Announce(boostersFired);
        RemoveCollectors();
        RemoveCollectedElements(StepData);
        UpdateActivationDependantElements(true, false);
        PlayerLastSwappedPosition = Position.INVALID;
        elementFallCount.Clear();
        return StepData.Matches.Count;
    }

    public void NewCollectionStep(List<Element> elements)
    {
        foreach (var element in elements) element.NewCollectionStep();
        foreach (var bonus in BonusElementsOnBoard) bonus.NewCollectionStep();
    }

    public void GoldTilesCreationFinished(List<Element> elements)
    {
        foreach (var element in elements) element.GoldTilesCreationFinished();
    }

    /// <summary>Hits whatever lies beside the matched pieces.</summary>
    public void HandleNeighbours(GameBoardStepData stepData)
    {
        foreach (var position in GetNeighbours(stepData.MatchedPosition)) HandleNeighbourActivation(stepData, position, false);
    }

    /// <summary>Is there a match that starts in the range? -1 everywhere asks for the whole board.</summary>
    public bool MatchExists(int startX, int endX, int startY, int endY) =>
        matchFinder.FindMatches(gameBoard, false, startX, endX, startY, endY).Count > 0;

    /// <summary>Tells those who travel or sink that they can go no further.</summary>
    public bool NotifyFallingSwappablesAboutReachingEdge()
    {
        bool any = false;
        FindElementsWithBehaviour<ISwappableEndOnNoTile>(true, edgeWatchers);
        foreach (var element in edgeWatchers)
        {
            var swappable = (ISwappableEndOnNoTile)element;
            if (!swappable.ShouldBeNotifiedOnEdge() || !IsAtEdge(element, DirectionToPositionDirection(swappable.GetDirection()), true))
                continue;
            swappable.EndOfMap();
            any = true;
        }
        FindElementsWithBehaviour<INotifyAboutBotttomReach>(true, edgeWatchers);
        foreach (var element in edgeWatchers)
        {
            var sinking = (INotifyAboutBotttomReach)element;
            if (!sinking.ShouldBeNotifiedOnBottomReach() || !IsAtEdge(element, new(0, 1), false)) continue;
            sinking.EndOfMap();
            any = true;
        }
        return any;
    }

    private bool IsAtEdge(Element element, Position step, bool passingTilesToo)
    {
        var position = GetPillowPosition(element.Id);
        if (position == Position.INVALID) return false;
        var ahead = position + step;
        return GetPillowAtPositionForFallingInto(ahead) is null || (passingTilesToo && IsPassingTile(ahead.x, ahead.y));
    }

    private void FindStepMatches()
    {
        StepData.Matches.AddRange(matchFinder.FindMatches(gameBoard, true, -1, -1, -1, -1));
        if (StepData.Matches.Count == 0) return;
        StepData.Combinations.AddRange(matchFinder.GetCombinationsFromMatches(StepData.Matches));
        StepData.MatchedPosition.AddRange(matchFinder.GetMatchedElements(StepData.Matches));
    }

    /// <summary>One booster may hit the next, and both may set off bonuses, so this goes on until nothing more happens.</summary>
    private bool FireBoostersAndBonuses()
    {
        bool boostersFired = false;
        bool handled;
        bool activated;
        do
        {
            FindElementsWithBehaviour<IOnBoardBooster>(true, onBoardBoosters);
            handled = HandleOnBoardBoosters(onBoardBoosters) > 0 || !MagicWandData.IsEmpty();
            if (handled)
            {
                MagicWandBoosterHandle();
                boostersFired = true;
            }
            activated = CheckForBonusesToActivate();
        }
        while (handled || activated);
        return boostersFired;
    }

    private void UpdateElements(bool somethingFired)
    {
        UpdateCageJumpers(StepData, true);
        if (somethingFired || PreEndState)
        {
            UpdateCageJumpers(StepData, false);
            UpdateTriggeredElements(false);
            UpdateClonableElements(StepData);
            UpdateClonableTiles(StepData);
            UpdateImmediateGenerators(StepData);
        }
        UpdateTypeChangerElements(false);
        if (UpdateDependencyElements(true)) UpdateDependencyElements(true);
        UpdateActivationDependantElementsBeforeCollection();
    }

    /// <summary>Tells what was collected, while it still stands on the board, and decides how the board goes on.</summary>
    private void Announce(bool boostersFired)
    {
        fruitlessSteps = StepData.Matches.Count > 0 && StepData.IsEmpty() ? fruitlessSteps + 1 : 0;
        bool hasGilded = (StepData.HasGoldTilesCreatedByMatch() && fruitlessSteps <= MaxFruitlessSteps)
            || StepData.HasGoldTilesCreatedByBonus();
        if (boostersFired || hasGilded || !StepData.IsEmpty())
        {
            TellOfGold();
            OnElementsCollected?.Invoke(StepData);
            state = BoardState.Moving;
            PossibleMove = null;
        }
        else if (state != BoardState.FirstMove)
        {
            state = BoardState.Matching;
        }
    }
}
