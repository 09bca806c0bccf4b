/*
 * Writes the whole progress as one document and reads it back at construction. Save derives the
 * current level first, writes, and only then tells the listener, which thus sees the new state.
 * Load fills the entries, pending wins and limits, but leaves the current level to the
 * constructor, which derives it from the entries.
 */
namespace Noxa;

/// <summary>The progress as it is kept.</summary>
public sealed partial class PlayerProgressState
{
    public const string CacheName = "Noxa.PlayerProgress.dat";

    public void Save()
    {
        StoredCurrentLevel = FindCurrentLevel();
        Document.Save(JsonNode.NewObject(
            ("CurrentLevel", StoredCurrentLevel.ToInt()),
            ("LevelLimit", LastLevel.ToInt()),
            ("RemoteLevelLimit", RemoteLevelLimit.ToInt()),
            ("RemoteLevelLimitUncapped", RemoteLevelLimitUncapped.ToInt()),
            ("Progress", JsonNode.NewArray(Progress.Select(entry => entry.Value.ToJson(entry.Key)))),
            ("PendingSync", JsonNode.NewArray(PendingSync.Select(level => (JsonNode)level.ToInt())))));
        ChangeListener?.OnStateChanged();
    }

    /// <summary>
    /// MaxLevel must be set before this runs, because ReadLevel drops numbers above it. Without a
    /// document the fields keep their defaults.
    /// </summary>
    private void Load()
    {
        var saved = Document.Load("Failed to load player progress cache.");
        if (saved.IsNothing) return;
        foreach (var item in saved["Progress"])
            if (ReadLevel(item["Level"]) is { } level) Progress[level] = LevelProgress.FromJson(item);
        ForgetOpenGates();
        foreach (var number in saved["PendingSync"])
            if (ReadLevel(number) is { } level) PendingSync.Add(level);
        // Level.Min stands for a limit that is missing or out of range; the constructor then puts
        // a better value in its place.
        LastLevel = ReadLevel(saved["LevelLimit"]) ?? Level.Min;
        RemoteLevelLimit = ReadLevel(saved["RemoteLevelLimit"]) ?? Level.Min;
        // Does not go through ReadLevel, since this limit may lie above MaxLevel.
        if (saved.Has("RemoteLevelLimitUncapped")) RemoteLevelLimitUncapped = new Level(saved["RemoteLevelLimitUncapped"].AsInt);
    }

    /// <summary>Null for a number that no level can have.</summary>
    private Level? ReadLevel(JsonNode number) => number.AsLong >= 1 && number.AsLong <= MaxLevel.ToInt() ? new Level(number.AsInt) : null;

    /// <summary>A gate that has opened must not shut again when the machine's clock is set back.</summary>
    private void ForgetOpenGates()
    {
        // Changes memory only; the document follows with the next save.
        long now = Time.UnixTimestamp;
        foreach (var progress in Progress.Values)
            if (progress.UnlockTimestamp <= now) progress.UnlockTimestamp = 0;
    }
}
