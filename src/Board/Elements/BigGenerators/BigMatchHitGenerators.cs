/*
 * Sets up tall generators hit by matches; OrangeTree is limited to its number of oranges and
 * ignores matches while it is ready.
 */
namespace Noxa.Switcher;

public sealed class CactusMonster() : BigMatchHitGenerator(Shapes.Tall, new(ElementType.Maracas));

public sealed class CandyBarMachine() : BigMatchHitGenerator(Shapes.Tall, new(ElementType.CandyBar));

public sealed class OrangeTree(int oranges) : BigMatchHitGenerator(Shapes.Tall, new(ElementType.Orange, limit: oranges))
{
    public ElementTriggerCount TriggerCount => Generation.Made;

    public override bool ActivatedByNeighbour() => !Generation.Ready;
}
