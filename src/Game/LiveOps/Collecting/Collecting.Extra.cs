namespace Noxa;

/// <summary>For a while each won level may bring so much on top.</summary>
public abstract partial class Collecting<TIcon>
{
    private int extraAmount;

    protected SimpleTimer ExtraTimer { get => field ??= new SimpleTimer(Services.Time); private set; }

    protected int ExtraAmount => ExtraTimer.TimeLeft > 0 ? Math.Max(0, extraAmount) : 0;

    protected void SetExtra(float timeLeftSeconds, int amount)
    {
        // The bar beside it fills with the time that its first news has named.
        if (ExtraTimer.TimeLeft <= 0) ExtraTimer = new SimpleTimer(Services.Time);
        ExtraTimer.SetTimeleft((int)timeLeftSeconds);
        extraAmount = amount;
    }
}
