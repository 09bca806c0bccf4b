namespace Noxa;

/// <summary>
/// Names the music of its scene. The first one plays it for the whole run; those of later scenes only hand over their tune, which
/// begins at once unless it plays already.
/// </summary>
public sealed class MusicController : Component
{
    public static MusicController? instance;

    public AudioClip? Music;

    public float Volume = 1;

    private AudioSource Source = null!;

    private static bool IsMusicOff => Options.instance is { IsMusicEnabled: false } or { IsMuted: true };

    /// <param name="music">A name of <see cref="Assets.Music"/>.</param>
    /// <param name="volume">Levels turn the music down, to leave room for the board.</param>
    public static SceneObject Build(string music, float volume = 1) => new SceneObject("Music")
        .With<AudioSource>(it => it.Loop = true)
        .With<MusicController>(it => (it.Music, it.Volume) = (AudioClip.Named(music), volume));

    protected override void Awake()
    {
        var former = instance;
        if (this.Claim(ref instance))
        {
            Source = GetComponent<AudioSource>() ?? SceneObject.Add<AudioSource>();
            SwitchTo(Music, Volume);
        }
        else former!.SwitchTo(Music, Volume);
    }

    protected override void Update()
    {
        if (Options.instance is null || Source.IsPlaying != IsMusicOff) return;
        if (IsMusicOff) Source.Stop();
        else Source.Play();
    }

    private void SwitchTo(AudioClip? music, float volume)
    {
        AudioMixer.Running?.EndJingles();
        Source.Volume = volume;
        if (Source.Clip == music) return;
        Source.Stop();
        Source.Clip = music;
        // Who has switched the music off must not hear even its first moment.
        if (!IsMusicOff) Source.Play();
    }
}
