namespace Noxa.StateFlow;

/// <summary>Shows the wheel of fortune to those who can turn it.</summary>
public sealed class ShowWheelOfFortunePopup : InteractivePopup
{
    /// <summary>The wheel decides how much gold a package on offer holds.</summary>
    public bool GoldVariant;

    private bool CanTurn => GoldVariant
        ? Events.instance?.RunningEvents.Has(EventId.SpecialGoldPackageWithTimer) == true
        : OrvioFortune.instance?.HasFreeSpins == true;

    public override void Start()
    {
        if (OrvioFortune.instance?.IsEnabled == true && CanTurn) base.Start();
        else State = ActionState.Ended;
    }
}
