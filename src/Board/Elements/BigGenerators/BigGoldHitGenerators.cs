/*
 * Sets up big generators hit by gold. They differ mainly in the GenerationState they hand to their
 * base: product, amount, hits and limit. The classes with a TriggerCount only expose the Hits of
 * that shared state, and CandyMachine also picks the colour of its product.
 */
namespace Noxa.Switcher;

public sealed class Jukebox(int hits) : BigGoldHitGenerator(Shapes.Square, new(ElementType.Vinyl, 2, hits: hits))
{
    public ElementTriggerCount TriggerCount => Generation.Hits;
}

public sealed class Pump() : BigGoldHitGenerator(Shapes.Tall, new(ElementType.Balloon, hits: 3))
{
    public ElementTriggerCount TriggerCount => Generation.Hits;
}

/// <summary>Stains pieces, which keep their colours, and sinks.</summary>
public sealed class Squid(int generateAmount)
    : BigGoldHitGenerator(Shapes.Tall, new(ElementType.InkedPillow, generateAmount, ElementColor.Randomized, limit: 1)),
    IGenerateBeforeMovement
{
    /// <summary>
    /// While it is ready to generate, it takes no further gold.
    /// </summary>
    public override bool ActivatedByGoldTile() => !Generation.Ready;
}

/// <summary>Grows four mushrooms, one after every second gold tile.</summary>
public sealed class Toad() : BigGoldHitGenerator(Shapes.Square, new(ElementType.MushroomPileus, hits: 2, limit: 4)), IResigningGenerator
{
    public override bool ActivatedByGoldTile() => !Generation.Ready;
}

public sealed class Totem() : BigGoldHitGenerator(Shapes.Tall, new(ElementType.Mask)), IResigningGenerator;

/// <summary>Gives candies in its own order of colours.</summary>
public sealed class CandyMachine(int seed, int activationsCount)
    : BigGoldHitGenerator(Shapes.Tall, new(ElementType.HamsterCandy, hits: activationsCount)), IStateGenerator
{
    private readonly Random colors = new(seed);

    public ElementTriggerCount TriggerCount => Generation.Hits;

    public ElementColor CurrentlyGeneratedColor { get; private set; }

    /// <summary>
    /// Next(1, 6) leaves out 6, so the colours are 1 to 5. Each call draws anew and moves the
    /// sequence on; to see the last draw, read CurrentlyGeneratedColor.
    /// </summary>
    ElementColor IGenerator.GetGeneratedElementColor() => CurrentlyGeneratedColor = (ElementColor)colors.Next(1, 6);
}
