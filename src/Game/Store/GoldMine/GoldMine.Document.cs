/*
 * Keeps the mine's state in a StateDocument, so that the wait for gold goes on while the game is
 * closed. The constructor calls Load once, and Save runs after each change of state or amount of
 * gold. Both must use the same keys and the same properties.
 */
namespace Noxa.GoldMineFeature;

/// <summary>The mine between two runs.</summary>
public sealed partial class GoldMine
{
    public const string CacheName = "Noxa.GoldMine.dat";

    private readonly StateDocument Document;

    private void Load()
    {
        var kept = Document.Load("Failed to load Gold Mine data.");
        // Without a stored object the initial values of the properties stay.
        if (!kept.IsObject) return;
        // The state is stored by name, and a name that does not parse leaves the state as it was.
        if (EnumName.TryParse(kept["CurrentState"].TextOrNone, out GoldMineState state)) CurrentState = state;
        dynamiteLevels = [.. kept["LevelsWithDynamite"].Items.Select(level => level.AsInt)];
        WagonProductId = new ProductId(kept["WagonProductId"].AsInt);
        (GoldCollected, GoldAvailable, GoldMax) = (kept["GoldCollected"].AsInt, kept["GoldAvailable"].AsInt, kept["GoldMax"].AsInt);
        (SecondsToNextTimestamp, RechargeTimeSeconds) = (kept["SecondsToNextTimestamp"].AsLong, kept["RechargeTimeSeconds"].AsInt);
        (UnlockedAtLevel, IsAwaited) = (kept["UnlockedAtLevel"].AsInt, kept["IsAwaited"].AsBool);
    }

    /// <summary>
    /// The time of the next gold is written as a timestamp, not as seconds left, so it stays right
    /// however long the game is closed.
    /// </summary>
    private void Save() => Document.Save(JsonNode.NewObject(
        ("CurrentState", CurrentState.ToString()),
        ("LevelsWithDynamite", JsonNode.NewArray(dynamiteLevels.Select(level => (JsonNode)level))),
        ("WagonProductId", WagonProductId.Id),
        ("GoldCollected", GoldCollected),
        ("GoldAvailable", GoldAvailable),
        ("GoldMax", GoldMax),
        ("SecondsToNextTimestamp", SecondsToNextTimestamp),
        ("RechargeTimeSeconds", RechargeTimeSeconds),
        ("UnlockedAtLevel", UnlockedAtLevel),
        ("IsAwaited", IsAwaited)));
}
