namespace Noxa.Switcher.View;

/// <summary>Gold fills its tank, and a full tank burns for two cells upwards.</summary>
[ViewOf(ElementType.Rocket)]
public sealed class RocketView : ChargingWalkerView
{
    protected override bool ShowsArrow => false;

    protected override ElementTriggerCount Hits => ((Rocket)Walker).TriggerCount;

    /// <summary>It is lit once for both cells.</summary>
    protected override void TakeOff()
    {
        if (Body!.LastState is not { IsPlaying: true, Name: Traveller.Lands }) base.TakeOff();
    }
}
