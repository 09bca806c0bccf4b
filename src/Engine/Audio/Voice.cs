namespace Noxa.Engine;

/// <summary>
/// Plays one sound. The main thread fills a free voice and starts it; from then on the thread that mixes owns its place in the sound,
/// and frees the voice at the end. No lock is needed, and volumes glide, so that no change clicks.
/// </summary>
internal sealed class Voice
{
    private const int Free = 0, Playing = 1, Stopping = 2;

    /// <summary>From loud to silent; also how fast volumes change.</summary>
    private const float GlideSeconds = .02f;

    /// <summary>Who goes on from a tune that hasn't ended hears it go.</summary>
    private const float FarewellSeconds = .3f;

    private int state;
    private ClipSamples samples = null!;
    private int position, length;
    private float gain;
    private float glide;
    private float volume;

    public AudioClip? Clip { get; private set; }

    public AudioSource? Source { get; private set; }

    public bool Loops { get; private set; }

    /// <summary>Of this play alone; the source has a volume of its own.</summary>
    public float Share { get; private set; }

    public bool IsPlaying => Volatile.Read(ref state) == Playing;

    public bool IsFree => Volatile.Read(ref state) == Free;

    public float Volume { get => volume; set => Volatile.Write(ref volume, value); }

    public void Start(AudioSource source, AudioClip clip, bool loop, float share, float startVolume, bool isHeard)
    {
        (Source, Clip, Share, Loops) = (source, clip, share, loop);
        (position, length, gain, volume, glide) = (0, clip.Moments, startVolume, startVolume, StepFor(GlideSeconds));
        if (isHeard) samples = clip.Hold();
        Volatile.Write(ref state, Playing);
    }

    public void Stop() => Interlocked.CompareExchange(ref state, Stopping, Playing);

    /// <summary>Stops as one turns down a tune, not as one lets go of a key.</summary>
    public void FadeAway()
    {
        Volatile.Write(ref glide, StepFor(FarewellSeconds));
        Stop();
    }

    /// <summary>Lets go of the clip of a sound that has ended. For the main thread.</summary>
    public void Tidy()
    {
        if (Clip is null || !IsFree) return;
        if (samples is not null) Clip.Release();
        (Source, Clip, samples) = (null, null, null!);
    }

    /// <summary>Ends at once. Only when no thread mixes any more.</summary>
    public void Abandon()
    {
        Volatile.Write(ref state, Free);
        Tidy();
    }

    /// <summary>Adds the next moments to the target, which holds left and right by turns.</summary>
    public void Mix(Span<float> target)
    {
        int now = Volatile.Read(ref state);
        if (now == Free) return;
        float wanted = now == Stopping ? 0 : Volatile.Read(ref volume);
        while (target.Length > 0)
        {
            if (position == samples.Length && !Rewind()) return;
            int count = Math.Min(target.Length / SoundData.Channels, samples.Ready - position);
            // The tune is still being unpacked: it waits.
            if (count <= 0) break;
            Add(samples.Values.Slice(position * SoundData.Channels, count * SoundData.Channels), target, wanted);
            position += count;
            target = target[(count * SoundData.Channels)..];
        }
        if (now == Stopping && (gain == 0 || target.Length > 0)) Volatile.Write(ref state, Free);
    }

    /// <summary>Goes on without making a sound.</summary>
    public void Skip(int count)
    {
        int now = Volatile.Read(ref state);
        if (now == Stopping) Volatile.Write(ref state, Free);
        if (now != Playing) return;
        position += count;
        while (position >= length)
        {
            position -= length;
            if (!Loops || length == 0)
            {
                Volatile.Write(ref state, Free);
                return;
            }
        }
    }

    /// <summary>Waits until the whole sound is unpacked: for who must not miss any.</summary>
    public void WaitForSamples()
    {
        if (!IsFree && samples.Ready < samples.Length) SpinWait.SpinUntil(() => samples.Ready == samples.Length);
    }

    private static float StepFor(float seconds) => 1 / (seconds * SoundData.Rate);

    private bool Rewind()
    {
        position = 0;
        if (Loops && samples.Length > 0) return true;
        Volatile.Write(ref state, Free);
        return false;
    }

    private void Add(ReadOnlySpan<short> source, Span<float> target, float wanted)
    {
        const float Scale = 1f / short.MaxValue;
        int i = 0;
        for (; i < source.Length && gain != wanted; i += 2)
        {
            gain = gain < wanted ? Math.Min(wanted, gain + glide) : Math.Max(wanted, gain - glide);
            target[i] += source[i] * (gain * Scale);
            target[i + 1] += source[i + 1] * (gain * Scale);
        }
        float level = gain * Scale;
        if (level == 0) return;
        for (; i < source.Length; i++) target[i] += source[i] * level;
    }
}
