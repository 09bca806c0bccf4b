using static Noxa.Switcher.GameBoardStepData;

namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    private readonly List<CageElement> lookupCages = [];

    /// <summary>Decides what becomes of the content of a cage that leaves: it returns to the board or is collected with the cage.</summary>
    public void HandleElementInCage(CageElement c, Position pos, BoardLayer layer, GameBoardStepData stepData)
    {
        if (c.ElementInCage is not { } content)
        {
            SetElement(Element.CreateEmpty(), pos);
            return;
        }
        if (c.ShouldUncage())
        {
            c.UnCageElement();
            if (content is ICageJumping freed)
            {
                freed.AddedToCage(null);
                if (content.CanBeRemoved())
                {
                    stepData.Add(new(content, pos), CollectionType.Other);
                    SetElement(Element.CreateEmpty(), pos);
                    return;
                }
            }
            stepData.ToUncage.Add(new(content, pos));
            return;
        }
        if (c.Matchable is not null && content.Type == ElementType.Pillow)
        {
            stepData.Add(new(content, pos), CollectionType.Matched);
            return;
        }
        if (content is ICageJumping jumper && jumper.GetCurrentCageId() != c.Id) jumper.AddedToCage(c);
        stepData.Add(new(content, pos), CollectionType.Other);
    }

    /// <summary>Puts released contents back where their cages stood.</summary>
    public void ApplyUncagedElements(List<CagedElementData> toUncage)
    {
        foreach (var (element, position) in toUncage)
        {
            if (GetPillowAtPosition(position) is { HasAbilities: true } shown and ITimedElement)
                RemoveElement(position, shown.Id, BoardLayer.Pillows);
            if (gameBoard[position.x, position.y] is DynamicSwitcher switcher && StepData.Contains(switcher.Id))
                SpawnElement(element, position);
            else SetElement(element, position);
            // Its cover may have fallen with it.
            if (element is DrivingCollector { Collected: 0 }) InitCartCollector(element, position, onTracks: element is IElementOnTrack);
            if (element is not ITimedElement timed) continue;
            timed.CountDownActivated();
            timedElements.Add(timed);
        }
    }

    /// <summary>The cage into which a jumper goes next; null when there is none but perhaps its own.</summary>
    /// <param name="hasAnyCageOfTypeOnBoard">False once the jumper has no home left.</param>
    public CageElement? FindCageAvailableForJump(
        ICageJumping jumper,
        CageElement? currentCage,
        CageLookupMethod method,
        out bool hasAnyCageOfTypeOnBoard)
    {
        var type = jumper.GetNextCageType();
        lookupCages.Clear();
        foreach (var element in LookFor(type, alsoInCages: false))
        {
            if (element is CageElement cage && !cage.CanBeRemoved() && !IsHomeOfOther(cage, jumper)
                && GetPillowPosition(cage.Id) != Position.INVALID
                && (cage != currentCage || jumper.AllowMultipleJumpOnOneCage()))
                lookupCages.Add(cage);
        }
        hasAnyCageOfTypeOnBoard = true;
        if (lookupCages.Count > 0)
        {
            return method switch
            {
                CageLookupMethod.Random => lookupCages[random.Next(lookupCages.Count)],
                CageLookupMethod.NextFree => lookupCages[(lookupCages.IndexOf(currentCage!) + 1) % lookupCages.Count],
                _ => lookupCages[0],
            };
        }
        if (currentCage is ICageAcceptingJumpers home && home.IsAcceptingJumpers()) return currentCage;

        hasAnyCageOfTypeOnBoard = false;
        foreach (var cage in LookFor(type))
        {
            if (cage.CanBeRemoved() || IsHomeOfOther(cage, jumper)
                || (cage is ICageAcceptingJumpers accepting && !accepting.IsAcceptingJumpers()))
                continue;
            hasAnyCageOfTypeOnBoard = true;
            break;
        }
        return null;
    }

    /// <summary>Moves a jumper into its next cage, or tells it that it is homeless.</summary>
    /// <returns>Always false: a jump alone sets nothing in motion.</returns>
    public bool JumpToAntoherCage(
        ICageJumping jumper,
        CageElement? currentCage,
        CageElement? cageToJump,
        Position pos,
        bool isAnyCageOnBoard,
        GameBoardStepData stepData)
    {
        var element = (Element)jumper;
        if (cageToJump is not null)
        {
            cageToJump.SetCageElement(element);
            OnPillowMoved?.Invoke(element, pos, GetPillowPosition(cageToJump.Id), cageToJump, currentCage, null, null, false, false);
        }
        jumper.AddedToCage(cageToJump);
        if (currentCage is null && cageToJump is not null) SetElement(Element.CreateEmpty(), pos);

        // Random jumpers draw a second time here.
        FindCageAvailableForJump(jumper, currentCage, jumper.GetCageLookupMethod(), out bool hasHome);
        if (!hasHome) jumper.NoMoreCagesToJump();
        if (element.CanBeRemoved())
        {
            stepData.Add(new(element, pos), CollectionType.Other);
        }
        else if (cageToJump is null && currentCage is not null)
        {
            currentCage.SetCageElement(element);
            jumper.AddedToCage(currentCage);
        }
        return false;
    }

    /// <summary>A second jumper would push the first one off the board.</summary>
    private static bool IsHomeOfOther(Element cage, ICageJumping jumper) =>
        cage.Cage?.ElementInCage is ICageJumping owner && owner != jumper;
}
