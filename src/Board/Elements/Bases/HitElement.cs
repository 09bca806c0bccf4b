namespace Noxa.Switcher;

/// <summary>Leaves the board after a number of hits. What counts as a hit is up to the classes below.</summary>
public abstract class HitElement(float hits = 1) : Element
{
    public ElementTriggerCount TriggerCount = new(hits);

    public override bool CanBeRemoved() => TriggerCount.IsCompleted();
}

/// <summary>Hit by every matched cell beside it.</summary>
public abstract class MatchHitElement(float hits = 1) : HitElement(hits)
{
    public override bool ActivatedByNeighbour() => true;

    protected override void OnNeighbourMatched(List<Element> neighbours) => TriggerCount.Increment(1);
}

/// <summary>Hit once in a collection step by all matches beside it, each of them counted.</summary>
public abstract class CombinationHitElement(float hits = 1) : HitElement(hits)
{
    public override bool ActivatedByNeighbour() => !CanBeRemoved();

    protected override void OnNeighbouringCombinationsMatched(int combinationsCount, int triggeredNeighbours) =>
        TriggerCount.Increment(triggeredNeighbours);
}

/// <summary>Hit by gold tiles that reach its cell.</summary>
public abstract class GoldHitElement(float hits = 1) : HitElement(hits)
{
    public override bool ActivatedByGoldTile() => true;

    protected override void OnGoldTileCreated() => TriggerCount.Increment(1);
}
