namespace Noxa.Backend.Events;

/// <summary>Gold that the player was given.</summary>
public class GoldEvent(EventId id, int amount) : Event(id)
{
    public const int UsualReward = 30;

    public int Amount { get; protected set; } = amount;

    public override bool IsSaidOnce => Id == EventId.RewardFromServerGoldForBoosterTutorial;

    protected override IEnumerable<RewardItem> Given => Rewards;

    public override void LoadDataFromJson(JsonNode data)
    {
        if (!data.Has("amount")) return;
        Amount = data["amount"].AsInt;
        // The usual amount, which no news names, may still have to be earned with an ad.
        if (Amount > 0) Rewards = [new(ProductId.GoldBar, Amount)];
    }

    public override JsonNode SaveDataToJson() => JsonNode.NewObject(("amount", Amount));

    public override bool IsEqualTo(Event rhs) => rhs is GoldEvent other && other.Amount == Amount;
}

/// <summary>Gold for a full set of nightmare hats.</summary>
public sealed class NightmareRewardEvent(EventId id, int amount = 0) : GoldEvent(id, amount);
