/*
 * Leaves users and reports to the inherited methods, while its level tracker accepts each call and
 * does nothing, so callers need not ask which platform they run on.
 */
namespace Noxa;

/// <summary>A browser build keeps no histories.</summary>
public sealed class WebCrashlytics(ICrashTracker crashTracker) : Crashlytics(crashTracker, new WebCrashTracking())
{
    private sealed class WebCrashTracking : ILevelTracking
    {
        public WebCrashTracking() => Logger.Log("Empty crash tracking - web");

        public void LevelStart(
            int level, int levelSeed, bool hasCoin, int extraCoins, bool hasCoinEndSwipe, bool hasAmulet, bool specialBoostersEnabled,
            IEnumerable<SpecialBoosterDefinition> specialBoostersUnlocked, IEnumerable<string> tutorialsDone)
        { }

        public void LevelEnd() { }

        public void ReportActivity(string activity) { }

        /// <summary>
        /// A hanging board sends no report here, whereas LevelCrashTracking sends a fatal one.
        /// </summary>
        public void ReportLock() { }
    }
}
