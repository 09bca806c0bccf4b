/*
 * Defines hoppers that differ in what drives them and where they land. Each passes its landing
 * type and hit count to Hopper and turns its own trigger, a neighbouring match or a gold tile,
 * into Hit().
 */
namespace Noxa.Switcher;

/// <summary>Climbs from building to building.</summary>
public sealed class Gorilla() : Hopper(ElementType.Building, 1)
{
    public int TriggerCount { get; private set; }

    public override bool ActivatedByNeighbour() => true;

    protected override void OnNeighbourMatched(List<Element> neighbours)
    {
        // A match that comes while a jump is pending is dropped, so TriggerCount holds accepted
        // matches and one jump cannot be charged twice.
        if (WantsToMove) return;
        TriggerCount++;
        Hit();
    }
}

/// <summary>Feels gold until it takes off.</summary>
public abstract class Spacecraft(ElementType landingPlace, int hits)
    : Hopper(landingPlace, hits), INotifyGoldTileActivationEvenIfAlreadyCreated
{
    /// <summary>
    /// Stops asking for gold as soon as its hits are complete, even if it cannot be removed yet.
    /// </summary>
    public override bool ActivatedByGoldTile() => !ActivationCount.IsCompleted() && !CanBeRemoved();

    protected override void OnGoldTileCreated() => Hit();
}

/// <summary>Abducts the cows of its colour.</summary>
public sealed class Ufo(int hits) : Spacecraft(ElementType.Cow, hits)
{
    public int NeededTriggerCount => (int)ActivationCount.Needed;

    public ElementTriggerCount CurrentTriggerCount => ActivationCount;

    public override ElementColor GetElementColor() => Color;
}

public sealed class FlyingBus(int hits) : Spacecraft(ElementType.Planet, hits)
{
    public ElementTriggerCount TriggerCount => ActivationCount;
}
