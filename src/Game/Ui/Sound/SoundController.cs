namespace Noxa;

/// <summary>Plays all sound effects, on the audio sources of its own object: as many at once as it has sources.</summary>
public sealed class SoundController : Component
{
    public static SoundController? instance;

    private readonly Queue<AudioSource> availableSources = new();
    private readonly List<AudioClip> playedInThisFrame = [];
    private readonly List<AudioSource> currentlyPlayed = [];

    private AudioSource[] Sources = [];

    /// <summary>The object that plays the effects of a whole run.</summary>
    public static SceneObject Build()
    {
        var player = new SceneObject("Sounds");
        for (int i = 0; i < AudioMixer.MostEffects; i++) player.Add<AudioSource>();
        return player.With<SoundController>().With<ControlVoices>();
    }

    /// <summary>Plays an effect of <see cref="Assets.Sounds"/> once, if the run has a player.</summary>
    public static void Say(string sound)
    {
        if (instance.IsAlive()) instance.PlaySound(AudioClip.Named(sound), loop: false);
    }

    /// <summary>
    /// Nothing sounds when the clip is missing, sound is off, the clip began in this frame already, or all sources are busy.
    /// </summary>
    /// <param name="loop">Plays until <see cref="StopSound"/>.</param>
    public void PlaySound(AudioClip? clip, bool loop)
    {
        if (clip is null || Options.instance is not { IsSoundEnabled: true, IsMuted: false } || WasPlayedInThisFrame(clip)) return;
        if (GetAvailableSource() is not { } source) return;
        playedInThisFrame.Add(clip);
        source.Clip = clip;
        source.Loop = loop;
        if (loop) source.Play();
        else source.PlayOneShot(clip);
        currentlyPlayed.Add(source);
    }

    /// <summary>Stops the one that began first, if several play the clip.</summary>
    public void StopSound(AudioClip? clip)
    {
        foreach (var source in currentlyPlayed)
        {
            if (clip is null || source.Clip != clip) continue;
            source.Stop();
            Free(source);
            currentlyPlayed.Remove(source);
            return;
        }
    }

    public bool IsPlayingAudioClip(AudioClip clip)
    {
        foreach (var source in currentlyPlayed)
            if (source.Clip == clip) return true;
        return false;
    }

    public bool WasPlayedInThisFrame(AudioClip clip) => playedInThisFrame.Contains(clip);

    public AudioSource? GetAvailableSource() => availableSources.TryDequeue(out var source) ? source : null;

    protected override void Awake()
    {
        if (!this.Claim(ref instance)) return;
        Sources = [.. SceneObject.GetComponents<AudioSource>()];
        foreach (var source in Sources) availableSources.Enqueue(source);
    }

    protected override void LateUpdate()
    {
        playedInThisFrame.Clear();
        for (int i = currentlyPlayed.Count - 1; i >= 0; i--)
        {
            if (currentlyPlayed[i].IsPlaying) continue;
            Free(currentlyPlayed[i]);
            currentlyPlayed.RemoveAt(i);
        }
    }

    private void Free(AudioSource source)
    {
        source.Clip = null;
        availableSources.Enqueue(source);
    }
}
