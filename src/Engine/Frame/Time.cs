namespace Noxa.Engine;

/// <summary>The clocks of the running world, in seconds.</summary>
public static class Time
{
    // After a pause or a hitch the game goes on where it was instead of leaping.
    private const float LongestStep = 0.1f;
    private const float Smoothing = 0.2f;

    private static float timeScale = 1;
    private static float smoothStep;

    /// <summary>Length of this frame in game time.</summary>
    public static float DeltaTime { get; private set; }

    /// <summary>As <see cref="DeltaTime"/>, with single long and short frames evened out.</summary>
    public static float SmoothDeltaTime { get; private set; }

    public static float UnscaledDeltaTime { get; private set; }

    /// <summary>Game time since the world began.</summary>
    public static double Now { get; private set; }

    public static double UnscaledNow { get; private set; }

    /// <summary>Real time, pauses included.</summary>
    public static double RealtimeSinceStartup { get; private set; }

    public static int FrameCount { get; private set; }

    public static float TimeScale
    {
        get => timeScale;
        set => timeScale = float.IsFinite(value) ? Math.Clamp(value, 0, 100) : 1;
    }

    /// <summary>
    /// What a scene for a moment makes of the game's speed, beside <see cref="TimeScale"/>; whoever sets it sets it back to 1.
    /// </summary>
    public static float Pace { get; set; } = 1;

    internal static void Reset()
    {
        Pace = 1;
        (DeltaTime, SmoothDeltaTime, UnscaledDeltaTime, smoothStep, timeScale, FrameCount) = (0, 0, 0, 0, 1, 0);
        (Now, UnscaledNow, RealtimeSinceStartup) = (0, 0, 0);
    }

    internal static void Advance(double realSeconds)
    {
        FrameCount++;
        RealtimeSinceStartup += realSeconds;
        UnscaledDeltaTime = (float)Math.Clamp(realSeconds, 0, LongestStep);
        DeltaTime = UnscaledDeltaTime * timeScale * Pace;
        // A new speed holds at once, or a scene's haste would run on into the next one.
        smoothStep = smoothStep == 0 ? UnscaledDeltaTime : smoothStep + (UnscaledDeltaTime - smoothStep) * Smoothing;
        SmoothDeltaTime = smoothStep * timeScale * Pace;
        UnscaledNow += UnscaledDeltaTime;
        Now += DeltaTime;
    }
}
