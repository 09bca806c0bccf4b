/*
 * Keeps a dictionary of the elements that a board's events have made visible, and holds it against
 * the real board on request. The constructor enters what already stands and subscribes to the
 * board; the handlers then add or remove entries, mostly through Appear, Disappear and
 * DisappearIfGone. Compare is meant for a board at rest and throws at the first difference.
 * Whatever changes the board after construction has to be told by an event, as nothing here reads
 * the board again.
 */
using Noxa.Switcher;

namespace Noxa.Solver.Stress;

/// <summary>
/// Follows a board by its events alone, as the screen does. What it believes to be in sight must stand on the board whenever that rests,
/// and the other way round: else the player would see an element that is gone, or a hole that is none.
/// </summary>
public sealed class SightLedger
{
    /// <summary>
    /// Built by exclusion, so a collection type newly added to the enum counts as gone until it is
    /// excluded here too.
    /// </summary>
    private static readonly GameBoardStepData.CollectionType[] Gone =
        [.. Enum.GetValues<GameBoardStepData.CollectionType>().Where(type => type != GameBoardStepData.CollectionType.ToCollector)];

    /// <summary>
    /// Keyed by id, so an element that appears twice has one entry, the later one.
    /// </summary>
    private readonly Dictionary<int, Element> inSight = [];

    public SightLedger(GameBoard board, IEnumerable<Element> standing)
    {
        foreach (var element in standing) Appear(element);
        board.OnPillowAdded += (element, _, _) => Appear(element);
        board.OnPillowReplaced += (element, _, _) => Appear(element);
        board.OnElementCloned += (_, clone) => Appear(clone);
        board.OnPillowReplacedInCage += (element, before, _, _, _) => Appear(element, before);
        board.OnPillowGeneratedInCage += (element, before, _, _, _) => Appear(element, before);
        board.OnPillowGenerated += (_, _, _, element, landed, _) => Appear(element, landed);
        board.OnBoosterGenerated += (_, _, element, landed) => Appear(element, landed);
        board.OnPillowGeneratedByMove += (_, _, _, element, landed) => Appear(element, landed);
        board.OnNightmareGenerated += (element, _, landed, _, _) => Appear(element, landed);
        board.OnMoveCreated += (data, element) =>
        {
            // Removed before the new element enters; the other way round, a new element with the
            // same id would be lost at once.
            inSight.Remove(data.Id);
            Appear(element);
        };
        board.OnBigElementGenerated += (_, _, _, element, landed, _) =>
        {
            foreach (var covered in landed) Disappear(covered);
            Appear(element);
        };
        board.OnPillowsGenerated += (_, _, elements, landed, _) =>
        {
            for (int i = 0; i < elements.Count; i++) Appear(elements[i], landed[i]);
        };
        board.OnPillowFall += (_, _, _, _, _, destroyed, _, _, _) => Disappear(destroyed);
        board.OnPillowMoved += OnMoved;
        board.OnSpecialMoved += (_, _, _, onto) => DisappearIfGone(onto);
        board.OnElementsCollected += step =>
        {
            // Removes just the entry itself: what a collected cage held stays in sight until an
            // event names it.
            foreach (var type in Gone)
                foreach (var element in step.Get(type)) inSight.Remove(element.Id);
        };
    }

    /// <exception cref="InvalidDataException">The board and what was told of it differ.</exception>
    public void Compare(IReadOnlyCollection<Element> standing)
    {
        foreach (var element in standing)
            if (!inSight.ContainsKey(element.Id)) throw new InvalidDataException($"Nobody has heard of {element.Type}: {element}");
        // The loop above has found every standing id in sight, so with distinct ids equal counts
        // mean equal sets. With 60 standing and 61 in sight, one entry is left over and is looked
        // for below.
        if (inSight.Count == standing.Count) return;
        var ids = standing.Select(element => element.Id).ToHashSet();
        foreach (var element in inSight.Values)
            if (!ids.Contains(element.Id) && !IsUsedUpInside(element))
                throw new InvalidDataException($"{element.GetType().Name} left without a word: {element}");
    }

    /// <summary>Honey melts into its pot.</summary>
    private static bool IsUsedUpInside(Element element) => element is Honey { Type: ElementType.None };

    /// <summary>
    /// Takes out the element replaced first, then enters the new one, so a shared id survives. A
    /// null element still removes the other; one of type None is not entered.
    /// </summary>
    private void Appear(Element? element, Element? instead = null)
    {
        // A cage that lands on a piece takes it in.
        if (element?.Cage is null) Disappear(instead);
        if (element is not null && element.Type != ElementType.None) inSight[element.Id] = element;
    }

    /// <summary>A cage takes its content along.</summary>
    private void Disappear(Element? element)
    {
        if (element is MetalHead) throw new InvalidDataException($"Nothing removes a metal head: {element}");
        // Goes from a cage to its content and on inwards, and stops at null or at the first id
        // that is not in sight. That also ends the loop if an element names itself as its content.
        for (; element is not null && inSight.Remove(element.Id); element = element.Cage?.ElementInCage)
        {
        }
    }

    private void DisappearIfGone(Element? element)
    {
        // The type is read while the event runs: an element that was hit but still has a type
        // stays in sight.
        if (element?.Type == ElementType.None) inSight.Remove(element.Id);
    }

    private void OnMoved(
        Element element,
        Position from,
        Position to,
        Element? intoCage,
        Element? fromCage,
        Element? toDestroy,
        Position? clearTile,
        bool destroySelf,
        bool destroyTargetAfterMove)
    {
        // The mover keeps its entry unless it destroys itself, since the ledger knows ids and no
        // positions.
        Disappear(toDestroy);
        DisappearIfGone(intoCage);
        if (destroySelf) Disappear(element);
    }
}
