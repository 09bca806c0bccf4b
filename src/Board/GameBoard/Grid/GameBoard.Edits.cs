namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    /// <summary>Blanks an element where it stands, unless it has moved on since. An open cover leaves its content behind.</summary>
    public void RemoveElement(Position position, int id, BoardLayer layer)
    {
        if (!StandsAt(id, position, layer)) return;
        var element = GetPillowAtPosition(position, layer);
        bool isCover = element?.Id != id;
        if (isCover) element = GetSwitcherAtPosition(position, layer);
        if (!element.IsPresent() || element.Id != id) return;

        element.RemovedFromBoard();
        Blank(element);
        if (!element.HasAbilities) return;
        if (element is ICollector collector) collectors.Remove(collector);
        if (element is ITargetLock targetLock) targetLocks.Remove(targetLock);
        if (element is ITimedElement timed) timedElements.Remove(timed);
        if (isCover) GetBoardForLayer(layer)[position.x, position.y] = element.Cage?.ElementInCage ?? Element.CreateEmpty();
        else Blank(element.Cage?.ElementInCage);
    }

    /// <summary>Puts an element into a cell, or into the switcher that covers the cell.</summary>
    public void SetElement(Element newElement, Position position)
    {
        ref var cell = ref gameBoard[position.x, position.y];
        if (cell is DynamicSwitcher { Type: not ElementType.None } switcher) switcher.SetCageElement(newElement);
        else cell = newElement;
    }

    /// <summary>Lets an element give its place to its successor, if it wants to.</summary>
    public bool ReplaceElement(Position position, int id, Dictionary<int, Element> replacedElements)
    {
        if (!IsOnBoard(position) || gameBoard[position.x, position.y] is not { HasAbilities: true } element) return false;
        if (!StandsAt(id, position, BoardLayer.Pillows)) return false;
        if (element is DynamicSwitcher { Type: not ElementType.None } switcher) element = switcher.ElementInCage;
        if (!element.IsPresent() || element is not IReplaceable replaceable || !replaceable.ShouldReplace()) return false;

        // A cover may hide its first cell.
        if (element is BigElement big) position = big.GetStartPosition();
        var withParam = replaceable as IReplaceableWithAdditionalParam;
        var replacement = Element.Create(
            replaceable.GetReplacementType(),
            replaceable.GetReplacementColor(),
            withParam is null ? 0 : currentSeed,
            withParam?.GetAdditionalParam() ?? 0);
        replacedElements[element.Id] = replacement;
        replaceable.Replaced(replacement);
        OnPillowReplaced?.Invoke(replacement, position, true);
        if (replacement is BigElement) SpawnBigElement(replacement, position);
        else SetElement(replacement, position);
        if (replacement is ICollector) InitCollector(replacement);
        return true;
    }

    /// <summary>Takes everything that the step collected off the board, except what has a successor in its place.</summary>
    public void RemoveCollectedElements(GameBoardStepData stepData)
    {
        RemoveAll(GameBoardStepData.CollectionType.Matched);
        RemoveAll(GameBoardStepData.CollectionType.Gold);
        RemoveAll(GameBoardStepData.CollectionType.Other);
        foreach (var tile in stepData.Get(GameBoardStepData.CollectionType.Tiles)) RemoveElement(tile.Position, tile.Id, BoardLayer.Tiles);

        void RemoveAll(GameBoardStepData.CollectionType type)
        {
            foreach (var data in stepData.Get(type))
                if (!stepData.ReplacedElements.ContainsKey(data.Id)) RemoveElement(data.Position, data.Id, BoardLayer.Pillows);
        }
    }

    /// <summary>Is an element recorded that has both ids? -1 stands for any, so two different ids are never found.</summary>
    public static bool ListContainsId(int id, int switcherId, List<ElementData> elementsData)
    {
        foreach (var data in elementsData)
            if ((id == -1 || data.Id == id) && (switcherId == -1 || data.Id == switcherId)) return true;
        return false;
    }

    /// <summary>
    /// Does the cell show the element? For a big one any of its cells will do: which comes first changes when a cover opens.
    /// </summary>
    private bool StandsAt(int id, Position position, BoardLayer layer)
    {
        if (!IsOnBoard(position) || GetBoardForLayer(layer)[position.x, position.y] is not { } element) return false;
        if (!element.HasAbilities) return element.Id == id;
        return (GetPillowAtPosition(position, layer) is BigElement big && big.Id == id) || GetPillowPosition(id, layer) == position;
    }
}
