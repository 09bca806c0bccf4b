/*
 * Carries one seasonal item event between the server's JSON and the game. The base class handles
 * the shared collecting data, and this class adds the icon and the form in which possible rewards
 * are stored. Loading and saving both run the base first and then deal with the icon, so the two
 * must agree on the "icon" key.
 */
namespace Noxa.Backend.Events;

/// <summary>News of the event in which levels hold things of the season.</summary>
public sealed class SpecialItemsEvent(EventId id) : CollectingEvent(id, "specialItems", "requiredItems")
{
    public SpecialItemsEvent(
        EventId id, float timeLeft = -1, int currentAmount = -1, List<int>? requiredItems = null, RewardItem? rewardItem = null,
        List<RewardItem>? possibleRewards = null, int rewardsCount = 0, SpecialItems.ItemIcon itemIcon = default, bool showRewards = false)
        : this(id)
    {
        Fill(timeLeft, currentAmount, requiredItems, rewardItem, possibleRewards, rewardsCount, showRewards);
        ItemIcon = itemIcon;
    }

    public IReadOnlyList<int> RequiredItems => Requirements;

    public SpecialItems.ItemIcon ItemIcon { get; private set; }

    public override void LoadDataFromJson(JsonNode data)
    {
        base.LoadDataFromJson(data);
        if (!data.Has("icon")) return;
        // A missing icon keeps the present one, but a failed parse still assigns the out value,
        // which then replaces it.
        if (!EnumName.TryParse(data["icon"].TextOrNone, out SpecialItems.ItemIcon icon))
            Logger.LogWarning($"Can't parse special item icon. Using {icon} instead. Error: there is no {data["icon"]}. ");
        ItemIcon = icon;
    }

    public override JsonNode SaveDataToJson()
    {
        var data = base.SaveDataToJson();
        data.Add("icon", ItemIcon.ToString().ToLowerInvariant());
        return data;
    }

    public override bool IsEqualTo(Event rhs) => rhs is SpecialItemsEvent && base.IsEqualTo(rhs);

    protected override List<RewardItem> ReadPossible(JsonNode data) => [RewardItem.FromJson(data)];

    /// <summary>
    /// Groups are flattened, and ReadPossible makes a group of one from each node, so the grouping
    /// itself isn't kept.
    /// </summary>
    protected override IEnumerable<JsonNode> WritePossible() =>
        PossibleRewards.SelectMany(rewards => rewards).Select(reward => reward.ToJson());
}
