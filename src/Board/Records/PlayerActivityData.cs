namespace Noxa.Switcher;

/// <summary>One thing that the player did on the board. With the level's seed, the list of them replays the level.</summary>
/// <param name="ExtraMoves"><see cref="ByProduct"/> for as many as the end swipe brings by itself.</param>
public readonly record struct PlayerActivityData(
    PlayerActivityType ActivityType,
    Position From = default,
    Position To = default,
    int EndSwipeId = 0,
    int ExtraMoves = PlayerActivityData.ByProduct)
{
    public const int ByProduct = -1;

    /// <summary>Whoever reads only the type of an aimed booster, as all once did, may ignore its cell.</summary>
    public JsonNode ToJSON()
    {
        var record = JsonNode.NewArray((int)ActivityType);
        switch (ActivityType)
        {
            case PlayerActivityType.Swap or PlayerActivityType.FaultySwap:
                record.Add(Write(From));
                record.Add(Write(To));
                break;
            case PlayerActivityType.HandGrabber or PlayerActivityType.MagicWand or PlayerActivityType.MagicTornado:
                record.Add(Write(From));
                break;
            case PlayerActivityType.EndSwipe:
                record.Add(EndSwipeId);
                if (ExtraMoves != ByProduct) record.Add(ExtraMoves);
                break;
        }
        return record;
    }

    public static PlayerActivityData FromJSON(JsonNode record)
    {
        // The oldest records are bare swaps.
        if (record[0].IsArray) return new PlayerActivityData(PlayerActivityType.Swap, Read(record[0]), Read(record[1]));
        var type = (PlayerActivityType)record[0].AsInt;
        return type switch
        {
            PlayerActivityType.Swap or PlayerActivityType.FaultySwap => new PlayerActivityData(type, Read(record[1]), Read(record[2])),
            PlayerActivityType.HandGrabber => new PlayerActivityData(type, Read(record[1])),
            PlayerActivityType.MagicWand or PlayerActivityType.MagicTornado =>
                new PlayerActivityData(type, record[1].IsArray ? Read(record[1]) : Position.INVALID),
            PlayerActivityType.EndSwipe =>
                new PlayerActivityData(type, EndSwipeId: record[1].AsInt, ExtraMoves: record.Count > 2 ? record[2].AsInt : ByProduct),
            _ => new PlayerActivityData(type),
        };
    }

    private static JsonNode Write(Position position) => JsonNode.NewArray(position.x, position.y);

    private static Position Read(JsonNode cell) => new(cell[0].AsInt, cell[1].AsInt);
}
