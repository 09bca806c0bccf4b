namespace Noxa.Switcher;

/// <summary>Hands recorded actions out one by one.</summary>
public sealed class GameBoardPlayerActivityPlayback
{
    private readonly List<PlayerActivityData> activities = [];
    private int currentIndex;

    private PlayerActivityData Current => activities[currentIndex];

    /// <exception cref="FormatException">The text is no record.</exception>
    public void InitActivities(string? jsonString)
    {
        if (string.IsNullOrEmpty(jsonString)) return;
        var records = JsonNode.Parse(jsonString);
        currentIndex = 0;
        activities.Clear();
        foreach (var record in records.Items)
        {
            var activity = PlayerActivityData.FromJSON(record);

            // Old records don't tell a booster's cell, and one action that can't be replayed must not hold up those behind it.
            if (activity.From == Position.INVALID) Logger.LogWarning($"A recorded {activity.ActivityType} has no cell: skipped.");
            else activities.Add(activity);
        }
    }

    public int Count() => activities.Count;

    public bool HasPendingActivity() => currentIndex < activities.Count;

    /// <summary>A faulty swap is tried again, and refused again.</summary>
    public bool IsSwap() => Current.ActivityType is PlayerActivityType.Swap or PlayerActivityType.FaultySwap;

    public bool IsHandGrabber() => Current.ActivityType == PlayerActivityType.HandGrabber;

    public bool IsTornado() => Current.ActivityType == PlayerActivityType.Tornado;

    public bool IsGoldMixture() => Current.ActivityType == PlayerActivityType.GoldMixture;

    public bool IsStarBall() => Current.ActivityType == PlayerActivityType.StarBall;

    public bool IsEndSwipe() => Current.ActivityType == PlayerActivityType.EndSwipe;

    public bool IsMagicTornado() => Current.ActivityType == PlayerActivityType.MagicTornado;

    public bool IsMagicWand() => Current.ActivityType == PlayerActivityType.MagicWand;

    public Position GetFrom() => Current.From;

    public Position GetTo() => Current.To;

    public int GetEndSwipeId() => Current.EndSwipeId;

    public int GetExtraMoves() => Current.ExtraMoves;

    public void Next() => currentIndex++;
}
