namespace Noxa.Backend.Internal;

/// <summary>Writes what was recorded on the device, for the server to catch up.</summary>
public static class DtoWriter
{
    public static string WriteSyncLevelArray(IEnumerable<Level>? levels) =>
        JsonNode.NewArray((levels ?? []).Select(level => (JsonNode)level.ToInt())).ToString();

    /// <summary>Pairs of level and score.</summary>
    public static string WriteSyncProgress(IEnumerable<KeyValuePair<Level, int>>? progress) =>
        JsonNode.NewArray((progress ?? []).Select(entry => JsonNode.NewArray(entry.Key.ToInt(), entry.Value))).ToString();

    public static string WriteSyncUser(int currentLevel, long playerId, int goldAmount) =>
        JsonNode.NewObject(("currentLevel", currentLevel), ("id", playerId), ("gold", goldAmount)).ToString();
}
