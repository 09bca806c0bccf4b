using Noxa.Backend;

namespace Noxa;

/// <summary>A call that the server books, and what hangs on its answer.</summary>
public sealed class OpenCall
{
    public PlayerId Player { get; set; }

    /// <summary>Null for what was sold without the server and has never gone out.</summary>
    public SentCall? Sent { get; set; }

    /// <summary>The share of the device's coins that is in it.</summary>
    public int Coins { get; set; }

    public int SpecialItems { get; set; }

    /// <summary>What the player gets for it.</summary>
    public Goods[] Goods { get; init; } = [];

    /// <summary>The player still waits for the goods.</summary>
    public bool IsOwed { get; set; }

    /// <summary>Somebody has asked for the goods once more, and waits.</summary>
    public bool IsAwaited { get; set; }

    /// <summary>What the device has taken for goods that it has handed out by itself.</summary>
    public int SpentGold { get; set; }

    /// <summary>Unix time of the purchase.</summary>
    public long Timestamp { get; init; }

    /// <summary>The code of a reward that it tells.</summary>
    public string? RewardCode { get; init; }

    /// <summary>A level's end that the device has not booked, because the server may know better.</summary>
    public LevelResult? Level { get; set; }

    /// <summary>
    /// Above 0 when a status has refused it, which may as well come from somebody on the way. More than 1 are those that count.
    /// </summary>
    public int Refusals { get; set; }

    public bool IsPurchase => Goods is [{ IsBought: true }];

    /// <summary>Moves that have not come. Once their level is over, nobody shall pay for them before they want some again.</summary>
    public bool HelpsOnlyAtOnce => IsPurchase && IsOwed && ProductHelper.IsEndSwipeProduct(Goods[0].Product);

    /// <summary>It takes whatever step of a sale is next: asked again later, it would take one of another sale.</summary>
    public bool IsOfTheMoment => Goods is [{ Source: Session.ProductSource.Event }, ..];

    public static OpenCall FromJson(JsonNode json) => new()
    {
        Player = new PlayerId(json["Player"].AsLong),
        Sent = json.Has("Path") ? new SentCall(json["Path"].AsText, json["Hash"].AsText, json["Form"].AsText) : null,
        Coins = json["Coins"].AsInt,
        SpecialItems = json["SpecialItems"].AsInt,
        Goods = [.. json["Goods"].Items.Select(Noxa.Goods.FromJson)],
        IsOwed = json["IsOwed"].AsBool,
        SpentGold = json["SpentGold"].AsInt,
        Timestamp = json["Timestamp"].AsLong,
        Level = json["Level"].IsObject ? LevelResult.FromJson(json["Level"]) : null,
        RewardCode = json["RewardCode"].TextOrNone,
        Refusals = json["Refusals"].AsInt,
    };

    public JsonNode ToJson()
    {
        var json = JsonNode.NewObject(("Player", Player.Id), ("Coins", Coins), ("SpecialItems", SpecialItems));
        if (Sent is not null) (json["Path"], json["Hash"], json["Form"]) = (Sent.Path, Sent.Hash, Sent.Form);
        if (Goods.Length > 0)
        {
            (json["Goods"], json["IsOwed"], json["SpentGold"], json["Timestamp"]) =
                (JsonNode.NewArray(Goods.Select(goods => goods.ToJson())), IsOwed, SpentGold, Timestamp);
        }
        if (Level is not null) json["Level"] = Level.ToJson();
        if (RewardCode is not null) json["RewardCode"] = RewardCode;
        if (Refusals > 0) json["Refusals"] = Refusals;
        return json;
    }
}
