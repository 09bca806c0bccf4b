/*
 * Holds the products and the single amount of a reward, while the Id decides whether it counts as
 * received, already received or expired. Rewards is built afresh from the first product and Amount
 * at each read, so loading and ChangeReward show there at once, and changes to a returned list are
 * lost.
 */
namespace Noxa.Backend.Events;

/// <summary>What a reward code has brought, or would have brought in time.</summary>
public sealed class FanpageRewardEvent(EventId id, IEnumerable<ProductId> rewards, int amount) : Event(id)
{
    private List<ProductId> products = [.. rewards];

    /// <summary>Nothing when the server named none.</summary>
    public ProductId ProductId => products is [var first, ..] ? first : ProductId.Invalid;

    public int Amount { get; private set; } = amount;

    public Reward.State RewardState => Id switch
    {
        EventId.FanpageRewardAlreadyReceived => Reward.State.AlreadyReceived,
        EventId.FanpageRewardExpired => Reward.State.Expired,
        _ => Reward.State.Received,
    };

    /// <summary>Only the first product, as the popup shows it.</summary>
    public override List<RewardItem> Rewards => products.Count > 0 ? [new(ProductId, Amount)] : [];

    /// <summary>
    /// Null for expired and already received rewards, which leaves Given empty, so SetModifiers
    /// holds nothing back for them.
    /// </summary>
    public override RewardSource? GivenAs => Id switch
    {
        EventId.FanpageRewardReceived => RewardSource.EXTERNAL_REWARD,
        EventId.FriendsCollectionReward => RewardSource.FRIENDS,
        _ => null,
    };

    public override bool IsSaidOnce => true;

    /// <summary>For reports.</summary>
    public JsonNode? GetItemJson()
    {
        // Matches a list of exactly one; Rewards never has more, so the warning means that there
        // is no product.
        if (Rewards is [var reward]) return reward.ToJson();
        Logger.LogWarning("Can't parse fanpage reward item: there is none.");
        return null;
    }

    public void ChangeReward(ProductId product, int newAmount) => (products, Amount) = ([product], newAmount);

    /// <summary>Friends always bring the same.</summary>
    public override void LoadDataFromJson(JsonNode data)
    {
        // Keeps the product and the amount of 1 that New passed in, whatever the data says.
        if (Id == EventId.FriendsCollectionReward) return;
        (products, Amount) = ([.. data["ids"].Items.Select(item => new ProductId(item.AsInt))], data["amount"].AsInt);
    }

    public override JsonNode SaveDataToJson() =>
        JsonNode.NewObject(("ids", JsonNode.NewArray(products.Select(product => (JsonNode)product.Id))), ("amount", Amount));

    /// <summary>
    /// Further products don't count: ids 5, 7 and ids 5, 9 are equal if amount and state agree.
    /// </summary>
    public override bool IsEqualTo(Event rhs) => rhs is FanpageRewardEvent other
        && (other.ProductId, other.Amount, other.RewardState) == (ProductId, Amount, RewardState);
}
