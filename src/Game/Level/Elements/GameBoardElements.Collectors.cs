using System.Numerics;
using Noxa.Switcher;
using Noxa.Switcher.View;

namespace Noxa;

/// <summary>Pieces that fly to a collector on the board, or to a place on it.</summary>
public sealed partial class GameBoardElements
{
    private readonly List<MoveData> pillowsWaitingForCollectors = [];
    private readonly List<MoveData> pillowsForCollectors = [];
    private readonly HashSet<MoveData> pillowForCollectorsToRemove = [];

    /// <summary>The view of whoever took the element in this step.</summary>
    public ElementView? GetCollector(ElementData data, GameBoardStepData stepData) => null;

    /// <summary>Does a collector of this step want more of that kind?</summary>
    public bool HasCollectorRequirement(ElementType type, ElementColor color, GameBoardStepData stepData) => false;

    public void CollectToCollector(ElementData element, GameBoardStepData stepData, float delay) => HandleElementRemoval(element, stepData, delay);

    public void CollectToCollector(ElementData element, SceneObject pillow, ElementView collector, Dictionary<int, Element> replacedElements, float delay)
    {
    }

    public void CollectToBoard(ElementData element, Vector3 center, float delay)
    {
    }

    /// <summary>Lets all queued flights set off.</summary>
    public void CollectElementsToCollectors(bool shouldSort)
    {
    }

    private void StartCollectorFlights()
    {
    }
}
