namespace Noxa;

public sealed class GoldCounter : MapHudCounter
{
    /// <summary>The bar beside the number, where gold lands.</summary>
    public Transform Icon => Transform.Parent!.GetChild(0);

    protected override void Awake() => (ElementType, ModValue) = (MapUiController.HudElementType.Gold, new GoldModifiedValue());

    protected override void OnEnable()
    {
        Player.OnUpdated += UpdateText;
        UntilDisabled(() => Player.OnUpdated -= UpdateText);
        base.OnEnable();
    }

    /// <summary>Each gift that is taken lets the count begin anew from what is shown.</summary>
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
}
