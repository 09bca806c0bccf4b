/*
 * Checks how a player's progress through the levels is won, locked, merged, kept on disk and sent
 * on. Each test wins levels through Progress, moves the clock with Pass or opens the state anew
 * with Restart, and then reads back current level, score, stars and pending wins. What is read
 * after Restart has therefore come through the store and not from memory. Gates depend on both the
 * clock and UpdateLocks, so a test that lets time pass calls UpdateLocks or Restart before it
 * looks at a lock.
 */
namespace Noxa.Tests;

public class ProgressTests : PlayerRun
{
    /// <summary>
    /// xUnit makes a new instance for every case, so each starts with 40 levels; the expected last
    /// level of 40 below rests on this number.
    /// </summary>
    public ProgressTests() => FillUniverse(40);

    [Fact]
    public void EachWinOpensTheNextLevelAndKeepsTheBestOfAllResults()
    {
        Assert.Equal((1, 40), (Progress.CurrentLevel.ToInt(), Progress.LastLevel.ToInt()));
        // A win with score 0 leaves nothing to send, as the next line shows.
        Progress.WinLevel(Level.Min, 0, false, true);
        Assert.False(Progress.HasPendingWins());
        Progress.WinLevel(Level.Min, 250, false, true);
        // The lower score comes second on purpose: keeping the last result instead of the best
        // would give 150 below.
        Progress.WinLevel(Level.Min, 150, false, true);
        Restart();
        Assert.Equal((2, 250, 2),
            (Progress.CurrentLevel.ToInt(), Progress.GetScoreForLevel(Level.Min), Progress.GetStarsForLevel(Level.Min)));
        // Two wins of one level make one pending entry, and it carries the best score, 250.
        Assert.Equal((Level.Min, 250), Assert.Single(Progress.GetPendingWins()) is var (level, score) ? (level, score) : default);
        Assert.True(Progress.IsLevelUnlocked(new Level(2)));
        Assert.False(Progress.IsLevelUnlocked(new Level(3)));
    }

    /// <summary>
    /// A local win waits the full GateSeconds, while one from elsewhere waits the half that
    /// SetLevel gives level 20 below.
    /// </summary>
    [Theory]
    [InlineData(true, GateSeconds)]
    [InlineData(false, GateSeconds / 2)]
    public void TheGateBehindAnEpisodeOpensWithTime(bool isLocal, int seconds)
    {
        WinLevels(1, 19);
        Universe.SetLevel(new Level(20), 0, GateSeconds / 2, [100], false);
        Progress.WinLevel(new Level(20), 100, false, isLocal);
        // Level 20 is won, yet CurrentLevel stays at 20 until the gate opens.
        Assert.Equal((20, seconds, false),
            (Progress.CurrentLevel.ToInt(), Progress.GetSecondsToUnlockNextLevel(new Level(20)), Progress.CanProgress()));
        // One second short the gate must still be shut, and the single second after it must open
        // it, which pins the limit exactly.
        Pass(seconds - 1);
        Progress.UpdateLocks();
        Assert.False(Progress.IsLevelUnlocked(new Level(21)));
        Pass(1);
        Progress.UpdateLocks();
        Assert.Equal((21, true), (Progress.CurrentLevel.ToInt(), Progress.IsLevelUnlocked(new Level(21))));
        // Playing the level again shuts nothing.
        Progress.WinLevel(new Level(20), 100, false, isLocal);
        Assert.True(Progress.CanProgress());
    }

    [Fact]
    public void AClockSetBackKeepsNoGateShut()
    {
        WinLevels(1, 19);
        Progress.WinLevel(new Level(20), 100, false, true);
        // This leaves 120 seconds, and UpdateLocks has to see that before the clock goes back.
        Pass(GateSeconds - 120);
        Progress.UpdateLocks();
        // An hour back would make 3720 seconds of the 120 if the wait were reckoned from the time
        // of the win alone.
        Pass(-3600);
        Progress.UpdateLocks();
        Assert.Equal(120, Progress.GetSecondsToUnlockNextLevel(new Level(20)));
        Pass(-400 * 24 * 3600);
        Restart();
        Assert.Equal(120, Progress.GetSecondsToUnlockNextLevel(new Level(20)));
        // The 120 seconds are counted on the clock as it now stands, 400 days back, and not from
        // the old date.
        Pass(120);
        Restart();
        Assert.Equal(21, Progress.CurrentLevel.ToInt());
        Progress.WinLevel(new Level(21), 100, false, true);
        // A gate that has opened stays open, even when the clock returns to before the win.
        Pass(-400 * 24 * 3600);
        Restart();
        Assert.True(Progress.IsLevelUnlocked(new Level(21)));
    }

