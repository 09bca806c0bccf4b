namespace Noxa;

/// <summary>For a while each won level may bring so much on top.</summary>
public abstract partial class Collecting<TIcon>
{
    private int extraAmount;

    protected SimpleTimer ExtraTimer => field ??= new SimpleTimer(Services.Time);

    protected int ExtraAmount => ExtraTimer.TimeLeft > 0 ? Math.Max(0, extraAmount) : 0;

    protected void SetExtra(float timeLeftSeconds, int amount)
    {
        ExtraTimer.SetTimeleft((int)timeLeftSeconds);
        extraAmount = amount;
    }
}
