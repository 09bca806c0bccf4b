namespace Noxa.Switcher.View;

/// <summary>
/// What goes with a queued motion: its sound, and the moment in it for which the board waits. Times are seconds of the motion.
/// </summary>
public sealed record MotionStep
{
    public static readonly MotionStep Plain = new();

    /// <summary>Nobody waits: it plays while the board goes on.</summary>
    public static readonly MotionStep AtOnce = new() { After = 0, EndsAtGate = true };

    /// <summary>Who plays it; the view's body by default.</summary>
    public Puppet? Puppet { get; init; }

    public AudioClip? Clip { get; init; }

    /// <summary>What the kind says as it begins; the number at the motion's end tells which of several hits it is.</summary>
    public Moment? Says { get; init; }

    public System.Action? Begins { get; init; }

    /// <summary>
    /// Lets the board go on: at the motion's end, or when <see cref="After"/>, <see cref="Share"/> and <see cref="Before"/> say.
    /// </summary>
    public System.Action? Gate { get; init; }

    public float? After { get; init; }

    public float Share { get; init; } = 1;

    public float Before { get; init; }

    /// <summary>The next motion may begin at the gate; this one plays on if there is none.</summary>
    public bool EndsAtGate { get; init; }

    /// <summary>Plays until something else does. Its gate opens at once unless <see cref="After"/> is set, and the queue goes on.</summary>
    public bool Loops { get; init; }

    public System.Action? Ends { get; init; }

    /// <param name="length">Of the motion at view speed, as is the result.</param>
    internal float SecondsToGate(float length) =>
        After is { } after ? AnimatedElementView.ScaledDuration(after)
        : Loops ? 0
        : Math.Max(0, length * Share - AnimatedElementView.ScaledDuration(Before));
}
