namespace Noxa.Engine;

/// <summary>
/// What a routine may yield, besides null (the next frame), another routine, a nested enumerator or an <see cref="IAsyncOperation"/>.
/// </summary>
public abstract class Wait
{
    /// <summary>After the picture of this frame was drawn.</summary>
    public static readonly Wait EndOfFrame = new FrameEnd();

    private Wait()
    {
    }

    /// <summary>Game time, which <see cref="Time.TimeScale"/> stretches.</summary>
    public static Wait Seconds(float seconds) => new Span(seconds, realTime: false);

    public static Wait RealSeconds(float seconds) => new Span(seconds, realTime: true);

    internal virtual void Begin()
    {
    }

    internal abstract bool IsOver();

    private sealed class FrameEnd : Wait
    {
        internal override bool IsOver() => true;
    }

    private sealed class Span(float seconds, bool realTime) : Wait
    {
        private double end;

        private double Now => realTime ? Time.UnscaledNow : Time.Now;

        internal override void Begin() => end = Now + seconds;

        // Sums of frame times miss round numbers by a hair; a wait must not cost a frame for that.
        internal override bool IsOver() => Now >= end - 1e-5;
    }
}
