/*
 * Keeps one text history per level and hands the whole of it to the crash tracker under a single
 * key, so each call replaces the former value. LevelStart opens the history, ReportActivity
 * extends it and LevelEnd empties it.
 */
namespace Noxa;

public sealed class LevelCrashTracking(ICrashTracker crashTracker) : ILevelTracking
{
    public const string CrashKey = "LEVEL";

    private readonly CrashlyticsContainer Container = new(1019);
    private int CurrentLevel;

    public void LevelStart(
        int level, int levelSeed, bool hasCoin, int extraCoins, bool hasCoinEndSwipe, bool hasAmulet, bool specialBoostersEnabled,
        IEnumerable<SpecialBoosterDefinition> specialBoostersUnlocked, IEnumerable<string> tutorialsDone)
    {
        CurrentLevel = level;
        Container.AddWithTime(
            $"Level {level} Seed {levelSeed} Coin {Bit(hasCoin)} ECoin {extraCoins} "
            + $"CoinEndSwipe {Bit(hasCoinEndSwipe)} Amulet {Bit(hasAmulet)}");
        Container.Add($"SB:{specialBoostersEnabled}");
        // With the boosters disabled, only "SB:False" is recorded and the unlocked ones are left
        // out.
        foreach (var booster in specialBoostersEnabled ? specialBoostersUnlocked : []) Container.Add($"{booster.Type}:{booster.Amount}");
        Container.Add("Tutorials:" + string.Join(',', tutorialsDone));
        // Add alone changes just the container; this call publishes the records gathered above.
        crashTracker.Track(CrashKey, Container.ToString());
    }

    /// <summary>The key keeps this level's history until the next level writes its own.</summary>
    public void LevelEnd()
    {
        // Must precede Clear, or the key would end up with this one line only.
        ReportActivity($"Level end: {CurrentLevel}");
        Container.Clear();
    }

    public void ReportActivity(string activity) => crashTracker.Track(CrashKey, Container.AddWithTime(activity));

    public void ReportLock() => crashTracker.Report("LOCK", fatal: true);

    private static int Bit(bool yes) => yes ? 1 : 0;
}
