using System.Collections;
using System.Globalization;

namespace Noxa.Switcher.View;

/// <summary>The queue of motions, and the table that says what goes with each.</summary>
public partial class AnimatedElementView
{
    private const string Digits = "0123456789";

    private Routine? animationRoutine;
    private bool isStarting;

    /// <summary>By the names of motions; the entry "active" also serves "active2" unless that has its own.</summary>
    protected internal Dictionary<string, MotionStep> Steps { get; } = [];

    protected internal bool IsAnimating => isStarting || animationRoutine is { IsDone: false };

    /// <summary>Motions that wait to be played, oldest first.</summary>
    protected Queue<string> AnimationsToPlay { get; } = new();

    /// <summary>Plays a motion when those before it are over, and holds the board meanwhile. It needs no update to begin.</summary>
    public void Enqueue(string motion)
    {
        AnimationsToPlay.Enqueue(motion);
        StartAnimating();
    }

    /// <summary>Plays the next motion of the queue and waits for its end.</summary>
    protected virtual IEnumerator OnAnimation()
    {
        if (!AnimationsToPlay.TryDequeue(out string? name)) yield break;
        string plain = name.AsSpan().TrimEnd(Digits).ToString();
        var step = Steps.GetValueOrDefault(name) ?? Steps.GetValueOrDefault(plain) ?? MotionStep.Plain;
        if (step.Says is { } moment) Say(moment, plain == name ? 1 : int.Parse(name.AsSpan(plain.Length), CultureInfo.InvariantCulture));
        float length = PlayAnimation(name, step.Clip ?? GetSoundForAnimation(name), step.Loops ? 0 : 1, animationController: step.Puppet);
        step.Begins?.Invoke();

        float toGate = step.SecondsToGate(length);
        if (toGate > 0) yield return Wait.Seconds(toGate);
        step.Gate?.Invoke();
        if (length > toGate && !step.Loops && !step.EndsAtGate) yield return Wait.Seconds(length - toGate);
        step.Ends?.Invoke();
    }

    private void StartAnimating()
    {
        if (IsAnimating || AnimationsToPlay.Count == 0 || !SceneObject.ActiveInHierarchy) return;
        // A routine takes its first step before it is handed back, and that step may queue more.
        isStarting = true;
        animationRoutine = StartRoutine(Animate());
        isStarting = false;
    }

    private IEnumerator Animate()
    {
        while (AnimationsToPlay.Count > 0)
        {
            var (waiting, frame) = (AnimationsToPlay.Count, Time.FrameCount);
            yield return OnAnimation();
            // A view that takes nothing off the queue must not hold the frame up.
            if (AnimationsToPlay.Count >= waiting && Time.FrameCount == frame) yield return null;
        }
    }
}
