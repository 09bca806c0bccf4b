/*
 * Plays each tune through the mixer into a recorder and looks for a click where the loop starts
 * over. A second test loads every named sound and checks the role of three of them. The names come
 * by reflection from the constants of Sounds and Music, so a new constant is tested without a
 * change here.
 */
using System.Reflection;
using Noxa.Assets;

namespace Noxa.Tests.Sound;

public sealed class BakedSoundTests
{
    public static TheoryData<string> Tunes => new(All(typeof(Music)).Where(name => !name.StartsWith("jingle")));

    /// <summary>A tune is packed with losses, so its loop has to be listened to after unpacking.</summary>
    [Theory]
    [MemberData(nameof(Tunes))]
    public void TunesComeRoundWithoutATick(string name)
    {
        const int Around = SoundData.Rate / 20;
        using var world = new World();
        var recorder = new AudioRecorder();
        using var mixer = new AudioMixer(world, recorder);
        var source = new SceneObject().Enter().Add<AudioSource>();
        source.Clip = AudioClip.Named(name);
        source.Loop = true;
        source.Play();
        // Counted in frames; the recording holds two samples for each, hence the factors of 2
        // below.
        int whole = (int)(source.Clip.Length * SoundData.Rate);
        while (recorder.Samples.Length / 2 < whole + 2 * Around) world.Step(.05);

        var samples = recorder.Samples;
        double seam = 0, elsewhere = 0;
        for (int at = whole - Around; at < whole + Around; at++)
        {
            // The second difference is 0 on a straight line and leaps at a break: 0, 0, 0.5 gives
            // 0.5.
            double bend = Math.Abs(samples[at * 2 - 2] - 2 * samples[at * 2] + samples[at * 2 + 2]);
            if (Math.Abs(at - whole) < 4) seam = Math.Max(seam, bend);
            else elsewhere = Math.Max(elsewhere, bend);
        }
        Assert.InRange(seam, 0, elsewhere + .002);
        // Silence has no tick either, so it would pass the check above.
        Assert.True(Loudness(samples) > .02, "The tune can't be heard.");
    }

    [Fact]
    public void EverySoundCanBePlayed()
    {
        foreach (string name in All(typeof(Sounds)).Concat(All(typeof(Music))))
            Assert.True(AudioClip.Named(name).Length > 0, name);
        Assert.Equal(SoundRole.Accent, AudioClip.Named(Sounds.Star1).Role);
        Assert.Equal(SoundRole.Effect, AudioClip.Named(Sounds.Match1).Role);
        Assert.Equal(SoundRole.Jingle, AudioClip.Named(Music.JingleLevelWon).Role);
    }

    private static IEnumerable<string> All(Type constants) =>
        constants.GetFields(BindingFlags.Public | BindingFlags.Static).Select(field => (string)field.GetValue(null)!);

    private static double Loudness(ReadOnlySpan<float> samples)
    {
        double sum = 0;
        foreach (float sample in samples) sum += sample * sample;
        return Math.Sqrt(sum / samples.Length);
    }
}
