namespace Noxa.Engine;

/// <summary>
/// A sound that sources play. Its file is read at first use; a tune takes memory only while it plays.
/// A clip that can't be read is reported once and stays silent.
/// </summary>
public sealed class AudioClip
{
    private static readonly Dictionary<string, AudioClip> Known = [];

    private readonly Func<SoundData> load;
    private volatile Lazy<SoundData> data;
    private ClipSamples? samples;
    private int holders;

    private AudioClip(string name, Func<SoundData> load)
    {
        (Name, this.load) = (name, load);
        data = new Lazy<SoundData>(load);
    }

    public AudioClip(string name, SoundData data) : this(name, () => data)
    {
    }

    public string Name { get; }

    /// <summary>In seconds.</summary>
    public float Length => Moments / (float)SoundData.Rate;

    public SoundRole Role => data.Value.Role;

    internal int Moments => data.Value.Length;

    internal bool IsTune => Role is SoundRole.Music or SoundRole.Jingle;

    /// <summary>The frame in which it was last started, and by whom: clips outlive a run, and each run counts its frames anew.</summary>
    internal (AudioMixer? Mixer, int Frame) Started { get; set; }

    /// <summary>The baked sound of that name; always the same clip.</summary>
    public static AudioClip Named(string name)
    {
        lock (Known)
        {
            if (!Known.TryGetValue(name, out var clip)) Known[name] = clip = new AudioClip(name, () => Load(name));
            return clip;
        }
    }

    /// <summary>Frees the samples of all that isn't heard; they are read again at their next use.</summary>
    public static void ForgetUnused()
    {
        lock (Known)
            foreach (var clip in Known.Values)
                if (clip is { holders: 0, data.IsValueCreated: true })
                    (clip.samples, clip.data) = (null, new Lazy<SoundData>(clip.load));
    }

    /// <summary>Reads its file on another thread, so that no frame has to.</summary>
    public void Prefetch()
    {
        if (!data.IsValueCreated) ThreadPool.QueueUserWorkItem(static sound => _ = sound.Value, data, preferLocal: false);
    }

    public override string ToString() => Name;

    internal ClipSamples Hold()
    {
        holders++;
        return samples ?? Prepare(data.Value);
    }

    internal void Release()
    {
        if (--holders == 0 && data.Value.Packets.Length > 0) Interlocked.Exchange(ref samples, null)!.Leave();
    }

    private ClipSamples Prepare(SoundData sound)
    {
        if (sound.Packets.Length == 0) return samples = new ClipSamples(sound.Samples);
        // One user is the clip, the other the thread that unpacks.
        var target = samples = new ClipSamples(sound.Length, users: 2);
        Task.Run(() => Unpack(sound, target));
        return target;
    }

    private void Unpack(SoundData sound, ClipSamples target)
    {
        try
        {
            TuneDecoder.Decode(sound, target, goesOn: () => ReferenceEquals(Volatile.Read(ref samples), target));
        }
        catch (Exception error)
        {
            Logger.LogException(error, Name);
            target.Ready = target.Length;
        }
        target.Leave();
    }

    private static SoundData Load(string name)
    {
        try
        {
            return SoundData.Load(ContentFolder.Sound(name));
        }
        catch (ContentException error)
        {
            Logger.LogError(error.Message);
            return new SoundData { Role = SoundRole.Effect, Length = 0 };
        }
    }
}
