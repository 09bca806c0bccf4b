namespace Noxa.Switcher;

/// <summary>Makes products of what it has collected since the last time. What doesn't suffice for one waits for more.</summary>
public interface IConverter : IStateGenerator, ICollector
{
    int Collected { get; set; }

    /// <summary>How much goes into one product.</summary>
    int Ratio { get; }

    CollectorCategory ICollector.CollectorCategory => CollectorCategory.SimpleCollector;

    ElementColor ICollector.GetCollectingColor() => ElementColor.None;

    void ICollector.CollectableTriggered(ElementData e) => Collected++;

    int IGenerator.GetGeneratedAmount() => Collected / Ratio;

    bool IGenerator.IsReadyToGenerate() => Collected >= Ratio;

    void IGenerator.Generated() => Collected %= Ratio;
}

public abstract class Converter(ElementType takes, ElementType product, int ratio = 1) : HitGenerator(new(product)), IConverter
{
    public int Collected { get; set; }

    public int Ratio => ratio;

    public ElementType GetCollectingType() => takes;
}

public abstract class BigConverter(bool[,] shape, ElementType takes, ElementType product, int ratio = 1)
    : BigHitGenerator(shape, new(product)), IConverter
{
    public int Collected { get; set; }

    public int Ratio => ratio;

    public ElementType GetCollectingType() => takes;
}

public sealed class Cauldron() : Converter(ElementType.DragonFruit, ElementType.PinkDragon);

public sealed class IceCreamMachine() : Converter(ElementType.IceCreamMilkDrop, ElementType.IceCream, 3);

public sealed class Moose() : BigConverter(Shapes.Wide, ElementType.MapleLeaf, ElementType.MapleSyrup, 3);

/// <summary>Popcorn that finds no place is lost.</summary>
public sealed class PopcornGenerator()
    : BigConverter(Shapes.Tall, ElementType.PopcornBean, ElementType.Popcorn), INotifyAboutGenerationBroke
{
    public void NotifyGenerationBroke() => Collected = 0;
}

public class WoodenHorseFactory(bool[,] shape, ElementType takes, ElementType product) : BigConverter(shape, takes, product)
{
    public WoodenHorseFactory() : this(Shapes.Wide, ElementType.WoodenTile, ElementType.WoodenHorse)
    {
    }
}

public sealed class Sundew() : WoodenHorseFactory(Shapes.Square, ElementType.DragonFly, ElementType.FairyWings);

/// <summary>Gives the socks back clean, each in its colour.</summary>
public sealed class SockWasher() : Converter(ElementType.SockDirty, ElementType.SockClean), IConverter
{
    private readonly Queue<ElementColor> colorsQueue = new();

    void ICollector.CollectableTriggered(ElementData e)
    {
        Collected++;
        colorsQueue.Enqueue(e.Color);
    }

    /// <summary>A run that was cut short has used up colours of socks that are made later: these take the last one.</summary>
    ElementColor IGenerator.GetGeneratedElementColor()
    {
        if (colorsQueue.TryDequeue(out var color)) Generation.Color = color;
        return Generation.Color;
    }
}
