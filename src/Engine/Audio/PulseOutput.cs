using System.Diagnostics;

namespace Noxa.Engine;

/// <summary>
/// Plays through Linux's sound server. When the last device goes, the sounds go on unheard until there is another one: the driver for this
/// server behind <see cref="SdlAudioOutput"/> would take the whole program down.
/// </summary>
internal sealed class PulseOutput : AudioOutput
{
    private static readonly TimeSpan BufferTime = TimeSpan.FromSeconds(PulseStream.Moments / (double)SoundData.Rate);
    private static readonly TimeSpan BetweenTries = TimeSpan.FromSeconds(1);

    /// <summary>A server that says neither yes nor no for so long is there, but hangs, as it may after the machine's sleep.</summary>
    private static readonly TimeSpan LongestWait = TimeSpan.FromSeconds(1);

    private readonly float[] buffer = new float[PulseStream.Moments * SoundData.Channels];
    private readonly Limiter limiter = new();
    private readonly Curtain curtain = new();
    private readonly Thread thread;
    private IReadOnlyList<Voice> voices = [];
    private Task<(PulseStream? Stream, bool HasServer)>? opening;
    private PulseStream? stream;
    private volatile bool isOver;

    private PulseOutput(Task<(PulseStream?, bool)> opening)
    {
        this.opening = opening;
        thread = new Thread(Play) { Name = "Sound", IsBackground = true, Priority = ThreadPriority.Highest };
    }

    /// <summary>None where no such server runs. One that hangs is heard as soon as it answers.</summary>
    public static PulseOutput? Find()
    {
        // Its library brings many others along. A slow disk that looks for them is no server that hangs.
        if (!PulseStream.IsInstalled) return null;
        var opening = OpenStream();
        return !opening.Wait(LongestWait) || opening.Result.HasServer ? new PulseOutput(opening) : null;
    }

    public override void Dispose()
    {
        curtain.Fall();
        isOver = true;
        // A server that hangs must not keep the game from closing.
        if (thread.IsAlive && !thread.Join(LongestWait)) return;
        stream?.Dispose();
        // What it answers after the game's end is let go as well.
        opening?.ContinueWith(late => late.Result.Stream?.Dispose(), TaskScheduler.Default);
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

    /// <summary>On a thread of its own: the sounds go on unheard meanwhile.</summary>
    private static Task<(PulseStream? Stream, bool HasServer)> OpenStream() =>
        Task.Factory.StartNew(PulseStream.Open, CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default);

    private void Play()
    {
        var untilNextTry = BetweenTries;
        while (!isOver || stream is not null && !curtain.IsDown)
        {
            if (opening is { IsCompleted: true }) (stream, opening, untilNextTry) = (opening.Result.Stream, null, BetweenTries);
            if (!curtain.IsDown && Deliver()) continue;
            Thread.Sleep(BufferTime);
            if (stream is null && opening is null && (untilNextTry -= BufferTime) <= TimeSpan.Zero) opening = OpenStream();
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
        if (stream is null) return false;
        long start = Stopwatch.GetTimestamp();
        if (stream.Write(buffer))
        {
            var hang = Stopwatch.GetElapsedTime(start);
            if (hang > LongestWait) PassOver(hang);
            return true;
        }
        stream.Dispose();
        stream = null;
        return false;
    }

    /// <summary>What began while the server hung would now sound all at once. Music just goes on.</summary>
    private void PassOver(TimeSpan hang)
    {
        for (int i = 0; i < voices.Count; i++)
            if (!voices[i].Loops) voices[i].Skip((int)(hang.TotalSeconds * SoundData.Rate));
    }
}
