namespace Noxa;

/// <summary>
/// A long cascade gathers speed, so that the player soon has the board again. Whoever acts on the board by himself, and what flies to a
/// goal or into a mouth, is still followed by the eye: for them the haste is held back, and falling takes it up again.
/// </summary>
internal sealed class CascadePace
{
    /// <summary>How much faster than usual each may become.</summary>
    public const float Turn = 1.5f, Delivery = 2, Fall = 3;

    private const float SecondsAtOwnSpeed = 2.5f;
    private const float GainPerSecond = 1;

    private float waited;

    /// <summary>A frame in which the player can only watch.</summary>
    /// <param name="fastest">For what he watches.</param>
    public void Watch(float fastest)
    {
        waited += Time.UnscaledDeltaTime;
        Time.Pace = Math.Clamp(1 + (waited - SecondsAtOwnSpeed) * GainPerSecond, 1, fastest);
    }

    public void Rest() => (waited, Time.Pace) = (0, 1);
}
