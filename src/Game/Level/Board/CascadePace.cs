namespace Noxa;

/// <summary>A long cascade gathers speed, so that the player soon has the board again.</summary>
internal sealed class CascadePace
{
    private const float SecondsAtOwnSpeed = 2.5f;
    private const float GainPerSecond = 0.75f;
    private const float Fastest = 5;

    private float waited;

    /// <summary>A frame in which the player can only watch.</summary>
    public void Watch()
    {
        waited += Time.UnscaledDeltaTime;
        Time.Pace = Math.Clamp(1 + (waited - SecondsAtOwnSpeed) * GainPerSecond, 1, Fastest);
    }

    public void Rest() => (waited, Time.Pace) = (0, 1);
}
