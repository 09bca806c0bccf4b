namespace Noxa;

/// <summary>What happened in the level that is played, for the report of a crash.</summary>
public interface ILevelTracking
{
    void LevelStart(
        int level, int levelSeed, bool hasCoin, int extraCoins, bool hasCoinEndSwipe, bool hasAmulet, bool specialBoostersEnabled,
        IEnumerable<SpecialBoosterDefinition> specialBoostersUnlocked, IEnumerable<string> tutorialsDone);

    void LevelEnd();

    /// <param name="activity">What the player did, as text.</param>
    void ReportActivity(string activity);

    /// <summary>The board hangs.</summary>
    void ReportLock();
}
