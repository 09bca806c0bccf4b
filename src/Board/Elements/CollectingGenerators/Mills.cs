namespace Noxa.Switcher;

/// <summary>Grinds three of a kind into one product, which covers it. Whatever comes on top of the three is lost.</summary>
public abstract class Grinder(ElementType takes, ElementType product)
    : BigHitGenerator(Shapes.Tall, new(product, hits: 3)), ICollector, IOwnCellGenerator
{
    public ElementTriggerCount TriggerCount => Generation.Hits;

    public CollectorCategory CollectorCategory => CollectorCategory.SimpleCollector;

    public ElementType GetCollectingType() => takes;

    public ElementColor GetCollectingColor() => ElementColor.None;

    public void CollectableTriggered(ElementData e) => Generation.Hit();
}

public sealed class CoffeeMill() : Grinder(ElementType.CoffeeBean, ElementType.CoffeeCup), INoMovementFixedPositionGenerator;

public sealed class Mill() : Grinder(ElementType.GrainTile, ElementType.FlourSack);
