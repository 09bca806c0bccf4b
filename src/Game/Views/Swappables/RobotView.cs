namespace Noxa.Switcher.View;

/// <summary>Gold charges the cells on its chest; a barred step costs the charge all the same.</summary>
[ViewOf(ElementType.Robot)]
public sealed class RobotView : ChargingWalkerView
{
    protected override ElementTriggerCount Hits => ((Robot)Walker).TriggerCounter;

    protected override void ShowBlocked()
    {
        base.ShowBlocked();
        ((Robot)Walker).ResetBlockade();
    }
}
