namespace Noxa.Switcher;

/// <summary>Bakes a cupcake from pieces of one colour, then asks for another colour.</summary>
public sealed class UnicornOven(int pillowsToCollect, ElementColor color)
    : BigElement, ICollector, IGeneratorWithColorChange, IStateGenerator, INotifyAboutGenerationBroke
{
    private bool isReadyToChangeColor;

    public GenerationState Generation { get; } = new(ElementType.UnicornCupcake);

    /// <summary>Pieces that one cupcake takes.</summary>
    public int PillowsToCollect => pillowsToCollect;

    public ElementTriggerCount CollectedCount { get; } = new(pillowsToCollect);

    /// <summary>The colour that it collects now.</summary>
    public ElementColor PillowCollor { get; private set; } = color;

    public CollectorCategory CollectorCategory => CollectorCategory.SimpleCollector;

    public override bool[,] GetShape() => Shapes.Square;

    public override bool CanBeRemoved() => false;

    public ElementType GetCollectingType() => ElementType.Pillow;

    public ElementColor GetCollectingColor() => PillowCollor;

    public void CollectableTriggered(ElementData e) => CollectedCount.Increment(1);

    public void Generated()
    {
        Generation.Completed();
        CollectedCount.ResetCurrent(true);
        isReadyToChangeColor = true;
    }

    /// <summary>The load stays: it tries again in the next step.</summary>
    public void NotifyGenerationBroke() => Generation.Ready = false;

    public void SetColor(ElementColor color)
    {
        PillowCollor = color;
        isReadyToChangeColor = false;
    }

    public ElementColor GetCurrentColor() => PillowCollor;

    public bool CanChangeColor() => isReadyToChangeColor || PillowCollor == ElementColor.None;

    public bool ShouldBeUniqueOnBoard() => true;

    protected override void OnCollectionStep() => Generation.Ready |= CollectedCount.IsCompleted();
}
