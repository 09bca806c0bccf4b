namespace Noxa.Engine;

public sealed partial class Puppet
{
    /// <summary>A motion began to run, in the frame after it was played.</summary>
    public event Action<PuppetState>? Started;

    /// <summary>A motion came to its end; one that is stopped or replaced never does.</summary>
    public event Action<PuppetState>? Completed;

    /// <summary>A motion reached one of its cues.</summary>
    public event Action<string>? Cued;

    /// <summary>The motion that was played last, running or not; never null.</summary>
    [NotCopied]
    public PuppetState LastState { get; private set; } = PuppetState.None;

    /// <summary>Speed of all that it plays; 0 holds it still.</summary>
    public float TimeScale { get; set; } = 1;

    public bool IsPlaying => LastState.IsPlaying;

    public bool IsCompleted => LastState.IsCompleted;

    /// <summary>Names of the motions; the first is the one that <see cref="Play()"/> means.</summary>
    public IReadOnlyList<string> MotionNames => Data?.MotionNamesOf(Overlay) ?? [];

    public bool Has(string motion) => Find(motion) is not null;

    /// <summary>Length in seconds, or 0 when there is no such motion.</summary>
    public float DurationOf(string motion) => Find(motion)?.Duration ?? 0;

    /// <summary>Starts a motion in the place of the one before.</summary>
    /// <param name="motion">Its name.</param>
    /// <param name="times">How often; 0 without end, −1 as the motion itself says.</param>
    /// <returns>Its state; for a name that the puppet doesn't know one that is over, and nothing changes.</returns>
    public PuppetState Play(string motion, int times = -1)
    {
        if (Find(motion) is not { } found) return PuppetState.None;
        BlendInto(found);
        return LastState = new PuppetState(this, found, times < 0 ? found.Times : times);
    }

    /// <summary>Halts the motion; the puppet stays as it stands.</summary>
    public void Stop() => LastState.Stop();

    /// <summary>Moves the motion on by its own seconds, whatever the time scales; so it can be brought to its end at once.</summary>
    public void Advance(float seconds) => LastState.Advance(seconds);

    /// <summary>Puts all parts where its motion has them now; otherwise that happens once a frame.</summary>
    public void RefreshPose()
    {
        isPoseStale = true;
        Pose();
    }

    void IAnimated.Step(float seconds)
    {
        var state = LastState;
        if (state.IsPlaying) state.Advance(seconds * TimeScale * state.TimeScale);
        if (Overlay.Length == 0) StepPose(seconds);
    }

    internal void Tell(PuppetState state, bool begins) => (begins ? Started : Completed)?.Invoke(state);

    internal void Tell(MotionCue cue) => Cued?.Invoke(cue.Name);

    private Motion? Find(string motion) => Data?.FindMotion(Overlay, motion);
}
