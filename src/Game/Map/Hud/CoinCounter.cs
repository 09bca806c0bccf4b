namespace Noxa;

/// <summary>Coins that land count up; what the event says about them shows at once.</summary>
public sealed class CoinCounter : MapHudCounter
{
    /// <summary>As the way to the next reward.</summary>
    public bool ShowAsProgress;

    /// <summary>Tells how long the event goes on.</summary>
    public Design.TooltipContentTimerConfigurator? TimerTooltip;

    public static int GetCoinsTimeLeft() => Coins.instance?.TimeLeftInSeconds ?? 0;

    protected override void Awake()
    {
        (ElementType, ModValue) = (MapUiController.HudElementType.Coins, new CoinModifiedValue(ShowAsProgress));
        if (TimerTooltip.IsAlive()) TimerTooltip.OnGetTime = GetCoinsTimeLeft;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        var coins = Coins.instance;
        coins?.OnUpdated += OnCoinsValueUpdate;
        UntilDisabled(() => coins?.OnUpdated -= OnCoinsValueUpdate);
    }

    private void OnCoinsValueUpdate()
    {
        EndCurrentAnim();
        UpdateTargetValue();
        SetTextInstant();
    }
}
