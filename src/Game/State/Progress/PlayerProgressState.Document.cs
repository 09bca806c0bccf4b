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

    private void Load()
    {
        var saved = Document.Load("Failed to load player progress cache.");
        if (saved.IsNothing) return;
        foreach (var item in saved["Progress"]) Progress[new Level(item["Level"].AsInt)] = LevelProgress.FromJson(item);
        ForgetOpenGates();
        foreach (var number in saved["PendingSync"]) PendingSync.Add(new Level(number.AsInt));
        LastLevel = new Level(saved["LevelLimit"].AsInt);
        if (saved.Has("RemoteLevelLimit")) RemoteLevelLimit = new Level(saved["RemoteLevelLimit"].AsInt);
        if (saved.Has("RemoteLevelLimitUncapped")) RemoteLevelLimitUncapped = new Level(saved["RemoteLevelLimitUncapped"].AsInt);
    }

    /// <summary>A gate that has opened must not shut again when the machine's clock is set back.</summary>
    private void ForgetOpenGates()
    {
        long now = Time.UnixTimestamp;
        foreach (var progress in Progress.Values)
            if (progress.UnlockTimestamp <= now) progress.UnlockTimestamp = 0;
    }
}