    [Fact]
    public void AWinCountsEvenWhenTheCatalogueLacksTheLevel()
    {
        Universe.Trim(Level.Min);
        WinLevels(1, 2);
        // Level 2 keeps its score of 300 and opens level 3, but earns no stars.
        Assert.Equal((3, 0, 300),
            (Progress.CurrentLevel.ToInt(), Progress.GetStarsForLevel(new Level(2)), Progress.GetScoreForLevel(new Level(2))));
    }

    [Fact]
    public void AnUpdateWithMoreLevelsLetsThePlayerGoOn()
    {
        WinLevels(1, 40);
        Assert.True(Progress.IsProgressCompleted());
        // With all 40 levels won the current level stays at the last one and does not become 41.
        Assert.Equal(40, Progress.CurrentLevel.ToInt());
        // The new settings must be in place before Restart, because the state is opened with them.
        Config = Settings(levels: 60);
        Restart();
        Assert.Equal((41, 60, false), (Progress.CurrentLevel.ToInt(), Progress.LastLevel.ToInt(), Progress.IsProgressCompleted()));
    }

    [Fact]
    public void WhatOthersKnowOfALevelNeverTakesAnythingAway()
    {
        Progress.WinLevel(Level.Min, 250, nightmareWon: true, false);
        // Score, stars and nightmare are merged each for itself: 250 outlasts 10, 3 stars are
        // taken over, and the nightmare win stays.
        Progress.MergeProgressForLevel(Level.Min, 10, 3, nightmareWon: false, 0, false);
        Assert.Equal((250, 3, true),
            (Progress.GetScoreForLevel(Level.Min), Progress.GetStarsForLevel(Level.Min), Progress.IsLevelWonOnNightmare(Level.Min)));
        Progress.MergeProgressForLevel(new Level(7), 0, 0, nightmareWon: false, 0, false);
        // Null, not false: merging zeros must not make an unplayed level look like one that was
        // played.
        Assert.Null(Progress.GetNightmareStateForLevel(new Level(7)));
    }

    [Fact]
    public void WinsDuringASynchronizationStayPending()
    {
        WinLevels(1, 2);
        // ToArray takes a copy, so the win of level 3 that follows cannot slip into the list of
        // what was sent.
        var sent = Progress.GetPendingWins().Keys.ToArray();
        WinLevels(3, 3);
        Progress.ClearPendingWins(sent);
        Progress.Save();
        Restart();
        Assert.Equal([3], Progress.GetPendingWins().Keys.Select(level => level.ToInt()));
    }

    /// <summary>
    /// The first text is JSON cut short, the second is whole JSON but an array instead of an
    /// object.
    /// </summary>
    [Theory]
    [InlineData("{\"Progress\":[{")]
    [InlineData("[]")]
    public void AnUnreadableDocumentStartsAnew(string text)
    {
        Store.Save(PlayerProgressState.CacheName, text);
        Restart();
        Assert.Equal((1, 40), (Progress.CurrentLevel.ToInt(), Progress.LastLevel.ToInt()));
    }

    [Fact]
    public void BackupsStepInWhenADocumentIsLost()
    {
        var disk = new ProtectedApplicationDataCache();
        var backup = new BackupApplicationDataCache(PersistentData + "/Backup");
        // Each call reads disk and backup afresh, so what it returns shows what was stored and not
        // what an earlier state remembers.
        PlayerProgressState Open() => new(disk, Time, Universe, Config, backup);
        Open().WinLevel(Level.Min, 100, false, true);
        // With the main document gone, level 2 can only come from the backup.
        File.Delete(PersistentData + ProtectedApplicationDataCache.STATE_CACHE_SUBDIR + PlayerProgressState.CacheName);
        Assert.Equal(2, Open().CurrentLevel.ToInt());
        // Here the document exists but breaks off, which must lead to the backup just as a missing
        // one does.
        disk.Save(PlayerProgressState.CacheName, "{\"Progress\":[");
        Assert.Equal(2, Open().CurrentLevel.ToInt());
    }
}
