namespace Noxa.Switcher;

/// <summary>Throws glitter over the floor after every second hit.</summary>
public sealed class DiscoMonster(int amountToGenerate) : BigElement, ITileGenerator, IStateGenerator, INotifyAboutGenerationBroke
{
    public GenerationState Generation { get; } = new(ElementType.GlitterTile, amountToGenerate);

    /// <summary>The music plays, but it doesn't dance yet.</summary>
    public bool IsActivated { get; private set; }

    public override bool[,] GetShape() => Shapes.Square;

    public override bool CanBeRemoved() => false;

    public override bool ActivatedByNeighbour() => !Generation.Ready;

    public void NotifyGenerationBroke() => Generation.Ready = false;

    protected override void OnNeighbourMatched(List<Element> neighbours)
    {
        Generation.Ready = IsActivated;
        IsActivated = !IsActivated;
    }
}
