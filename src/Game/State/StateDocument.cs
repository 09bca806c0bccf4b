namespace Noxa;

/// <summary>One named JSON document of the player's state: read once, then always written whole.</summary>
internal sealed class StateDocument(string name, IStatePersistence persistence, IBackupPersistence? backup = null)
{
    /// <summary>The document, or a node without anything in it when there is none or nobody can read it.</summary>
    /// <param name="complaint">Logged when the text is no JSON.</param>
    public JsonNode Load(string complaint)
    {
        string? text = persistence.Load(name);
        if (string.IsNullOrEmpty(text) && backup is not null && backup.HasBackup(name))
        {
            backup.Restore(name);
            text = persistence.Load(name);
        }
        if (string.IsNullOrEmpty(text)) return JsonNode.Null;
        if (!JsonNode.TryParse(text, out var document)) Logger.LogError(complaint);
        return document;
    }

    public void Save(JsonNode document)
    {
        persistence.Save(name, document.ToString());
        backup?.Backup(name);
    }
}
