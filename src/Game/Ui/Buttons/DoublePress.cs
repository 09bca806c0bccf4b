namespace Noxa;

/// <summary>
/// For a button or key that means something else after its first press: a double click is one wish, and who hammers on it hasn't seen yet
/// what the first press has brought.
/// </summary>
public sealed class DoublePress
{
    private const double Seconds = 0.4;

    private double pressedAt = double.NegativeInfinity;

    /// <summary>Ask it once for each press.</summary>
    public bool IsSecondHalf()
    {
        bool isSecondHalf = Time.UnscaledNow - pressedAt < Seconds;
        pressedAt = Time.UnscaledNow;
        return isSecondHalf;
    }
}
