using static Noxa.DebugWidgets;

namespace Noxa;

public sealed class CacheDeleter : Component, IDebugSection
{
    public Node[] Furnish() =>
        [Deeds(Drastic("Delete the preferences", DeletePlayerPrefs), Drastic("Delete all and quit", DeleteCacheFolder))];

    public static void DeletePlayerPrefs()
    {
        Logger.LogWarning("DELETING all keys of the player preferences!");
        Machine.Preferences.DeleteAll();
        Machine.Preferences.Save();
    }

    /// <summary>A game that went on would write back what it holds in memory.</summary>
    public static void DeleteCacheFolder()
    {
        Logger.LogWarning("DELETING the cache folder!");
        SavedData.GiveUp();
        DeletePlayerPrefs();
        // One by one, since some systems keep the open log and the folder's lock from being deleted.
        foreach (var entry in new DirectoryInfo(Machine.Folders.PersistentData).GetFileSystemInfos())
            Attempt.Disk(entry is DirectoryInfo folder ? () => folder.Delete(recursive: true) : entry.Delete);
        GameRun.Current?.End();
    }
}
