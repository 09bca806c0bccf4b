namespace Noxa.Engine;

/// <summary>Steps everything animated once a frame, after updates and routines have said what should play.</summary>
internal static class AnimationClock
{
    [PerRun] private static World? running;

    /// <summary>Called by whatever wakes up and wants to be stepped.</summary>
    public static void Start()
    {
        if (running != World.Current) StartIn(World.Current);
    }

    private static void StartIn(World world)
    {
        running = world;
        var everything = world.Track<IAnimated>();
        world.OnPhase(FramePhase.Animation, () =>
        {
            float seconds = Time.DeltaTime;
            if (seconds == 0) return;
            for (int i = 0; i < everything.Count; i++)
            {
                if (everything[i] is not { } animated) continue;
                try
                {
                    animated.Step(seconds);
                }
                catch (Exception error)
                {
                    Logger.LogException(error, animated);
                }
            }
        });
    }
}
