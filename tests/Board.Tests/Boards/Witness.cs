/*
 * Stand-alone test elements that record the calls a board makes to them. Witness listens either to
 * matches beside it or to gold, as FeelsGold says, and counts hits until it may be removed;
 * BigWitness only records and never leaves. Put brings such an element onto a board, after which a
 * test reads Heard in the order of the calls.
 */
namespace Noxa.Switcher.Tests;

/// <summary>A blocker that answers as told and remembers what it heard.</summary>
internal class Witness : Element
{
    public List<string> Heard { get; } = [];

    /// <summary>
    /// By default this is out of reach, so the witness stays; 0 would let it go before any hit.
    /// </summary>
    public int HitsToLeave { get; init; } = int.MaxValue;

    public int Hits { get; private set; }

    public bool FeelsGold { get; init; }

    public override bool IsBlockingPosition() => true;

    public override bool ActivatedByNeighbour() => !FeelsGold;

    public override bool ActivatedByGoldTile() => FeelsGold;

    public override bool CanBeRemoved() => Hits >= HitsToLeave;

    /// <summary>
    /// Only noted, not counted: a hit comes from a match or gold alone.
    /// </summary>
    protected override void OnNeighbouringCombinationsMatched(int combinationsCount, int triggeredNeighbours) =>
        Heard.Add($"combinations {combinationsCount}, neighbours {triggeredNeighbours}");

    protected override void OnNeighbourMatched(List<Element> neighbours) => Hit("match");

    protected override void OnGoldTileCreated() => Hit("gold");

    private void Hit(string what)
    {
        Hits++;
        Heard.Add(what);
    }
}

/// <summary>The same, two by two cells wide.</summary>
internal sealed class BigWitness : BigElement
{
    public List<string> Heard { get; } = [];

    public override bool[,] GetShape() => Shapes.Square;

    public override bool IsBlockingPosition() => true;

    public override bool ActivatedByNeighbour() => true;

    public override bool CanBeRemoved() => false;

    protected override void OnNeighbouringCombinationsMatched(int combinationsCount, int triggeredNeighbours) =>
        Heard.Add($"combinations {combinationsCount}, neighbours {triggeredNeighbours}");

    protected override void OnNeighbourMatched(List<Element> neighbours) => Heard.Add("match");
}

internal static class WitnessExtensions
{
    /// <summary>Puts an element that no level knows onto the board.</summary>
    public static T Put<T>(this GameBoard board, T element, int x, int y, ElementType type = ElementType.Moon) where T : Element
    {
        // Type and id are set by hand before spawning, because these elements do not come from
        // Element.Create.
        element.Type = type;
        element.Id = ElementIds.Take();
        if (element is BigElement) board.SpawnBigElement(element, new(x, y));
        else board.SpawnElement(element, new(x, y));
        return element;
    }
}
