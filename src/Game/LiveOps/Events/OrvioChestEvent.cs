namespace Noxa.Backend.Events;

/// <summary>What a chest has held. The player gets it without a word.</summary>
public sealed class OrvioChestEvent(EventId id) : Event(id)
{
    private const int UsualAmount = 3;

    /// <param name="id">Of the event.</param>
    /// <param name="addReward">Fills it with what a chest usually holds.</param>
    public OrvioChestEvent(EventId id, bool addReward) : this(id)
    {
        ProductId[] usual = addReward ? [ProductId.GrabberHand, ProductId.Shuffle, ProductId.GoldTiles] : [];
        Rewards = [.. usual.Select(booster => new RewardItem(booster, UsualAmount))];
    }

    public override bool IsSaidOnce => true;

    public override void LoadDataFromJson(JsonNode data) => Rewards = [.. data["items"].Items.Select(RewardItem.FromJson)];

    public override JsonNode SaveDataToJson() =>
        JsonNode.NewObject(("id", (int)Id), ("items", JsonNode.NewArray(Rewards.Select(reward => reward.ToJson()))));

    public override bool IsEqualTo(Event rhs) => rhs is OrvioChestEvent other && other.Rewards.SequenceEqual(Rewards);
}
