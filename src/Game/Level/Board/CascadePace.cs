namespace Noxa;

/// <summary>
/// A long cascade gathers speed, so that the player soon has the board again. Whoever acts on the board by himself is still followed by the
/// eye: for his turn the haste is held back, and falling and collecting take it up again.
/// </summary>
internal sealed class CascadePace
{
    private const float SecondsAtOwnSpeed = 2.5f;
    private const float GainPerSecond = 1;
    private const float Fastest = 5;
    private const float FastestTurn = 1.5f;

    private float waited;

    /// <summary>A frame in which the player can only watch.</summary>
    /// <param name="isTurn">Somebody acts by himself.</param>
    public void Watch(bool isTurn)
    {
        waited += Time.UnscaledDeltaTime;
        Time.Pace = Math.Clamp(1 + (waited - SecondsAtOwnSpeed) * GainPerSecond, 1, isTurn ? FastestTurn : Fastest);
    }

    public void Rest() => (waited, Time.Pace) = (0, 1);
}
