/*
 * Checks how PreferencesFile keeps values in a JSON file, survives damaged or half-written files,
 * and is saved by a running game. The tests write with one instance and read with a new one, so
 * that what they see has gone through the disk.
 */
using Noxa.Engine;

namespace Noxa.Tests.Storage;

public sealed class PreferencesFileTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("preferences").FullName;

    /// <summary>
    /// The folder "deeper" does not exist at first, so Save has to create it.
    /// </summary>
    private string FilePath => Path.Combine(folder, "deeper", "preferences.json");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void ValuesComeBackWithTheirKind()
    {
        var written = new PreferencesFile(FilePath);
        written.SetString("name", "5");
        written.SetString("quotes", "\"ä\"\n{}");
        written.SetInt("count", int.MinValue);
        written.SetInt("gone", 1);
        written.DeleteKey("gone");
        // Setting and deleting change only memory; the file appears with Save.
        Assert.False(File.Exists(FilePath));
        written.Save();

        var read = new PreferencesFile(FilePath);
        Assert.Equal("5", read.GetString("name"));
        // The text "5" is not converted to a number: asking for the wrong kind gives the default,
        // here 7.
        Assert.Equal(7, read.GetInt("name", 7));
        Assert.Equal("\"ä\"\n{}", read.GetString("quotes"));
        Assert.Equal(int.MinValue, read.GetInt("count"));
        Assert.Equal("none", read.GetString("count", "none"));
        Assert.False(read.HasKey("gone"));
    }

    [Fact]
    public void ADamagedFileIsSetAsideAndReplaced()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(FilePath)!);
        // The JSON breaks off in the middle of a key. Even the complete count before it is not
        // rescued, so 0 comes back and the file is kept under ".bad".
        File.WriteAllText(FilePath, "{\"count\": 3, \"na");
        var preferences = new PreferencesFile(FilePath);
        Assert.Equal(0, preferences.GetInt("count"));
        Assert.True(File.Exists(FilePath + ".bad"));
        preferences.SetInt("count", 4);
        preferences.Save();
        Assert.Equal(4, new PreferencesFile(FilePath).GetInt("count"));

        // A ".t" file stands for a save that was cut short. A broken one is passed over and the
        // main file's 4 counts; a whole one, below, wins with its 5.
        File.WriteAllText(FilePath + ".t", "{\"count\": 5, \"na");
        Assert.Equal(4, new PreferencesFile(FilePath).GetInt("count"));
        File.WriteAllText(FilePath + ".t", "{\"count\": 5}");
        Assert.Equal(5, new PreferencesFile(FilePath).GetInt("count"));
    }

    [Fact]
    public void ARunSavesThemNowAndThenOnPauseAndAtItsEnd()
    {
        using (var host = new TestHost())
        {
            Machine.Preferences = new PreferencesFile(FilePath);
            Machine.Preferences.SetInt("count", 1);
            // Nobody calls Save here, so the value can only reach the disk by the run's own
            // regular saving.
            host.Wait(11);
            Assert.Equal(1, new PreferencesFile(FilePath).GetInt("count"));
            Machine.Preferences.SetInt("count", 2);
            GameRun.Current!.Pause(true);
            Assert.Equal(2, new PreferencesFile(FilePath).GetInt("count"));
            // This last change is neither waited for nor paused on; leaving the using block, which
            // disposes the host, has to write it.
            Machine.Preferences.SetInt("count", 3);
        }
        Assert.Equal(3, new PreferencesFile(FilePath).GetInt("count"));
    }
}
