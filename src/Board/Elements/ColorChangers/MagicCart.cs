/*
 * Splits the cart's load into three equal parts, one per colour. When a part is full
 * CanChangeColor asks for the next colour, and SetColor starts the next part.
 */
namespace Noxa.Switcher;

/// <summary>Fills with three colours in turn, as much of each.</summary>
public sealed class MagicCart(int totalCollection) : Cart(totalCollection), IColorChange
{
    private const int Colors = 3;

    private int amountOfEach;
    private int colorChangesLeft;

    /// <summary>What it still takes of the current colour.</summary>
    public int ToCollectForColor { get; private set; }

    public override void CalculateMovementSteps(int amount, float stepCount)
    {
        // With an amount of 4 the base plans for 12, while each colour takes 4.
        base.CalculateMovementSteps(amount * Colors, stepCount);
        ToCollectForColor = amountOfEach = amount;
    }

    public override void CollectableTriggered(ElementData e)
    {
        if (e.Type != ElementType.Pillow || e.Color != CollectingColor || ToCollectForColor < 1) return;
        Steps.Collect();
        ToCollectForColor--;
    }

    public void SetColor(ElementColor color)
    {
        CollectingColor = color;
        ToCollectForColor = amountOfEach;
        colorChangesLeft--;
    }

    public ElementColor GetCurrentColor() => CollectingColor;

    /// <summary>
    /// A positive amountOfEach rules out a change before the steps are calculated, when 0 left
    /// would look like a full part.
    /// </summary>
    public bool CanChangeColor() =>
        CollectingColor == ElementColor.None || (ToCollectForColor == 0 && colorChangesLeft > 0 && amountOfEach > 0);

    public bool ShouldBeUniqueOnBoard() => true;

    protected override void OnInit()
    {
        base.OnInit();
        // A colour given at the start uses up one of the three.
        colorChangesLeft = CollectingColor == ElementColor.None ? Colors : Colors - 1;
    }
}
