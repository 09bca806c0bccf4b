namespace Noxa;

/// <summary>Counts down to the next life.</summary>
public sealed class LifeRegenerationCountdownUpdater : MapHudCounter
{
    private const int OrdinaryTick = 2;

    /// <summary>Told in each frame in which there is nothing to wait for.</summary>
    public event Action? OnEnd;

    protected override void Awake() => ModValue = new LifeRegenerationModifiedValue();

    protected override void Update()
    {
        UpdateTargetValue();
        if (AnimValue.Diff != 0) UpdateText();
        else if (AnimValue.Target == 0) OnEnd?.Invoke();
    }

    protected override void RunChangeTextAnimation()
    {
        if (Math.Abs(AnimValue.Diff) < OrdinaryTick) SetTextInstant();
        else base.RunChangeTextAnimation();
    }
}
