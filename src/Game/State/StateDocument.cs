namespace Noxa;

/// <summary>One named JSON document of the player's state: read once, then always written whole.</summary>
internal sealed class StateDocument(string name, IStatePersistence persistence, IBackupPersistence? backup = null)
{
    /// <summary>The document, or a node without anything in it when there is none or nobody can read it.</summary>
    /// <param name="complaint">Logged when the text is no JSON.</param>
    public JsonNode Load(string complaint)
    {
        var document = Read(complaint);
        if (document.IsObject || backup is null || !backup.HasBackup(name)) return document;
        backup.Restore(name);
        return Read(complaint);
    }

    public void Save(JsonNode document)
    {
        persistence.Save(name, document.ToString());
        if (backup is not null) persistence.WhenKept(() => backup.Backup(name));
    }

    /// <summary>See <see cref="IStatePersistence.Jot"/>.</summary>
    public void Jot(JsonNode document) => persistence.Jot(name, document.ToString());

    private JsonNode Read(string complaint)
    {
        string? text = persistence.Load(name);
        if (string.IsNullOrEmpty(text)) return JsonNode.Null;
        if (!JsonNode.TryParse(text, out var document)) Logger.LogError(complaint);
        return document;
    }
}
