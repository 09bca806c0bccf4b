namespace Noxa.Engine;

/// <summary>
/// Plays through Linux's sound server. When the last device goes, the sounds go on unheard until there is another one: the driver for this
/// server behind <see cref="SdlAudioOutput"/> would take the whole program down.
/// </summary>
internal sealed class PulseOutput : AudioOutput
{
    private static readonly TimeSpan BufferTime = TimeSpan.FromSeconds(PulseStream.Moments / (double)SoundData.Rate);
    private static readonly TimeSpan BetweenTries = TimeSpan.FromSeconds(1);

    private readonly float[] buffer = new float[PulseStream.Moments * SoundData.Channels];
    private readonly Limiter limiter = new();
    private readonly Curtain curtain = new();
    private readonly Thread thread;
    private IReadOnlyList<Voice> voices = [];
    private PulseStream? stream;
    private volatile bool isOver;

    private PulseOutput(PulseStream? stream)
    {
        this.stream = stream;
        thread = new Thread(Play) { Name = "Sound", IsBackground = true, Priority = ThreadPriority.Highest };
    }

    /// <summary>None where no such server runs.</summary>
    public static PulseOutput? Find()
    {
        var stream = PulseStream.Open(out bool hasServer);
        return hasServer ? new PulseOutput(stream) : null;
    }

    public override void Dispose()
    {
        curtain.Fall();
        isOver = true;
        // A server that hangs must not keep the game from closing.
        if (!thread.IsAlive || thread.Join(BetweenTries)) stream?.Dispose();
    }

    internal override void Open(IReadOnlyList<Voice> voices)
    {
        this.voices = voices;
        thread.Start();
    }

    internal override void Pause(bool paused)
    {
        if (paused) curtain.Fall();
        else curtain.Rise();
    }

    private void Play()
    {
        var untilNextTry = BetweenTries;
        while (!isOver || stream is not null && !curtain.IsDown)
        {
            if (!curtain.IsDown && Deliver()) continue;
            Thread.Sleep(BufferTime);
            if (stream is not null || (untilNextTry -= BufferTime) > TimeSpan.Zero) continue;
            (stream, untilNextTry) = (PulseStream.Open(out _), BetweenTries);
        }
        stream?.PlayToTheEnd();
    }

    /// <returns>False when nobody hears it.</returns>
    private bool Deliver()
    {
        Array.Clear(buffer);
        for (int i = 0; i < voices.Count; i++) voices[i].Mix(buffer);
        limiter.Apply(buffer, SoundData.Channels);
        curtain.Apply(buffer, SoundData.Channels);
        if (stream is null || stream.Write(buffer)) return stream is not null;
        stream.Dispose();
        stream = null;
        return false;
    }
}
