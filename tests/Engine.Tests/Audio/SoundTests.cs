/*
 * Checks the mixer by recording its output and measuring it: Peak finds the loudest value of the
 * last frames, SteepestStep the biggest jump between neighbours, which a click would raise. A test
 * starts sounds on an AudioSource, lets the world run with Frames, sixty to the second, and then
 * measures. Tone makes the clips as sine waves of a known height, so two sounds at once show up as
 * a higher peak. Three tests near the end replace the recording mixer by one with another output.
 */
using System.Diagnostics;
using System.Net.Sockets;
using System.Runtime.InteropServices;
using Noxa.Engine;

namespace Noxa.Tests.Audio;

/// <summary>Listens to what the mixer plays, frame for frame with the world's clock.</summary>
public sealed class SoundTests : WorldTest
{
    /// <summary>
    /// Counts moments, not values: a frame at 48 kHz has 800 of them, and each holds one value per
    /// channel.
    /// </summary>
    private const int SamplesPerFrame = SoundData.Rate / 60;
    private const float Loudness = .25f;

    private readonly AudioRecorder recorder = new();
    private readonly AudioMixer mixer;
    private readonly AudioSource source;

    public SoundTests()
    {
        mixer = new AudioMixer(World, recorder);
        source = new SceneObject("speaker").Enter().Add<AudioSource>();
    }

    public override void Dispose()
    {
        // The mixer was made on the World of the base class, so it goes first. Some tests have
        // disposed it already, so a second Dispose must do no harm.
        mixer.Dispose();
        base.Dispose();
    }

    [Fact]
    public void ALoopHasNoSeamAndStopsWithoutAClick()
    {
        // A tenth of a second is 6 frames and ten whole waves, so the 30 frames below cross the
        // loop's joint several times, where a missing sample would show as a step.
        source.Clip = Tone(seconds: .1f);
        source.Loop = true;
        source.Play();
        Frames(30);
        Assert.Equal(Loudness, Peak(), .01f);
        Assert.True(source.IsPlaying);

        source.Stop();
        Assert.False(source.IsPlaying);
        Frames(3);
        Assert.Equal(0, Peak(lastFrames: 1));
        // The steepest step of the tone itself is 2π × 100 Hz / 48 kHz of its height.
        Assert.InRange(SteepestStep(), 0, Loudness * .02f);
    }

    [Fact]
    public void AHiddenGameFallsSilentAndGoesOnWithoutAClick()
    {
        source.Clip = Tone(seconds: 1);
        source.Play();
        // Ten frames before the pause and 45 after it use 55 of the clip's 60. If the 40 hidden
        // frames counted too, the last 30 would be silent.
        Frames(10);
        mixer.Pause(true);
        Frames(40);
        // The first ten hidden frames are left out, because the sound may still be fading then.
        Assert.Equal(0, Peak(lastFrames: 30));
        mixer.Pause(false);
        // It has held its breath: more than half of the second is still to come.
        Frames(45);
        Assert.Equal(Loudness, Peak(lastFrames: 30), .01f);
        Assert.InRange(SteepestStep(), 0, Loudness * .02f);
    }

    [Fact]
    public void ANewJingleEndsTheOneBeforeAndBothEndForWhoeverGoesOn()
    {
        var other = new SceneObject().Enter().Add<AudioSource>();
        source.PlayOneShot(Tone(seconds: 3, role: SoundRole.Jingle));
        Frames(10);
        other.PlayOneShot(Tone(seconds: 3, role: SoundRole.Jingle));
        // No frame has run since the second jingle began: IsPlaying changes at once, while the old
        // sound still needs frames to fade.
        Assert.Equal((false, true), (source.IsPlaying, other.IsPlaying));
        Frames(30);
        Assert.Equal(Loudness, Peak(lastFrames: 6), .01f);

        mixer.EndJingles();
        Frames(6);
        // After 6 frames the jingle must be on its way down but not gone, which tells a slow fade
        // from a cut. The next check wants silence from 20 frames after EndJingles on.
        Assert.InRange(Peak(lastFrames: 1), Loudness * .5f, Loudness * .8f);
        Frames(20);
        Assert.Equal(0, Peak(lastFrames: 6));
    }

