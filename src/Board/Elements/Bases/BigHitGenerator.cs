namespace Noxa.Switcher;

/// <summary>A generator of several cells that is readied by hits. What counts as a hit is up to the classes below.</summary>
public abstract class BigHitGenerator(bool[,] shape, GenerationState generation) : BigElement, IStateGenerator
{
    public GenerationState Generation { get; } = generation;

    public override bool[,] GetShape() => shape;

    public override bool CanBeRemoved() => Generation.IsUsedUp;
}

/// <summary>Hit once in a step in which something matched beside it.</summary>
public abstract class BigMatchHitGenerator(bool[,] shape, GenerationState generation) : BigHitGenerator(shape, generation)
{
    public override bool ActivatedByNeighbour() => true;

    protected override void OnNeighbourMatched(List<Element> neighbours) => Generation.Hit();
}

/// <summary>Hit by every gold tile that reaches one of its cells.</summary>
public abstract class BigGoldHitGenerator(bool[,] shape, GenerationState generation)
    : BigHitGenerator(shape, generation), INotifyGoldTileActivationEvenIfAlreadyCreated
{
    public override bool ActivatedByGoldTile() => true;

    protected override void OnGoldTileCreated() => Generation.Hit();
}
