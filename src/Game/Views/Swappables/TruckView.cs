namespace Noxa.Switcher.View;

/// <summary>Carries on its side how many cells it still has to drive.</summary>
[ViewOf(ElementType.Truck)]
public sealed class TruckView : WalkerView
{
    private const float SecondsPerCell = 0.41666666f;

    private ElementTriggerCount Count => ((Truck)Walker).TriggerCount;

    public override float GetMovementTimeNeeded(float distance) => SecondsPerCell;

    protected override void Travel()
    {
        base.Travel();
        ShowProgress(Count, after: SecondsPerCell / 2);
    }

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        ShowProgress(Count);
    }
}