    [Fact]
    public void ALoopThatManyAskForSoundsOnce()
    {
        // The sources share this one clip and start 3 frames apart, which is five whole waves.
        // Separate voices would therefore be in step and add up to three times the loudness.
        var clip = Tone(seconds: .1f);
        var others = Enumerable.Range(0, 3).Select(_ => new SceneObject().Enter().Add<AudioSource>()).ToArray();
        foreach (var other in others)
        {
            (other.Clip, other.Loop) = (clip, true);
            other.Play();
            Frames(3);
        }
        // The source that began the loop leaves first, and the sound must go on for the other two.
        others[0].Stop();
        Frames(10);
        Assert.Equal(Loudness, Peak(), .01f);
        Assert.Equal(Loudness, Peak(lastFrames: 5), .01f);
    }

    [Fact]
    public void VolumesGlideAndAPlayedClipStartsAgain()
    {
        source.Clip = Tone(seconds: 1);
        source.Play();
        Frames(10);
        source.Volume = .5f;
        Frames(10);
        Assert.Equal(Loudness / 2, Peak(lastFrames: 6), .01f);
        // The clip had run 20 of its 60 frames. Only a fresh start keeps it playing 58 frames from
        // here, and it must be over after 62.
        source.Play();
        Frames(58);
        Assert.True(source.IsPlaying);
        Frames(4);
        Assert.False(source.IsPlaying);
        Assert.InRange(SteepestStep(), 0, Loudness * .03f);
    }

    [Fact]
    public void AnEffectStartsOnceAFrameAndTheTwentyFifthIsDropped()
    {
        // Both calls get the same clip within one frame. Played twice it would peak at .5 instead
        // of .25.
        var clip = Tone(seconds: 1);
        source.PlayOneShot(clip);
        source.PlayOneShot(clip);
        Frames(10);
        Assert.Equal(Loudness, Peak(), .01f);

        var others = Enumerable.Range(0, 30).Select(_ => new SceneObject().Enter().Add<AudioSource>()).ToArray();
        // Tone makes a new clip each time, so the rule of once a frame doesn't apply here. One
        // place is still taken by the first effect, which has played 10 of its 60 frames, hence
        // MostEffects - 1.
        foreach (var other in others) other.PlayOneShot(Tone(seconds: 1, loudness: .001f));
        Assert.Equal(AudioMixer.MostEffects - 1, others.Count(other => other.IsPlaying));
        // Music always finds a place.
        others[^1].PlayOneShot(Tone(seconds: 1, role: SoundRole.Music));
        Assert.True(others[^1].IsPlaying);
    }

    [Fact]
    public void MusicMakesRoomForBigEffectsAndFallsSilentForJingles()
    {
        source.Clip = Tone(seconds: 1, role: SoundRole.Music);
        source.Loop = true;
        source.Play();
        Frames(30);
        // Loudness 0 keeps the accent out of the recording, so the peak measures the music alone.
        source.PlayOneShot(Tone(seconds: .1f, loudness: 0, role: SoundRole.Accent));
        Frames(25);
        Assert.Equal(Loudness * .63f, Peak(lastFrames: 10), .01f);
        Frames(60);
        Assert.Equal(Loudness, Peak(lastFrames: 10), .01f);

        source.PlayOneShot(Tone(seconds: 1, loudness: 0, role: SoundRole.Jingle));
        Frames(16);
        Assert.Equal(0, Peak(lastFrames: 2));
        // The jingle lasts 60 frames. This is 86 frames after its start and the last 20 are still
        // silent, so the music waits a while before it returns.
        Frames(60 + 10);
        Assert.Equal(0, Peak(lastFrames: 20));
        Frames(70);
        Assert.Equal(Loudness, Peak(lastFrames: 10), .01f);
    }

    [Fact]
    public void TheSumOfManySoundsNeverCracks()
    {
        // Ten tones in step would reach 10 × .25 = 2.5. The mixer must hold that within 1 and
        // still stay loud.
        for (int i = 0; i < 10; i++) new SceneObject().Enter().Add<AudioSource>().PlayOneShot(Tone(seconds: .5f));
        Frames(20);
        Assert.InRange(Peak(), .9f, 1f);
    }

    [Fact]
    public void NothingPlaysWithoutAClipOrWithoutItsObject()
    {
        source.Play();
        source.PlayOneShot(null);
        Assert.False(source.IsPlaying);

        source.Clip = Tone(seconds: 1);
        source.Play();
        Frames(5);
        source.SceneObject.Active = false;
        source.Play();
        Assert.False(source.IsPlaying);
        Frames(3);
        Assert.Equal(0, Peak(lastFrames: 1));
        Assert.Empty(Errors);
    }

