namespace Noxa.Engine;

/// <summary>
/// Plays the sounds of the sources and keeps order among them: so many at once, each effect once a frame, and music that makes room.
/// The host makes one for its world.
/// </summary>
public sealed class AudioMixer : IDisposable
{
    /// <summary>Beyond these a new effect is dropped: nobody would miss it.</summary>
    public const int MostEffects = 24;

    /// <summary>One tune plays, one fades out, and a jingle may come over both.</summary>
    private const int MostTunes = 4;

    private readonly Voice[] voices = [.. Enumerable.Range(0, MostEffects + MostTunes).Select(_ => new Voice())];
    private readonly MusicLevel music = new();
    private readonly AudioOutput output;

    public AudioMixer(World world, AudioOutput output)
    {
        if (Running is not null) throw new InvalidOperationException("Another mixer is running: dispose it first.");
        Running = this;
        this.output = output;
        output.Open(voices);
        world.OnPhase(FramePhase.Input, Step);
    }

    public static AudioMixer? Running { get; private set; }

    /// <summary>Everything holds its breath, and goes on where it was.</summary>
    public void Pause(bool paused) => output.Pause(paused);

    /// <summary>Whoever has gone on to something else no longer wants to hear how the last thing ended.</summary>
    public void EndJingles()
    {
        foreach (var voice in voices)
            if (voice is { IsPlaying: true, Clip.Role: SoundRole.Jingle }) voice.FadeAway();
    }

    public void Dispose()
    {
        if (!ReferenceEquals(Running, this)) return;
        Running = null;
        output.Dispose();
        foreach (var voice in voices) voice.Abandon();
    }

    internal void Start(AudioSource source, AudioClip clip, bool loop, float share)
    {
        if (!clip.IsTune)
        {
            if (clip.Started == (this, Time.FrameCount)) return;
            clip.Started = (this, Time.FrameCount);
        }
        if (FindFree(clip.IsTune) is not { } voice) return;
        voice.Tidy();
        if (clip.Role == SoundRole.Accent) music.MakeRoom();
        // Two tunes at once are out of step.
        if (clip.Role == SoundRole.Jingle) EndJingles();
        bool isEcho = loop && FindLoop(clip) is not null;
        voice.Start(source, clip, loop, share, isEcho ? 0 : source.Volume * share * LevelOf(clip), output.IsHeard);
    }

    /// <param name="clip">Only this one; none: all of the source.</param>
    internal void Stop(AudioSource source, AudioClip? clip = null)
    {
        foreach (var voice in voices)
            if (ReferenceEquals(voice.Source, source) && (clip is null || ReferenceEquals(voice.Clip, clip))) voice.Stop();
    }

    internal bool IsPlaying(AudioSource source)
    {
        foreach (var voice in voices)
            if (voice.IsPlaying && ReferenceEquals(voice.Source, source)) return true;
        return false;
    }

    private Voice? FindFree(bool forTune)
    {
        var places = forTune ? voices.AsSpan(MostEffects) : voices.AsSpan(0, MostEffects);
        foreach (var voice in places)
            if (voice.IsFree) return voice;
        return null;
    }

    private void Step()
    {
        if (!ReferenceEquals(Running, this)) return;
        output.Advance(Time.UnscaledDeltaTime);
        bool jinglePlays = false;
        foreach (var voice in voices)
        {
            voice.Tidy();
            jinglePlays |= voice is { IsPlaying: true, Clip.Role: SoundRole.Jingle };
        }
        music.Step(Time.UnscaledDeltaTime, jinglePlays);
        foreach (var voice in voices)
            if (voice is { Source: { } source, Clip: { } clip })
                voice.Volume = voice.Loops && FindLoop(clip) != voice ? 0 : source.Volume * voice.Share * LevelOf(clip);
    }

    private float LevelOf(AudioClip clip) => clip.Role == SoundRole.Music ? music.Level : 1;

    /// <summary>The voice that is heard for all that loop the same clip: ten trembling things must not be ten times as loud.</summary>
    private Voice? FindLoop(AudioClip clip)
    {
        foreach (var voice in voices)
            if (voice is { IsPlaying: true, Loops: true } && ReferenceEquals(voice.Clip, clip)) return voice;
        return null;
    }
}
