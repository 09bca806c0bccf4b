namespace Noxa.Backend.Internal;

/// <summary>
/// The tries of a call. They start one after the other and overlap; all end at the same moment, so that a slow answer to the first still
/// counts while the last is under way.
/// </summary>
internal sealed class RequestSchedule(double start, int tries, int secondsEach)
{
    private int started;
    private int active;

    /// <summary>No try is under way and none is left.</summary>
    public bool IsExhausted => active == 0 && started == tries;

    /// <param name="now">The time, on the clock of the start.</param>
    /// <param name="timeoutSeconds">How long the next try may take.</param>
    /// <returns>The number of the try that is due, from 1, or 0.</returns>
    public int StartNext(double now, out int timeoutSeconds)
    {
        timeoutSeconds = (tries - started) * secondsEach;
        if (started == tries || now < start + started * secondsEach) return 0;
        active++;
        return ++started;
    }

    public void EndOne() => active--;
}
