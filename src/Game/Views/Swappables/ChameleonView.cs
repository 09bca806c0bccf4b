/*
 * Shows the walker's colour and its remaining steps, both held back until the view has caught up
 * with the rules. Landing brings the dial and badge up to date, and OnUpdate queues the colour
 * change only after that.
 */
namespace Noxa.Switcher.View;

/// <summary>Takes another colour after each step. The berries on its branch ripen one by one as its steps run out.</summary>
[ViewOf(ElementType.Chameleon)]
public sealed class ChameleonView : WalkerView
{
    private const float Berries = 9;

    private ProgressAnimationController dial = null!;
    private ElementColor currentColor;
    private float shownSteps;

    private ElementTriggerCount Count => ((Chameleon)Walker).TriggerCount;

    public override void Furnish(ElementKey key)
    {
        base.Furnish(key);
        dial = ProgressAnimationController.PutOn(Body!);
    }

    protected override void Land()
    {
        base.Land();
        UpdateCounter();
    }

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        Steps["change"] = new() { Share = 0.5f, Gate = UpdateColor };
        currentColor = element.Color;
        UpdateColor();
        UpdateCounter();
    }

    protected override void OnUpdate(bool isOnBoard)
    {
        // The counts agree only once the last step has landed, so the new colour waits for the
        // landing. A chameleon that can be removed keeps its old one.
        if (Walker.Color != currentColor && shownSteps == Count.Current && !Walker.CanBeRemoved())
        {
            currentColor = Walker.Color;
            Enqueue("change");
        }
        base.OnUpdate(isOnBoard);
    }

    private void UpdateColor() => Body!.Colour = ElementLook.NameOf(currentColor);

    private void UpdateCounter()
    {
        shownSteps = Count.Current;
        // With 3 steps left the dial stands at (9 - 3) / 9, about 0.67.
        dial.Set((Berries - Count.Left()) / Berries);
        Badge.Write((int)Count.Left());
    }
}
