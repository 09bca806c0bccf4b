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
        if (OrvioFortune.instance?.IsEnabled == true && CanTurn && !IsRepeated()) base.Start();
        else State = ActionState.Ended;
    }

    /// <summary>Several passes of a visit offer the wheel. Whoever has left it alone finds it in its box.</summary>
    private bool IsRepeated()
    {
        if (!TriggeredFromEvent || GoldVariant) return false;
        int before = MapSpinBox.SpinsOffered;
        MapSpinBox.SpinsOffered = PlayerInventory.instance?.GetItemAmount(ProductId.FreeSpin) ?? 0;
        return before > 0 && before == MapSpinBox.SpinsOffered;
    }
}
