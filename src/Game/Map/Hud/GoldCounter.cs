namespace Noxa;

public sealed class GoldCounter : MapHudCounter
{
    /// <summary>Stands over something that costs gold, and not on the map.</summary>
    public bool IsForSpending;

    /// <summary>The bar beside the number, where gold lands.</summary>
    public Transform Icon => Transform.Parent!.GetChild(0);

    protected override void Awake() => (ElementType, ModValue) = (MapUiController.HudElementType.Gold, new GoldModifiedValue());

    protected override void OnEnable()
    {
        Player.OnUpdated += UpdateText;
        Texts.Changed += WriteAnew;
        UntilDisabled(() =>
        {
            Player.OnUpdated -= UpdateText;
            Texts.Changed -= WriteAnew;
        });
        base.OnEnable();
        // Only now, so that it counts up side by side with the map's.
        if (IsForSpending) MapUiController.instance?.CountGathered(ElementType);
    }

    /// <summary>Each bar that lands lets the count begin anew from what is shown.</summary>
    protected override void OnModifiersChanged()
    {
        ModValue.UpdateModifiers(ElementType);
        EndCurrentAnim();
        UpdateTargetValue();
        // What is held back was never there for the player.
        if (AnimValue.Diff < 0) SetTextInstant();
        else UpdateText();
    }

    protected override void UpdateText()
    {
        if (Player.instance is not null) base.UpdateText();
    }

    /// <summary>Another language parts the thousands in another way.</summary>
    private void WriteAnew()
    {
        ShownValue = null;
        ValueToTextField(AnimValue.Actual);
    }
}
