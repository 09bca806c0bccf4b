namespace Noxa.Engine;

/// <summary>Plays clips from a scene object; it falls silent with its object.</summary>
public sealed class AudioSource : Component
{
    /// <summary>What <see cref="Play"/> plays. Changing it does not stop what sounds already.</summary>
    public AudioClip? Clip { get; set; }

    public bool Loop { get; set; }

    public float Volume { get; set; } = 1;

    /// <summary>True while anything of this source sounds.</summary>
    public bool IsPlaying => AudioMixer.Running?.IsPlaying(this) == true;

    /// <summary>Starts the clip from its beginning, also when it plays already.</summary>
    public void Play()
    {
        if (!IsRunning || AudioMixer.Running is not { } mixer || Clip is null) return;
        mixer.Stop(this, Clip);
        mixer.Start(this, Clip, Loop, share: 1);
    }

    /// <summary>Plays a clip once, over whatever else this source plays.</summary>
    public void PlayOneShot(AudioClip? clip, float volume = 1)
    {
        if (IsRunning && clip is not null) AudioMixer.Running?.Start(this, clip, loop: false, volume);
    }

    public void Stop() => AudioMixer.Running?.Stop(this);

    protected override void OnDisable() => Stop();
}
