namespace Noxa.Backend.Events;

/// <summary>
/// News of an event in which levels hold something to collect: it runs, it is over, or the player has earned something in it. It is kept
/// with the time of its end, so that it goes on counting while the game is closed.
/// </summary>
public abstract class CollectingEvent(EventId id, string amountKey, string requirementsKey) : ShowPopupBase(id)
{
    [PerRun] private static int told;

    private float timeLeft;
    private DateTime toldAt;
    private bool isDone;

    /// <summary>Of the latest news.</summary>
    public static int LatestNumber => told;

    /// <summary>Counts up from one news to the next.</summary>
    public int Number { get; } = ++told;

    /// <summary>It goes on counting while the news waits for the map. Negative when the news names no end.</summary>
    public float TimeLeftInSeconds => timeLeft <= 0 ? timeLeft
        : (float)Math.Max(0, timeLeft - Math.Floor((Machine.Clock.UtcNow - toldAt).TotalSeconds));

    /// <summary>Collected so far, as the server counts.</summary>
    public int Amount { get; private set; }

    /// <summary>Rewards that were earned so far.</summary>
    public int GatheredRewardsCount { get; private set; }

    public bool IsDone => isDone || (timeLeft > 0 && TimeLeftInSeconds <= 0);

    /// <summary>An earlier run has left it.</summary>
    public bool IsKept { get; private set; }

    public bool ShowRewards { get; private set; }

    /// <summary>For each requirement what it can bring.</summary>
    public List<List<RewardItem>> PossibleRewards { get; private set; } = [];

    /// <summary>The amounts that bring rewards.</summary>
    public List<int> Requirements { get; private set; } = [];

    /// <summary>The last news of its kind.</summary>
    public bool IsEnd => Id is EventId.CoinsEnd or EventId.SpecialItemsEnd;

    public override RewardSource? GivenAs => Id switch
    {
        EventId.CoinsReward => RewardSource.COINS_REWARD,
        EventId.SpecialItemsReward => RewardSource.SPECIAL_ITEMS_REWARD,
        _ => null,
    };

    public override bool IsSaidOnce => IsEnd || base.IsSaidOnce;

    /// <summary>Something else in place of what this version does not know.</summary>
    public void ReplaceRewards(Predicate<RewardItem> isUnknown, RewardItem replacement)
    {
        foreach (var rewards in PossibleRewards.Append(Rewards))
        {
            for (int i = 0; i < rewards.Count; i++)
                if (isUnknown(rewards[i])) rewards[i] = replacement;
        }
    }

    public override void LoadDataFromJson(JsonNode data)
    {
        base.LoadDataFromJson(data);
        (timeLeft, toldAt) = (data["timeleft"].AsFloat, Machine.Clock.UtcNow);
        (Amount, GatheredRewardsCount) = (data[amountKey].AsInt, data["rewardsCount"].AsInt);
        if (EndTime.Read(data["endTime"]) is { } left) TakeEnd(left);
        Requirements = [.. data[requirementsKey].Items.Select(item => item.AsInt)];
        Rewards = [.. data["rewards"].Items.Select(RewardItem.FromJson)];
        PossibleRewards = [.. data["possibleRewards"].Items.Select(ReadPossible).Where(rewards => rewards.Count > 0)];
        ShowRewards = data["showRewards"].AsBool;
    }

    public override JsonNode SaveDataToJson()
    {
        var data = base.SaveDataToJson();
        data.Add("timeleft", TimeLeftInSeconds);
        data.Add("endTime", EndTime.Write(TimeLeftInSeconds));
        data.Add(amountKey, Amount);
        data.Add("rewardsCount", GatheredRewardsCount);
        data.Add(requirementsKey, JsonNode.NewArray(Requirements.Select(requirement => (JsonNode)requirement)));
        data.Add("rewards", Write(Rewards));
        data.Add("possibleRewards", JsonNode.NewArray(WritePossible()));
        data.Add("showRewards", ShowRewards);
        return data;
    }

    public override bool IsEqualTo(Event rhs) => rhs is CollectingEvent other
        && (other.timeLeft, other.Amount, other.Requirements.Count, other.PossibleRewards.Count)
            == (timeLeft, Amount, Requirements.Count, PossibleRewards.Count);

    /// <summary>For news that the game makes up itself.</summary>
    protected void Fill(
        float timeLeft, int amount, List<int>? requirements, RewardItem? reward, List<RewardItem>? possibleRewards, int rewardsCount,
        bool showRewards)
    {
        (this.timeLeft, toldAt) = (timeLeft, Machine.Clock.UtcNow);
        (Amount, GatheredRewardsCount, ShowRewards) = (amount, rewardsCount, showRewards);
        (Requirements, Rewards) = (requirements ?? [], reward is null ? [] : [reward]);
        PossibleRewards = possibleRewards is [_, ..] ? [possibleRewards] : [];
    }

    protected static JsonNode Write(IEnumerable<RewardItem> rewards) => JsonNode.NewArray(rewards.Select(reward => reward.ToJson()));

    protected abstract List<RewardItem> ReadPossible(JsonNode data);

    protected abstract IEnumerable<JsonNode> WritePossible();

    private void TakeEnd(TimeSpan left)
    {
        (IsKept, isDone) = (true, IsEnd || left < TimeSpan.Zero);
        // What is over has no time left that could be kept as a new end.
        timeLeft = isDone ? -1 : (float)Math.Truncate(left.TotalSeconds);
    }
}
