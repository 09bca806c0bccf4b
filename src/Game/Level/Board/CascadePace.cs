namespace Noxa;

/// <summary>
/// A long cascade gathers speed, so that the player soon has the board again. Whoever acts on the board by himself, and what flies to a
/// goal or into a mouth, is still followed by the eye: for them the haste is held back, and falling takes it up again.
/// </summary>
internal sealed class CascadePace
{
    private const float SecondsAtOwnSpeed = 2;
    private const float GainPerSecond = 1;
    private const float Fastest = 5;

    /// <summary>
    /// At this speed an eye still follows a piece to its goal. After so many seconds of waiting the player has seen what the cascade does
    /// and wants to play, so it may go faster by one more.
    /// </summary>
    private const float FastestSeen = 2, Patience = 6;

    private float waited;

    /// <summary>A frame in which the player can only watch.</summary>
    /// <param name="isShow">There is something to see.</param>
    public void Watch(bool isShow)
    {
        waited += Time.UnscaledDeltaTime;
        float fastest = isShow ? FastestSeen + Math.Clamp(waited - Patience, 0, 1) : Fastest;
        Time.Pace = Math.Clamp(1 + (waited - SecondsAtOwnSpeed) * GainPerSecond, 1, fastest);
    }

    public void Rest() => (waited, Time.Pace) = (0, 1);
}
