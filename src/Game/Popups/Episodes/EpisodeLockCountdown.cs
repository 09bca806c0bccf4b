/*
 * Turns the seconds until a level's gate opens into text, asking PlayerProgress anew in each
 * Update. The subclass overrides only Format, so the clock and the percentage share one check for
 * changes.
 */
using System.Globalization;

namespace Noxa;

/// <summary>Shows how long the gate behind a level stays shut.</summary>
public class EpisodeLockCountdown : Component
{
    private const int SecondsPerMinute = 60, SecondsPerHour = 3600;

    public Level Level;

    private Text? Counter;
    /// <summary>
    /// Starts at -1 so that a first reading of 0 is written too.
    /// </summary>
    private int shown = -1;

    /// <summary>How much of the waiting is over, from 0 to 1.</summary>
    public static float GetProgress(Level level)
    {
        if (PlayerProgress.instance is not { } progress) return 0;
        float left = progress.GetSecondsToUnlockNextLevel(level);
        if (left <= 0) return 1;
        // With 900 of 3600 seconds left this gives 0.75. A total of 0 would divide by zero, so it
        // counts as no progress.
        return progress.TotalEpisodeLockSeconds > 0 ? Math.Clamp(1 - left / progress.TotalEpisodeLockSeconds, 0, 1) : 0;
    }

    /// <summary>
    /// 3725 seconds become 01:02:05.
    /// </summary>
    protected virtual string Format(int seconds) =>
        $"{seconds / SecondsPerHour:D2}:{seconds % SecondsPerHour / SecondsPerMinute:D2}:{seconds % SecondsPerMinute:D2}";

    protected override void Start() => Counter = GetComponent<Text>();

    protected override void Update()
    {
        if (PlayerProgress.instance is not { } progress || !Counter.IsAlive()) return;
        int left = progress.GetSecondsToUnlockNextLevel(Level);
        if (left == shown) return;
        shown = left;
        Counter.Value = Format(left);
    }
}

/// <summary>The same in percent of the waiting that is over.</summary>
public sealed class EpisodeLockCountdownPercent : EpisodeLockCountdown
{
    public Slider? Bar;

    protected override string Format(int seconds)
    {
        float progress = GetProgress(Level);
        Bar?.Value = progress;
        // Rounded down, so 0.999 still reads 99% and 100% waits for the end.
        return string.Create(CultureInfo.InvariantCulture, $"{MathF.Floor(progress * 100)}%");
    }
}
