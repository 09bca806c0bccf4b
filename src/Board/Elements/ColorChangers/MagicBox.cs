namespace Noxa.Switcher;

/// <summary>
/// Turns many pieces at once into one colour, a number of times. One without a colour of its own chooses a new one for each time.
/// </summary>
public sealed class MagicBox(int uses) : PuppetGenerator(new(ElementType.Pillow, 8, limit: uses)), IColorChange
{
    private bool isColorChangingElement;
    private bool shouldChangeColor = true;
    private bool alreadyGenerated;

    public ElementTriggerCount TriggerCount => Generation.Made;

    public void SetColor(ElementColor color)
    {
        Generation.Color = color;
        shouldChangeColor = false;
    }

    public ElementColor GetCurrentColor() => GeneratingColor;

    public bool CanChangeColor() => isColorChangingElement && shouldChangeColor && !CanBeRemoved();

    public bool ShouldBeUniqueOnBoard() => false;

    protected override void OnInit()
    {
        isColorChangingElement = Color == ElementColor.None;
        base.OnInit();
    }

    /// <summary>A changing one works once in a move.</summary>
    protected override void OnNeighbourMatched(List<Element> neighbours)
    {
        if (!isColorChangingElement || !alreadyGenerated) base.OnNeighbourMatched(neighbours);
    }

    protected override void OnPlayerMoved() => alreadyGenerated = false;

    protected override void OnBoosterUsed(BoosterType type) => alreadyGenerated = false;

    protected override void OnGenerated() => (shouldChangeColor, alreadyGenerated) = (true, true);
}
