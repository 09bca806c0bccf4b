/*
 * Makers of pieces that are charged by matches beside them; nearly all of the behaviour sits in
 * the base class and is steered by the constructor arguments: product, amount, hits and limit. The
 * interfaces IResigningGenerator and IRetiringGenerator only mark a class here, as they need no
 * member from it. Where a TriggerCount is exposed, it is a view of the Generation state and holds
 * no count of its own.
 */
namespace Noxa.Switcher;

/// <summary>
/// Progress is counted in ants made, not in hits, because the limit is what ends this hill.
/// </summary>
public sealed class AntHill(int ants) : MatchHitGenerator(new(ElementType.Ant, limit: ants))
{
    public ElementTriggerCount TriggerCount => Generation.Made;
}

public sealed class BeachStand() : MatchHitGenerator(new(ElementType.DivingMask)), IResigningGenerator;

public sealed class BeeNest() : MatchHitGenerator(new(ElementType.Bee));

public sealed class CoffeeSack() : MatchHitGenerator(new(ElementType.CoffeeBean));

/// <summary>Falls apart into two smaller ones, which hide pieces in the end.</summary>
public sealed class DustBunny(ElementType toGenerateType) : MatchHitGenerator(new(toGenerateType, 2, limit: 1));

public sealed class FallingStarGenerator() : MatchHitGenerator(new(ElementType.FallingStar, hits: 3)), IRetiringGenerator
{
    public ElementTriggerCount TriggerCount => Generation.Hits;
}

public sealed class FireworksBox() : MatchHitGenerator(new(ElementType.Firework, 3));

public sealed class Flower() : CombinationHitGenerator(new(ElementType.Butterfly, 3)), IResigningGenerator;

public sealed class GreenLeaves() : MatchHitGenerator(new(ElementType.Ladybug)), IRetiringGenerator;

public sealed class MagicHat() : MatchHitGenerator(new(ElementType.MagicCard));

/// <summary>
/// Three hits free the one parrot, so the hits are the progress to show.
/// </summary>
public sealed class ParrotCage() : CombinationHitGenerator(new(ElementType.Parrot, hits: 3, limit: 1))
{
    public ElementTriggerCount TriggerCount => Generation.Hits;
}

public sealed class Pinata(int candies) : MatchHitGenerator(new(ElementType.PinataCandy, limit: candies))
{
    public ElementTriggerCount TriggerCount => Generation.Made;
}

/// <summary>Takes two photos of pieces, each in the colour of the piece.</summary>
public sealed class Polaroid() : MatchHitGenerator(new(ElementType.ColorPhoto, 2, ElementColor.Randomized, hits: 3))
{
    public ElementTriggerCount TriggerCount => Generation.Hits;
}

public sealed class Toolbox() : MatchHitGenerator(new(ElementType.Hammer, limit: 1));

public sealed class Watermelon() : MatchHitGenerator(new(ElementType.WatermelonHalf, 2, limit: 1));
