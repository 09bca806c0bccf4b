/*
 * Lets elements react to changes around them: turn into another kind, aim anew, or learn which
 * cell they stand in. The loops only find the elements and ask or tell them; what follows is up to
 * each element. Positions need a first call with onInit, which sets the starting cells and fills
 * notifyAboutCurrentPositionElements; later calls report only a cell that differs from the
 * listener's last one.
 */
namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    private readonly List<Element> typeChangers = [];

    /// <summary>Lets every element that wants to become another kind do so.</summary>
    public void UpdateTypeChangerElements(bool alsoInCages)
    {
        if (alsoInCages)
        {
            FindElementsWithBehaviour<ITypeChanger>(true, typeChangers);
            foreach (var element in typeChangers) ChangeTypeIfDue(element);
            return;
        }
        for (int x = 0; x < boardWidth; x++)
            for (int y = 0; y < boardHeight; y++) ChangeTypeIfDue(FindActor(x, y));
    }

    /// <summary>Shows every aiming element its present target.</summary>
    public void UpdateTargetLocks()
    {
        foreach (var targetLock in targetLocks) UpdateTargetLock(targetLock);
    }

    public void UpdateTargetLock(ITargetLock targetLock)
    {
        var all = LookFor(targetLock.GetTargetElementType());
        var target = GetFirstElementOfType(targetLock.GetTargetElementType(), targetLock.GetTargetElementColor(), false);
        targetLock.TargetCountNotification(all.Count);
        // Must be worked out before the new target replaces the old one. True without an old
        // target, or when the new one stands earlier in the list: old at 2 and new at 0 gives
        // true, the same target again gives false.
        bool overrideLock = targetLock.TargetLock is not { } old || all.IndexOf(target!) < all.IndexOf(old);
        targetLock.TargetLock = target;
        // The lock has already been set to null by now; only the event is left out.
        if (target is null || OnElementTargetLock is null) return;
        var element = (Element)targetLock;
        var position = GetPillowPosition(element.Id);
        OnElementTargetLock(element, target, position, position, all.Count, overrideLock);
    }

    /// <summary>Tells the elements that want to know where they stand; at the start it also finds them.</summary>
    public void NotifyElementsAboutCurrentPosition(bool alsoInCages, bool onInit)
    {
        if (onInit) notifyAboutCurrentPositionElements.Clear();
        for (int y = 0; y < boardHeight; y++)
        {
            for (int x = 0; x < boardWidth; x++)
            {
                var position = new Position(x, y);
                var element = gameBoard[x, y];
                if (!element.IsPresent() || !element.HasAbilities) continue;
                // Spans several cells, so only the start cell counts; otherwise it would be told
                // of each cell in turn.
                if (element is BigElement && !BigElement.IsAtStartPosition(element, position)) continue;
                TellPosition(element, position, onInit);
                if (!alsoInCages) continue;
                // Goes inwards through nested cages, and every content gets the outer cell. The
                // test against the cage itself ends the walk where a cage holds itself.
                for (var cage = element.Cage; cage.IsPresent() && cage.ElementInCage is { } content && content != cage; cage = content.Cage)
                    TellPosition(content, position, onInit);
            }
        }
    }

    private static void ChangeTypeIfDue(Element? element)
    {
        if (element is { HasAbilities: true } and ITypeChanger changer && element.Type != ElementType.None && changer.ShouldChangeType())
            changer.ChangeType();
    }

    private void TellPosition(Element element, Position position, bool onInit)
    {
        if (element is not INotifyAboutPositionChanged listener) return;
        if (onInit)
        {
            listener.SetInitialPosition(position);
            notifyAboutCurrentPositionElements.Add(listener);
        }
        else if (listener.GetLastPosition() != position)
        {
            listener.NotifyAboutPositionChanged(position);
        }
    }
}
