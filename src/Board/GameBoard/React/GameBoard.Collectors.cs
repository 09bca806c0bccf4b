/*
 * Registers collectors, gives the selecting ones their elements and defines the order of service.
 * InitCollector fills the collectors list, which AddToSelectingCollector reads so that no element
 * is chosen twice; a choice made by an unregistered collector goes unnoticed there.
 * RequestCollector notes collectors to be preferred, and SortCollectors receives such a list as an
 * argument and hands it to CompareCollectors.
 */
namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    private const int MaxRandomPriority = 99;

    /// <summary>Lets a collector take part when collected elements are handed out.</summary>
    public void InitCollector(Element element)
    {
        if (element is not ICollector collector) return;
        // Only big elements are checked for being listed already; any other collector passed twice
        // is added twice.
        if (element is not BigElement || !collectors.Contains(collector))
        {
            collectors.Add(collector);
            StepData.AddCollector(element.Id);
        }
        // Draws 1 to 99, anew on each call. Two collectors may draw the same number.
        if (collector is IPrioritetizedCollector prioritized && prioritized.ShouldSetPriorityByRandom())
            prioritized.SetSearchPriority(random.Next(1, MaxRandomPriority + 1));
    }

    /// <summary>Gives a collector that takes only chosen elements the first one that is free.</summary>
    public void InitSelectingCollector(Element element)
    {
        if (element is not ISelectingCollector selecting || selecting.ElementAlreadySelected()) return;
        for (int y = 0; y < boardHeight; y++)
        {
            for (int x = 0; x < boardWidth; x++)
            {
                var candidate = gameBoard[x, y];
                // Looks one cage deep, no further.
                if (!IsWanted(candidate)) candidate = candidate?.Cage?.ElementInCage;
                // A refused candidate does not end the search; it goes on with the next cell.
                if (IsWanted(candidate) && AddToSelectingCollector(candidate!, selecting)) return;
            }
        }

        bool IsWanted(Element? e) => e?.Type == selecting.GetCollectingType() && TakesColor(selecting, e.Color);
    }

    /// <summary>Chooses an element, or the whole chain behind it, unless it is taken already.</summary>
    public bool AddToSelectingCollector(Element e, ISelectingCollector selectingCollector)
    {
        if (selectingCollector.IsSelected(e.Id)) return false;
        foreach (var collector in collectors)
            if (collector is ISelectingCollector other && other.IsSelected(e.Id)) return false;
        if (e is ChainElement part)
        {
            // Chains are taken by their head only, so one chain cannot be chosen through several
            // of its parts.
            if (!part.IsHead()) return false;
            foreach (var linked in part.ChainRoot?.Chain ?? [part]) selectingCollector.AddElement(linked.Id);
        }
        else
        {
            selectingCollector.AddElement(e.Id);
        }
        // Called once per choice, after all ids of a chain are in.
        selectingCollector.ElementSelected();
        return true;
    }

    /// <summary>Serves a collector before others of its kind until it has received something.</summary>
    public void RequestCollector(ICollector? collector)
    {
        if (collector is not null) requestedCollectors.Add(collector);
    }

    /// <summary>Puts the collectors into the order in which they are served.</summary>
    public static void SortCollectors(List<ICollector> collectorsToSort, List<ICollector>? requestedCollectors) =>
        collectorsToSort.InsertionSort(requestedCollectors, CompareCollectors);

    /// <summary>
    /// A negative result puts first ahead. Category decides, then type, then requests, then
    /// priority or id, so a request only matters among collectors of equal category and type. Each
    /// collector must also be an Element, or the casts throw.
    /// </summary>
    private static int CompareCollectors(List<ICollector>? requested, ICollector first, ICollector second)
    {
        int order = (int)first.CollectorCategory - (int)second.CollectorCategory;
        if (order != 0) return order;

        var firstElement = (Element)first;
        var secondElement = (Element)second;
        var firstSearched = first as ICollectorWithSearchOrder;
        var secondSearched = second as ICollectorWithSearchOrder;
        bool bothSearched = firstSearched is not null && secondSearched is not null;
        order = bothSearched
            ? (int)firstSearched!.GetCollectorTypeToCompare() - (int)secondSearched!.GetCollectorTypeToCompare()
            : (int)firstElement.Type - (int)secondElement.Type;
        if (order != 0) return order;

        if (requested?.Count > 0)
        {
            // The operands are swapped because false sorts before true: if only first is
            // requested, the result is negative and it leads.
            order = requested.Contains(second).CompareTo(requested.Contains(first));
            if (order != 0) return order;
        }
        // Reversed flips the last step only: ids 3 and 7 then come as 7, 3.
        int sign = bothSearched && firstSearched!.GetSearchOrder() == ElementSearchOrder.Reversed ? -1 : 1;
        // Equal priorities give 0 and do not fall back to the id.
        return bothSearched && first is IPrioritetizedCollector firstRanked && second is IPrioritetizedCollector secondRanked
            ? sign * firstRanked.GetSearchPriority().CompareTo(secondRanked.GetSearchPriority())
            : sign * firstElement.Id.CompareTo(secondElement.Id);
    }
}
