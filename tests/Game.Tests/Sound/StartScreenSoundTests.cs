/*
 * Starts the game through its launcher with a recorder as its output and measures how loud the
 * last moments were. The test class itself serves as the game's folders: a temporary one for data
 * and cache, the real content for the rest.
 */
using Noxa.Assets;

namespace Noxa.Tests.Sound;

/// <summary>The whole game from its first frame, with ears.</summary>
public sealed class StartScreenSoundTests : IFolders, IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("sounds").FullName;

    public string PersistentData => folder;

    public string TemporaryCache => folder;

    public string StreamingAssets => ContentFolder.Root;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void TheStartScreenPlaysItsTuneAndItsButtonsSoundUnlessSwitchedOff()
    {
        var ears = new AudioRecorder();
        using var host = new TestHost(ears: ears);
        Machine.Folders = this;
        Machine.Texts = new TextFolder(Path.Combine(ContentFolder.Root, "texts"));
        Launcher.Begin();
        host.WaitUntil(() => MusicController.instance.IsAlive(), atMostSeconds: 60);
        host.Wait(1);
        Assert.Equal(Music.Start, MusicController.instance!.Music!.Name);
        Assert.True(Loudness(ears, seconds: .5) > .01);

        Options.instance!.MusicEnabled = false;
        // The wait is longer than the stretch measured, so the tune's last samples lie outside it.
        host.Wait(.5);
        Assert.Equal(0, Loudness(ears, seconds: .2));
        host.Find<Button>().Click();
        host.Step(6);
        Assert.True(Loudness(ears, seconds: .05) > 0);

        Options.instance.SoundEnabled = false;
        // The earlier click has to fade out first, or its rest would count as sound.
        host.Wait(3);
        host.Find<Button>().Click();
        host.Step(6);
        Assert.Equal(0, Loudness(ears, seconds: .05));
    }

    private static double Loudness(AudioRecorder ears, double seconds)
    {
        // Seconds become whole sample frames before they are multiplied by the channels, so the
        // cut never splits a frame. The recording must be at least that long. The result is the
        // root mean square: samples of .5 and -.5 give .5.
        var samples = ears.Samples[^((int)(seconds * SoundData.Rate) * SoundData.Channels)..];
        double sum = 0;
        foreach (float sample in samples) sum += sample * sample;
        return Math.Sqrt(sum / samples.Length);
    }
}
