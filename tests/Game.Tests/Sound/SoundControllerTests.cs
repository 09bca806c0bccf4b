/*
 * Tests which sounds start, refuse to start and stop, on a mixer whose output is silent. The
 * constructor builds a pool of three audio sources around the sound controller, and the tests move
 * time on with Frames and then ask the controller or the music source what is playing. Options,
 * controllers and preferences are shared static state, so the constructor sets up a new Options
 * and controller before each test.
 */
using Noxa.Assets;

namespace Noxa.Tests.Sound;

public sealed class SoundControllerTests : GameTest
{
    private const int PoolSize = 3;

    private readonly AudioMixer mixer;
    private readonly SoundController sounds;
    /// <summary>
    /// All three clips have the same name and content, so the tests only hold if the controller
    /// tells clips apart by something other than their name.
    /// </summary>
    private readonly AudioClip first = Clip(), second = Clip(), third = Clip();

    public SoundControllerTests()
    {
        mixer = new AudioMixer(World, new SilentOutput());
        Options.instance = new Options(new PlayerPrefsWrapper());
        var player = new SceneObject("Sounds");
        // These sources are the whole pool: while three sounds play, a fourth finds no source.
        for (int i = 0; i < PoolSize; i++) player.Add<AudioSource>();
        player.With<SoundController>().Enter();
        sounds = SoundController.instance!;
    }

    public override void Dispose()
    {
        base.Dispose();
        mixer.Dispose();
    }

    /// <summary>
    /// The second call for the first clip in one frame takes no source, but the call a frame later
    /// does. The pool then holds first, first and second, so third is turned away and no running
    /// loop is cut off for it.
    /// </summary>
    [Fact]
    public void AClipStartsOnceAFrameAndNothingIsCutOffForIt()
    {
        sounds.PlaySound(null, loop: false);
        sounds.PlaySound(first, loop: true);
        sounds.PlaySound(first, loop: true);
        Frames();
        sounds.PlaySound(first, loop: true);
        sounds.PlaySound(second, loop: true);
        sounds.PlaySound(third, loop: false);
        Assert.False(sounds.WasPlayedInThisFrame(third));
        Assert.False(sounds.IsPlayingAudioClip(third));

        // A source set free in between serves in the same frame.
        sounds.StopSound(second);
        // The second clip has already started in this frame, so it is refused although its source
        // is free again. That leaves the source to the third clip.
        sounds.PlaySound(second, loop: true);
        Assert.False(sounds.IsPlayingAudioClip(second));
        sounds.PlaySound(third, loop: false);
        Assert.True(sounds.IsPlayingAudioClip(third));

        // One call stops one source. The first clip plays on two, so it is still heard after the
        // first stop and gone after the second.
        sounds.StopSound(first);
        Assert.True(sounds.IsPlayingAudioClip(first));
        sounds.StopSound(first);
        Assert.False(sounds.IsPlayingAudioClip(first));
    }

    /// <summary>
    /// Nine starts on three sources only succeed if ended clips give theirs back. A clip lasts a
    /// twentieth of a second, which the five frames between starts outlast.
    /// </summary>
    [Fact]
    public void SourcesComeBackWhenTheirSoundHasEnded()
    {
        for (int i = 0; i < 3 * PoolSize; i++)
        {
            sounds.PlaySound(first, loop: false);
            Assert.True(sounds.IsPlayingAudioClip(first));
            Frames(5);
        }
        Frames(10);
        Assert.False(sounds.IsPlayingAudioClip(first));
    }

    [Fact]
    public void SwitchedOffNothingStartsButWhatPlaysGoesOn()
    {
        // The clip loops, so it can't end by itself and only StopSound explains the silence at the
        // end.
        sounds.PlaySound(first, loop: true);
        Options.instance!.SoundEnabled = false;
        sounds.PlaySound(second, loop: false);
        Frames();
        Assert.False(sounds.IsPlayingAudioClip(second));
        Assert.True(sounds.IsPlayingAudioClip(first));
        sounds.StopSound(first);
        Assert.False(sounds.IsPlayingAudioClip(first));
    }

    [Fact]
    public void MusicGoesOnOverScenesUntilOneNamesAnotherTune()
    {
        var screen = new SceneObject("Screen").Containing(MusicController.Build(Music.Start)).Enter();
        var source = MusicController.instance!.GetComponent<AudioSource>()!;
        screen.Destroy();
        Frames();
        Assert.True(source.IsPlaying);

        // A second controller with the same tune destroys itself on entering, but hands its volume
        // to the one that plays on.
        var later = MusicController.Build(Music.Start, volume: .7f).Enter();
        Assert.True(later.IsDestroyed);
        Assert.Equal(.7f, source.Volume);
        Options.instance!.MusicEnabled = false;
        Frames();
        Assert.False(source.IsPlaying);
        // While music is off a new tune is only taken over; switching music on again starts that
        // one.
        MusicController.Build(Music.Nightmare).Enter();
        Assert.False(source.IsPlaying);
        Options.instance!.MusicEnabled = true;
        Frames();
        Assert.True(source.IsPlaying);
        Assert.Equal(Music.Nightmare, source.Clip!.Name);
    }

    [Fact]
    public void ButtonsSoundAndAnOptionShowsWhenItIsOff()
    {
        var mark = new SceneObject("Disabled");
        var option = new SceneObject("Option").Containing(new SceneObject("Image").Containing(mark)).Enter().Add<SoundOptionController>();
        var button = new SceneObject("Button").With<Button>()
            .With<SoundTrigger>(it => (it.OnEnabled, it.OnClick) = (first, second)).Enter();
        new SceneObject("No button").With<SoundTrigger>(it => it.OnClick = third).Enter();
        Assert.True(sounds.IsPlayingAudioClip(first));
        Frames();
        Assert.False(mark.Active);
        button.GetComponent<Button>()!.Click();
        Assert.True(sounds.IsPlayingAudioClip(second));
        option.ToggleSoundEnabled();
        Assert.True(mark.Active);
        // The default of 1 tells a stored 0 from a missing entry.
        Assert.Equal(0, Machine.Preferences.GetInt("Noxa.SoundEnabled", 1));
        // An inactive option doesn't follow the setting, so its mark stays as it was.
        option.SceneObject.Active = false;
        Options.instance!.SoundEnabled = true;
        Assert.True(mark.Active);
    }

    [Fact]
    public void TheMatchesOfACascadeClimbAndStayOnTop()
    {
        var matches = SoundSeries.Matches();
        var heard = Enumerable.Range(0, 10).Select(_ => matches.Next().Name).ToArray();
        // The series climbs from the first match sound to the eighth and stays there: calls eight,
        // nine and ten all give Match8.
        Assert.Equal([Sounds.Match1, Sounds.Match2], heard[..2]);
        Assert.Equal([Sounds.Match8, Sounds.Match8, Sounds.Match8], heard[7..]);
        matches.StartAgain();
        Assert.Equal(Sounds.Match1, matches.Next().Name);
    }

    private static AudioClip Clip() =>
        new("clip", new SoundData { Role = SoundRole.Effect, Length = SoundData.Rate / 20, Samples = new short[SoundData.Rate / 10] });
}
