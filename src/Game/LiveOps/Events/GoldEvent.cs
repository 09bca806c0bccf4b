namespace Noxa.Backend.Events;

/// <summary>Gold that the player was given.</summary>
public class GoldEvent(EventId id, int amount) : Event(id)
{
    public const int UsualReward = 30;

    public int Amount { get; protected set; } = amount;

    public override bool IsSaidOnce => Id == EventId.RewardFromServerGoldForBoosterTutorial;

    public override void LoadDataFromJson(JsonNode data)
    {
        if (data.Has("amount")) Amount = data["amount"].AsInt;
    }

    public override JsonNode SaveDataToJson() => JsonNode.NewObject(("amount", Amount));

    public override bool IsEqualTo(Event rhs) => rhs is GoldEvent other && other.Amount == Amount;
}

/// <summary>Gold for a full set of nightmare hats.</summary>
public sealed class NightmareRewardEvent(EventId id, int amount = 0) : GoldEvent(id, amount);
