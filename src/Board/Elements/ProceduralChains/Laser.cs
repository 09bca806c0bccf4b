/*
 * Describes one end of a beam to the code that lays procedural chains. It supplies new beam
 * elements, names another laser facing the opposite way as the end, and remembers the ids of what
 * was laid. A trigger from another element makes it removable.
 */
namespace Noxa.Switcher;

/// <summary>Shines at a laser that faces it. Its switch turns off both, and the beam between them.</summary>
public sealed class Laser(Direction direction) : Element, IProceduralChain
{
    /// <summary>
    /// Holds ids rather than elements. Adding the same one twice does not lengthen the chain.
    /// </summary>
    private readonly HashSet<int> beam = [];
    private bool canBeRemoved;

    public Direction LaserDirection => direction;

    public override bool CanBeRemoved() => canBeRemoved;

    public Direction GetDirection() => direction;

    /// <summary>
    /// Ignored, because the direction given at construction stays for good.
    /// </summary>
    public void SetDirection(Direction dir)
    {
    }

    public Element GetChainElement() => Create(ElementType.LaserBeam, ElementColor.None);

    public ElementType GetEndElementType() => ElementType.Laser;

    public void AddChainElement(Element e) => beam.Add(e.Id);

    public bool ExpectReverseDirection() => true;

    public int GetChainLength() => beam.Count;

    public bool IsPartOfTheChain(Element chainChild) => beam.Contains(chainChild.Id);

    public bool GetBeRedirected() => direction is Direction.LeftRight or Direction.UpDown;

    public bool EndsOnEdge() => false;

    protected override void OnTriggeredByOther(ITriggerOther trigger) => canBeRemoved = true;
}