    [Fact]
    public void PlayingMakesNoGarbage()
    {
        // The recorder keeps what it hears, and its growing store would count as garbage.
        mixer.Dispose();
        using var silent = new AudioMixer(World, new SilentOutput());
        source.Clip = Tone(seconds: .05f);
        void Play()
        {
            source.Play();
            Frames(4);
        }
        // One round runs before the count, so that what is allocated only on first use isn't
        // measured. The clip lasts 3 frames and each round 4, so every round ends its sound.
        Play();
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 20; i++) Play();
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    [Fact]
    public void WithoutASoundCardSoundsStillEnd()
    {
        mixer.Dispose();
        using var device = new AudioMixer(World, AudioOutput.OpenDefault());
        source.PlayOneShot(Tone(seconds: .5f, loudness: 0)); // long enough not to be over at once on a busy machine
        Assert.True(source.IsPlaying);
        // A real output keeps its own time, so the loop sleeps between frames. It gives the half
        // second at least two seconds to end.
        for (int i = 0; i < 200 && source.IsPlaying; i++)
        {
            Thread.Sleep(10);
            Frames();
        }
        Assert.False(source.IsPlaying);
        Assert.Empty(Errors);
    }

    [Fact]
    public void ASoundServerThatHangsKeepsNobodyWaiting()
    {
        // Only Linux has one. It would be given up after half a minute.
        if (!OperatingSystem.IsLinux()) return;
        string address = Path.Combine(Path.GetTempPath(), Path.GetRandomFileName());
        using var server = new Socket(AddressFamily.Unix, SocketType.Stream, ProtocolType.Unspecified);
        server.Bind(new UnixDomainSocketEndPoint(address));
        // The socket listens but nobody accepts or answers, so a client can connect and then
        // waits.
        server.Listen();
        // This must be set before the output is opened, which happens inside the test called
        // below.
        _ = setenv("PULSE_SERVER", $"unix:{address}", 1);
        try
        {
            var watch = Stopwatch.StartNew();
            WithoutASoundCardSoundsStillEnd();
            Assert.InRange(watch.Elapsed.TotalSeconds, 0, 15);
        }
        finally
        {
            _ = unsetenv("PULSE_SERVER");
            File.Delete(address);
        }
    }

    /// <summary>100 Hz, so that a tenth of a second holds whole waves.</summary>
    private static AudioClip Tone(float seconds, float loudness = Loudness, SoundRole role = SoundRole.Effect)
    {
        // Length counts moments, while the array holds one value per channel for each. Dividing i
        // by Channels gives all channels of a moment the same value.
        int length = (int)(seconds * SoundData.Rate);
        var samples = new short[length * SoundData.Channels];
        for (int i = 0; i < samples.Length; i++)
            samples[i] = (short)(Math.Sin(2 * Math.PI * 100 * (i / SoundData.Channels) / SoundData.Rate) * loudness * short.MaxValue);
        return new AudioClip("tone", new SoundData { Role = role, Length = length, Samples = samples });
    }

    /// <summary>
    /// Gives the highest absolute value of the last frames, or of the whole recording if it is
    /// shorter. The default is the largest count whose product below still fits an int.
    /// </summary>
    private float Peak(int lastFrames = int.MaxValue / (SamplesPerFrame * SoundData.Channels))
    {
        var samples = recorder.Samples;
        int start = Math.Max(0, samples.Length - lastFrames * SamplesPerFrame * SoundData.Channels);
        float peak = 0;
        foreach (float sample in samples[start..]) peak = Math.Max(peak, Math.Abs(sample));
        return peak;
    }

    /// <summary>
    /// Compares each value with the one before it on the same channel, which lies Channels places
    /// back, over the whole recording.
    /// </summary>
    private float SteepestStep()
    {
        var samples = recorder.Samples;
        float steepest = 0;
        for (int i = SoundData.Channels; i < samples.Length; i++)
            steepest = Math.Max(steepest, Math.Abs(samples[i] - samples[i - SoundData.Channels]));
        return steepest;
    }

    /// <summary>The runtime's own environment isn't that of native libraries.</summary>
    [DllImport("libc")]
    private static extern int setenv(string name, string value, int replaces);

    [DllImport("libc")]
    private static extern int unsetenv(string name);
}
