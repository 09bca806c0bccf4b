/*
 * Carries one piece of coin news between JSON and the game, adding gift pictures and the coin's
 * icon to what the base event reads and writes. Loading and saving both call the base first and
 * then handle the two extra fields, so a key changed in one must change in the other.
 */
namespace Noxa.Backend.Events;

/// <summary>News of the event in which levels hold coins.</summary>
public sealed class CoinsEvent(EventId id) : CollectingEvent(id, "coins", "requiredCoins")
{
    public CoinsEvent(
        EventId id, float timeLeft = -1, int currentAmount = -1, List<int>? requiredCoins = null, List<string>? giftIcons = null,
        RewardItem? rewardItem = null, List<RewardItem>? possibleRewards = null, int rewardsCount = 0, Coins.CoinIcon coinIcon = default,
        bool showRewards = false) : this(id)
    {
        // Omitted gift icons become an empty list, not null.
        Fill(timeLeft, currentAmount, requiredCoins, rewardItem, possibleRewards, rewardsCount, showRewards);
        (GiftIcons, CoinIcon) = (giftIcons ?? [], coinIcon);
    }

    public IReadOnlyList<int> RequiredCoins => Requirements;

    /// <summary>The pictures of the gifts, one for each requirement.</summary>
    public IReadOnlyList<string> GiftIcons { get; private set; } = [];

    public Coins.CoinIcon CoinIcon { get; private set; }

    public override void LoadDataFromJson(JsonNode data)
    {
        base.LoadDataFromJson(data);
        GiftIcons = [.. data["giftsIcons"].Items.Select(icon => icon.AsText)];
        // A missing icon leaves CoinIcon as it was without a log entry; an unreadable one leaves
        // it too, but is logged.
        if (!data.Has("coinIcon")) return;
        if (EnumName.TryParse(data["coinIcon"].TextOrNone, out Coins.CoinIcon icon)) CoinIcon = icon;
        else Logger.LogError($"Can't parse coinIcon: {data["coinIcon"]}");
    }

    public override JsonNode SaveDataToJson()
    {
        var data = base.SaveDataToJson();
        data.Add("giftsIcons", JsonNode.NewArray(GiftIcons.Select(icon => (JsonNode)icon)));
        data.Add("coinIcon", CoinIcon.ToString().ToLowerInvariant());
        return data;
    }

    /// <summary>
    /// Two end events are equal whatever else they carry. Otherwise the base must agree and the
    /// icon lists be equally long; their names aren't compared here.
    /// </summary>
    public override bool IsEqualTo(Event rhs) => rhs is CoinsEvent other
        && ((IsEnd && other.IsEnd) || (base.IsEqualTo(other) && other.GiftIcons.Count == GiftIcons.Count));

    /// <summary>
    /// Only start-or-continue news replaces other news, and only news with that same id.
    /// </summary>
    public override bool ShouldReplace(Event e) => Id == EventId.CoinsStartOrContinue && e.Id == Id;

    protected override List<RewardItem> ReadPossible(JsonNode data) => [.. data.Items.Select(RewardItem.FromJson)];

    protected override IEnumerable<JsonNode> WritePossible() => PossibleRewards.Select(Write);
}
