/*
 * Fires the boosters that stand on the board and picks the targets of wands. HandleOnBoardBoosters
 * sends each ready booster through one of two activation methods, and both end in ActivateBooster,
 * which does nothing in a state such as Moving. A wand's target comes from ChooseWandTarget, which
 * ranks the candidates through Classify and takes the chosen one out of the shared list. The cells
 * of fired boosters are then marked as matched in StepData. The lists in the fields are refilled
 * and reused, so their contents hold only until the next search.
 */
namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    private readonly List<Element> onBoardBoosters = [];
    private readonly List<Element> wandTargets = [];
    private readonly List<Element> collectorElements = [];
    private readonly List<ElementColor> tempCollectorsColors = [];

    /// <summary>What a wand of the board prefers, the best first.</summary>
    private enum WandTarget
    {
        Special,
        RequiredPiece,
        Coin,
        CollectorsPiece,
        OtherPiece,
    }

    /// <summary>
    /// Whole position lists can be passed on, because NotifyMatchedBooster ignores cells without a
    /// matchable booster.
    /// </summary>
    public void NotifyMatchedBoosters(GameBoardStepData stepData)
    {
        foreach (var position in stepData.MatchedPosition) NotifyMatchedBooster(position);
        foreach (var data in stepData.Get(GameBoardStepData.CollectionType.Gold)) NotifyMatchedBooster(data.Position);
    }

    /// <summary>Fires the boosters that are ready, and takes them out of the list.</summary>
    /// <returns>How many fired.</returns>
    public int HandleOnBoardBoosters(List<Element> boosters)
    {
        if (!boosters.Exists(IsReadyToFire)) return 0;
        // Gathered once for the whole loop, so all wands fired in this call draw from one
        // shrinking list and don't choose the same candidate twice.
        FindElementsWithBehaviour<Element>(false, wandTargets);
        MagicWandData.FiltrOnlyWandActivables(wandTargets, StepData);
        int fired = 0;
        // Runs backwards because fired boosters are removed by index; going forwards would skip
        // the one after each removal.
        for (int i = boosters.Count - 1; i >= 0; i--)
        {
            var element = boosters[i];
            if (!IsReadyToFire(element)) continue;
            var booster = (IOnBoardBooster)element;
            for (int shot = 0; shot < booster.GetAmount(); shot++)
            {
                // Each wand shot takes its own target: an amount of 3 with five usable candidates
                // leaves two for the next wand. Readiness is tested again on every shot.
                if (booster.GetBoosterType() == BoosterType.Wand) OnBoardWandBoosterActivation(element, wandTargets);
                else OnBoardBoosterActivation(element);
            }
            boosters.RemoveAt(i);
            fired++;
            var position = GetPillowPosition(element.Id);
            // Comes after the shots. AddToMagicWand passes over matched cells, so boosters fired
            // later in this loop don't aim at this one.
            MarkMatched(position);
        }
        return fired;
    }

    /// <summary>Fires a booster around its own cell, or over the whole board.</summary>
    public void OnBoardBoosterActivation(Element booster)
    {
        if (booster is not IOnBoardBooster onBoard || !onBoard.IsReady() || booster.Type == ElementType.None) return;
        var type = onBoard.GetBoosterType();
        var target = type is BoosterType.MagicTornado or BoosterType.Dynamite or BoosterType.Bomb
            ? GetPillowPosition(booster.Id)
            : Center[0];
        // Called before the target is checked, so the booster counts as activated even when its
        // cell isn't found.
        onBoard.BoosterActivated();
        if (target != Position.INVALID) ActivateBooster(type, target, null);
    }

    /// <summary>Lets a wand of the board choose the target that helps most. It won't be chosen again.</summary>
    public void OnBoardWandBoosterActivation(Element booster, List<Element> availableFields)
    {
        if (booster is not IOnBoardBooster onBoard || !onBoard.IsReady() || booster.Type == ElementType.None) return;
        var target = onBoard.GetBoosterType() == BoosterType.Wand ? ChooseWandTarget(availableFields) : Center[0];
        onBoard.BoosterActivated();
        // Unlike the other boosters, a wand hands itself on, so that listeners can tell which
        // element fired. With no candidate left the target is INVALID and nothing is hit.
        if (target != Position.INVALID) ActivateBooster(BoosterType.Wand, target, booster);
    }

    /// <summary>The colours of pieces that collectors on the board wait for. The list is used again.</summary>
    public List<ElementColor> GetCollectorsColors()
    {
        tempCollectorsColors.Clear();
        FindElementsWithBehaviour<ICollector>(true, collectorElements);
        foreach (var element in collectorElements)
        {
            var collector = (ICollector)element;
            var color = collector.GetCollectingColor();
            if (collector.GetCollectingType() == ElementType.Pillow && color != ElementColor.None && !tempCollectorsColors.Contains(color))
                tempCollectorsColors.Add(color);
        }
        return tempCollectorsColors;
    }

    /// <summary>Does a goal still need it?</summary>
    public bool IsElementRequired(Element element)
    {
        // Without requirements the comparison with null is false, so the loop doesn't run and
        // nothing is required.
        for (int i = 0; i < Requirements?.Count; i++)
            if (Requirements[i] is { Amount: >= 1 } goal && goal.Type == element.Type && goal.Color == element.Color) return true;
        return false;
    }

    /// <summary>
    /// The list must hold only IOnBoardBooster elements, or the cast throws. Blanked elements are
    /// sorted out before it.
    /// </summary>
    private static bool IsReadyToFire(Element element) =>
        element.Type != ElementType.None && ((IOnBoardBooster)element).IsReady() && !element.CanBeRemoved();

    private void NotifyMatchedBooster(Position position)
    {
        if (GetPillowAtPosition(position) is { Matchable: { } matchable, Type: not ElementType.None } and IOnBoardBooster)
            matchable.Matched();
    }

    private Position ChooseWandTarget(List<Element> candidates)
    {
        // One list for each WandTarget, indexed by its value: a new member needs another list
        // here, and its place in the enum sets its rank. The lists hold indexes, not elements, so
        // that the choice can be removed directly.
        List<int>[] groups = [[], [], [], [], []];
        var collectorsColors = GetCollectorsColors();
        for (int i = 0; i < candidates.Count; i++)
            if (Classify(candidates[i], collectorsColors) is { } group) groups[(int)group].Add(i);
        foreach (var group in groups)
        {
            if (group.Count == 0) continue;
            // Chance decides only within the best group that isn't empty. With no Special or
            // RequiredPiece and coins at indexes 2 and 5, one of those two is taken, however many
            // other pieces there are.
            int index = group[random.Next(0, group.Count)];
            var position = GetPillowPosition(candidates[index].Id);
            candidates.RemoveAt(index);
            return position;
        }
        return Position.INVALID;
    }

    /// <returns>Null for what the wand passes over.</returns>
    private WandTarget? Classify(Element candidate, List<ElementColor> collectorsColors)
    {
        var position = GetPillowPosition(candidate.Id);
        bool onCollectableFloor = WandData.IsTileCollectable(GetPillowAtPosition(position, BoardLayer.Tiles));
        // A plain piece is judged by its colour only where the floor has nothing to collect. On a
        // collectable floor it falls through to Special, since the hit gains the tile as well.
        if (candidate.Type == ElementType.Pillow && !onCollectableFloor) return ClassifyPiece(candidate, collectorsColors);
        if (candidate.Type is ElementType.Coin or ElementType.Clover or ElementType.SpecialItem) return WandTarget.Coin;
        if (candidate is not DynamicSwitcher { PassThru: not null }) return WandTarget.Special;
        // From here on the candidate is a switcher with a PassThru. When it shows nothing but
        // itself, it is worth a wand only if it can be matched.
        if (GetPillowAtPosition(position) is not { } shown || shown == candidate)
            return candidate.Matchable?.CanBeMatched() == true ? WandTarget.Special : null;
        if (shown.Type != ElementType.Pillow) return null;
        return onCollectableFloor ? WandTarget.Special : ClassifyPiece(shown, collectorsColors);
    }

    /// <summary>
    /// A goal outranks a collector, so a piece wanted by both counts as RequiredPiece.
    /// </summary>
    private WandTarget ClassifyPiece(Element piece, List<ElementColor> collectorsColors) =>
        IsElementRequired(piece) ? WandTarget.RequiredPiece
        : collectorsColors.Contains(piece.Color) ? WandTarget.CollectorsPiece
        : WandTarget.OtherPiece;
}
