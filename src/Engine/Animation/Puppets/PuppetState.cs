namespace Noxa.Engine;

/// <summary>One playing of a motion. The state that was played last decides how the puppet stands, also after it has ended.</summary>
public sealed class PuppetState
{
    private readonly Puppet? puppet;
    private float time;
    private float timeScale = 1;
    private int roundsLeft;

    internal PuppetState(Puppet? puppet, Motion? motion, int times)
    {
        (this.puppet, Motion, Times) = (puppet, motion, times);
        roundsLeft = times;
        IsPlaying = motion is not null;
        IsCompleted = motion is null;
    }

    /// <summary>Stands for a motion that isn't there: it lasts no time and is over.</summary>
    public static PuppetState None { get; } = new(null, null, 1);

    public string Name => Motion?.Name ?? "";

    /// <summary>Length of one round in seconds.</summary>
    public float Duration => Motion?.Duration ?? 0;

    /// <summary>How often it is played; 0 is without end.</summary>
    public int Times { get; }

    public bool IsPlaying { get; private set; }

    /// <summary>Played to its end; stopping doesn't count.</summary>
    public bool IsCompleted { get; private set; }

    /// <summary>Seconds into the current round.</summary>
    public float Time
    {
        get => time;
        set
        {
            if (Motion is null) return;
            time = Math.Clamp(value, 0, Duration);
            IsCompleted &= time >= Duration;
            puppet!.ShowAtOnce(this);
        }
    }

    /// <summary>1 is the speed as written; a negative one plays backwards, from the end when nothing was shown yet.</summary>
    public float TimeScale
    {
        get => timeScale;
        set
        {
            timeScale = value;
            if (value < 0 && time == 0 && !HasBegun) time = Duration;
        }
    }

    internal Motion? Motion { get; }

    internal bool HasBegun { get; private set; }

    /// <summary>Goes on from where it stands; what had ended begins anew.</summary>
    public void Play()
    {
        if (Motion is null) return;
        if (IsCompleted && time >= Duration && timeScale >= 0) time = 0;
        if (IsCompleted || roundsLeft == 0) roundsLeft = Times;
        (IsPlaying, IsCompleted) = (true, false);
    }

    /// <summary>Stays where it is.</summary>
    public void Stop() => IsPlaying = false;

    /// <summary>Moves on by the motion's own seconds and tells the puppet what happened on the way.</summary>
    internal void Advance(float seconds)
    {
        if (!IsPlaying || Motion is not { } motion) return;
        if (!HasBegun)
        {
            HasBegun = true;
            puppet!.Tell(this, begins: true);
        }
        if (Times == 0) seconds = float.IsFinite(seconds) ? seconds % motion.Duration : 0;
        bool backwards = seconds < 0;

        // A listener may stop it on the way.
        while (IsPlaying && seconds != 0)
        {
            float left = backwards ? -time : motion.Duration - time;
            bool ends = Math.Abs(seconds) >= Math.Abs(left);
            float from = time;
            time = ends ? backwards ? 0 : motion.Duration : time + seconds;
            seconds = ends ? seconds - left : 0;
            if (!motion.IsStill(from, time)) puppet!.MarkPose();
            Pass(motion, from, time);
            if (!ends || !IsPlaying) return;
            if (Times > 0 && --roundsLeft <= 0)
            {
                (IsPlaying, IsCompleted) = (false, true);
                puppet!.Tell(this, begins: false);
                return;
            }
            time = backwards ? motion.Duration : 0;
            puppet!.MarkPose();
        }
    }

    private void Pass(Motion motion, float from, float to)
    {
        foreach (var cue in motion.Cues)
            if (from < to ? cue.Time > from && cue.Time <= to || cue.Time == 0 && from == 0 : cue.Time < from && cue.Time >= to)
                puppet!.Tell(cue);
    }
}
