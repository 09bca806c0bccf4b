/*
 * Drives two things that change by turns: groups of switchers and the contents of dynamic cages.
 * UpdateSwitchers takes ids from the queue switchersIds until one of them uses up the turn, and
 * puts that id back at the end if it is to come round again. UpdateDynamicCages asks each cage
 * whether it wants new content and picks a random colour that differs from its neighbours where it
 * can.
 */
namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    private static readonly Position[] NeighboursOfDynamicCages = [new(0, 1), new(0, -1), new(-1, 0), new(1, 0)];

    /// <summary>
    /// HasGroup and SwitchOnly rely on UpdateSwitchers having filled this list first.
    /// </summary>
    private readonly List<Element> switchers = [];
    private readonly List<Element> dynamicCages = [];
    private readonly List<ElementColor> AvailableColorsForDynamicCages = [];
    private bool switcherInitialized;

    /// <summary>Switches the next group on and all others off.</summary>
    public void UpdateSwitchers()
    {
        FindElementsWithBehaviour<DynamicSwitcher>(false, switchers);
        while (switchersIds.TryDequeue(out int next))
        {
            if (HasGroup(next))
            {
                SwitchOnly(next);
                switchersIds.Enqueue(next);
            }
            else if (hadFirstId)
            {
                continue;
            }
            else
            {
                // Without a first group its turn is a pause for all of them.
                if (next == 1)
                {
                    // Take the queue 1, 2 with only group 2 on the board and hadFirstId false. The
                    // first call is a pause and puts 1 back, the second switches 2 on. The third
                    // drops 1, as just one other id is left, and goes on to 2, which is on and so
                    // goes off. From then on group 2 blinks by itself.
                    if (switchersIds.Count <= 1 && switcherInitialized) continue;
                    switchersIds.Enqueue(next);
                    switcherInitialized = true;
                }
                SwitchOnly(null);
            }
            if (state != BoardState.FirstMove) state = BoardState.Moving;
            return;
        }
    }

    /// <summary>Changes the content of the cages that have moved.</summary>
    public bool UpdateDynamicCages()
    {
        FindElementsWithBehaviour<IDynamicCage>(true, dynamicCages);
        bool isAnyReplaced = false;
        foreach (var element in dynamicCages)
            if (element.Cage is { } cage) isAnyReplaced |= ReplaceElementInCage(cage);
        return isAnyReplaced;
    }

    public bool ReplaceElementInCage(CageElement c)
    {
        if (c is not IDynamicCage dynamicCage || !dynamicCage.ShouldReplaceElementInCage()) return false;
        var position = GetPillowPosition(c.Id);
        var colors = GetAvailableColorsForDynamicCages();
        foreach (var step in NeighboursOfDynamicCages)
            if (GetPillowAtPosition(position + step) is IDynamicCage and IMatchable neighbour && ((Element)neighbour).IsPresent())
                colors.Remove(neighbour.GetElementColor());
        // With three colours and neighbours showing all three, nothing is left, so every colour is
        // allowed again.
        if (colors.Count == 0) colors = GetAvailableColorsForDynamicCages();

        var content = Element.Create(dynamicCage.GetElementInCageReplacementType(), dynamicCage.GetElementInCageReplacementColor());
        if (content.Color == ElementColor.Randomized) content.Color = colors[random.Next(0, colors.Count)];
        // Read before SetCageElement replaces it; the event needs both old and new content.
        var previous = c.ElementInCage;
        c.SetCageElement(content);
        dynamicCage.ElementInCageReplaced(content);
        OnPillowReplacedInCage?.Invoke(content, previous, c, position, true);
        return true;
    }

    /// <summary>All colours of the level, in a list that the next call fills anew.</summary>
    public List<ElementColor> GetAvailableColorsForDynamicCages()
    {
        AvailableColorsForDynamicCages.Clear();
        for (int i = 1; i <= maxColors; i++) AvailableColorsForDynamicCages.Add(ColorMapping[i]);
        return AvailableColorsForDynamicCages;
    }

    private bool HasGroup(int id)
    {
        foreach (var switcher in switchers)
            if (((DynamicSwitcher)switcher).SwitcherId == id) return true;
        return false;
    }

    /// <summary>A group that is on already goes off: one that follows itself blinks.</summary>
    private void SwitchOnly(int? group)
    {
        foreach (var element in switchers)
        {
            var switcher = (DynamicSwitcher)element;
            // A null group equals no id, so everything goes off.
            switcher.SetActive(switcher.SwitcherId == group && !switcher.IsActive);
        }
    }
}
