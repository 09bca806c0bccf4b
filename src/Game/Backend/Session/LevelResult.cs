namespace Noxa;

/// <summary>How a level was played.</summary>
/// <param name="Coins">Collected in it.</param>
/// <param name="SpecialItems">Collected in it.</param>
/// <param name="WasImmortal">No life was at stake.</param>
public sealed record LevelResult(
    Level Level, bool IsNightmare, LevelEndReason Reason, int Score, int Coins, int SpecialItems, bool WasImmortal)
{
    public bool IsWin => Reason == LevelEndReason.Success;

    public static LevelResult FromJson(JsonNode json) => new(
        new Level(json["Number"].AsInt), json["IsNightmare"].AsBool, (LevelEndReason)json["Reason"].AsInt, json["Score"].AsInt,
        json["Coins"].AsInt, json["SpecialItems"].AsInt, json["WasImmortal"].AsBool);

    public JsonNode ToJson() => JsonNode.NewObject(
        ("Number", Level.ToInt()), ("IsNightmare", IsNightmare), ("Reason", (int)Reason), ("Score", Score), ("Coins", Coins),
        ("SpecialItems", SpecialItems), ("WasImmortal", WasImmortal));
}
