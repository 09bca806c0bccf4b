namespace Noxa;

/// <summary>Counts down for an event, and shows in another colour that its time is up. A new event gives the old colour back.</summary>
public abstract class EventCountdown : TimeCountdown
{
    private static readonly Color LightRed = new(1, 0.62f, 0.62f);

    /// <summary>Plain red can't be read there.</summary>
    public bool IsOnViolet;

    private Color original;

    protected abstract ITimedEvent? Event { get; }

    protected virtual Color ColourWhenOver => IsOnViolet ? LightRed : Red;

    public sealed override float GetTimeLeft() => Event is { IsExpired: false } running ? running.TimeLeftInSeconds : 0;

    public sealed override bool CanUpdate() => Event is not null;

    protected override void Start()
    {
        original = TimeCounter?.Color ?? Color.White;
        if (Event is not { } heard) return;
        heard.EventChanged += ShowWhetherOver;
        UntilDestroyed(() => heard.EventChanged -= ShowWhetherOver);
        ShowWhetherOver();
    }

    private void ShowWhetherOver() => Colour(Event!.IsExpired ? ColourWhenOver : original);
}

public sealed class CoinsEndCountdown : EventCountdown
{
    protected override ITimedEvent? Event => Coins.instance;
}

public sealed class SpecialItemsEndCountdown : EventCountdown
{
    protected override ITimedEvent? Event => SpecialItems.instance;
}

/// <summary>Green: the gold can be taken.</summary>
public sealed class GoldMineNextCountdown : EventCountdown
{
    protected override ITimedEvent? Event => GoldMineFeature.GoldMine.instance;

    protected override Color ColourWhenOver => new(0, 1, 0);
}

/// <summary>How long levels hold more coins.</summary>
public sealed class CoinsExtraCountdown : TimeCountdown
{
    public override float GetTimeLeft() => Math.Max(0, Coins.instance?.ExtraCoinsTimer.TimeLeft ?? 0);

    public override bool CanUpdate() => Coins.instance is not null;
}
