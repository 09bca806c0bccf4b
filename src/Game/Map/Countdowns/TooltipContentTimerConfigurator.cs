namespace Noxa.Design;

/// <summary>Shows how long something still takes.</summary>
public sealed class TooltipContentTimerConfigurator : TimeCountdown
{
    public delegate int GetTimeInSeconds();

    public LocalizedText? Header;
    public SceneObject? Icon;

    /// <summary>Set by whoever owns the time.</summary>
    public GetTimeInSeconds? OnGetTime;

    public override float GetTimeLeft() => OnGetTime?.Invoke() ?? 0;
}
