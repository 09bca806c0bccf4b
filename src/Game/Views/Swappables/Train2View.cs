namespace Noxa.Switcher.View;

/// <summary>Matches beside it fill the bar on its front.</summary>
[ViewOf(ElementType.Train2)]
public sealed class Train2View : ChargingWalkerView
{
    protected override ElementTriggerCount Hits => ((Train2)Walker).TriggerCount;
}
