/*
 * Checks what the logger lets through, by category, by level and as a whole, and how it dumps text
 * to files. The tests set preferences or levels, then read from Logged what arrived.
 */
namespace Noxa.Tests;

public class LoggerTests : TestRun
{
    [Fact]
    public void CategoriesSpeakOnlyWhenSwitchedOn()
    {
        Logger.Log(Logger.Category.Store, "too early");
        // Here 2 means off and 1 means on. Store has no setting and speaks once the settings are
        // loaded.
        Machine.Preferences.SetInt("Noxa.Logger.Build", 2);
        Logger.LoadSettings();
        Logger.Log(Logger.Category.Build, "off");
        Logger.Log(Logger.Category.Store, "on");
        Assert.Equal((Logger.Level.Info, "[Store] on"), Assert.Single(Logged));

        Machine.Preferences.SetInt("Noxa.Logger.Build", 1);
        // The changed preference is not yet picked up at 4.9 seconds, but it is at 5.
        RealtimeSinceStartup = 4.9;
        Logger.UpdateSettings();
        Assert.False(Logger.GetCategoryEnabled(Logger.Category.Build));
        RealtimeSinceStartup = 5;
        Logger.UpdateSettings();
        Assert.True(Logger.GetCategoryEnabled(Logger.Category.Build));
    }

    [Fact]
    public void LevelsSilenceWhatLiesBelowThem()
    {
        Logger.SetLevel(Logger.Level.Warning);
        Logger.Log("a");
        Logger.LogWarning("b");
        Logger.LogException(new FormatException("c"));
        Assert.Equal([Logger.Level.Warning, Logger.Level.Exception], Logged.Select(entry => entry.Level));
        Logger.SetEnabled(false);
        Logger.LogException(new FormatException("d"));
        Assert.Equal(2, Logged.Count);
    }

    [Fact]
    public void DumpsLandAmongTheLogsAndNeverFail()
    {
        Logger.DumpToFile("request.txt", "a longer text");
        Logger.DumpToFile("request.txt", "abc");
        // The shorter dump replaces the longer one entirely, with no "onger text" left behind. The
        // first three bytes are the UTF-8 byte order mark.
        Assert.Equal([0xEF, 0xBB, 0xBF, .. "abc"u8], File.ReadAllBytes(Path.Combine(PersistentData, "Logs", "request.txt")));
        Logger.DumpToFile(PersistentData, "a folder cannot be written");
        Assert.Empty(Logged);
    }
}
