namespace Noxa;

/// <summary>Hats don't count up: each is won on its own.</summary>
public sealed class HatCounter : MapHudCounter
{
    /// <summary>As the way to the next reward.</summary>
    public bool ShowAsProgress;

    protected override void Awake() => (ElementType, ModValue) = (MapUiController.HudElementType.Hat, new HatModifiedValue(ShowAsProgress));

    protected override void OnEnable()
    {
        base.OnEnable();
        Player.OnUpdated += UpdateText;
        PlayerProfiles.OnUpdated += UpdateText;
        UntilDisabled(() =>
        {
            Player.OnUpdated -= UpdateText;
            PlayerProfiles.OnUpdated -= UpdateText;
        });
        UpdateText();
    }

    protected override void UpdateText()
    {
        if (Player.instance is null || PlayerProfiles.instance is null) return;
        UpdateTargetValue();
        SetTextInstant();
    }
}
