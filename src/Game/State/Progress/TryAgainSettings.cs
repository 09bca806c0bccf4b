/*
 * Holds a level and two flags that Setup writes together; Reset puts Level.Invalid and false in
 * their place, and nothing is kept between runs.
 */
namespace Noxa;

public sealed class TryAgainSettings : ITryAgainSettings
{
    public static ITryAgainSettings? Instance;

    public bool ForceBackToMap { get; set; }

    public bool TryAgain { get; set; }

    public Level Level { get; set; }

    public void Setup(Level level, bool tryAgain, bool forceBackToMap) =>
        (Level, TryAgain, ForceBackToMap) = (level, tryAgain, forceBackToMap);

    public void Reset() => Setup(Level.Invalid, false, false);
}
