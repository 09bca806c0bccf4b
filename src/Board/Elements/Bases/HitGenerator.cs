namespace Noxa.Switcher;

/// <summary>A generator of one cell that is readied by hits. What counts as a hit is up to the classes below.</summary>
public abstract class HitGenerator(GenerationState generation) : Element, IStateGenerator
{
    public GenerationState Generation { get; } = generation;

    public override bool CanBeRemoved() => Generation.IsUsedUp;
}

/// <summary>Hit by every matched cell beside it.</summary>
public abstract class MatchHitGenerator(GenerationState generation) : HitGenerator(generation)
{
    public override bool ActivatedByNeighbour() => true;

    protected override void OnNeighbourMatched(List<Element> neighbours) => Generation.Hit();
}

/// <summary>Hit once in a collection step by all matches beside it, each of them counted.</summary>
public abstract class CombinationHitGenerator(GenerationState generation) : HitGenerator(generation)
{
    public override bool ActivatedByNeighbour() => true;

    protected override void OnNeighbouringCombinationsMatched(int combinationsCount, int triggeredNeighbours) =>
        Generation.Hit(triggeredNeighbours);
}

/// <summary>Hit by every gold tile that reaches its cell.</summary>
public abstract class GoldHitGenerator(GenerationState generation) : HitGenerator(generation), INotifyGoldTileActivationEvenIfAlreadyCreated
{
    public override bool ActivatedByGoldTile() => true;

    protected override void OnGoldTileCreated() => Generation.Hit();
}
