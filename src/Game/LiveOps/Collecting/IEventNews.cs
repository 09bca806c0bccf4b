using Noxa.Backend.Events;

namespace Noxa;

/// <summary>Takes the server's news of an event in which levels hold something to collect, and says what the player has yet to see.</summary>
public interface IEventNews : ITimedEvent
{
    /// <summary>The player has come far enough to take part.</summary>
    bool CanProcessNews { get; }

    /// <summary>Another round follows this one, and its time is not up.</summary>
    bool HasNextRound { get; }

    bool ShouldShowPopup { get; }

    int PendingRewardsCount { get; }

    void AddStartEvent(CollectingEvent news);

    void AddEndEvent(CollectingEvent news);

    /// <param name="reward">What the player gets.</param>
    /// <param name="possible">What could have come in its place, if that is known.</param>
    void AddReward(RewardItem reward, IReadOnlyList<RewardItem>? possible);

    /// <summary>Lets the news take effect.</summary>
    void Update();
}

public partial interface ICoinsState : IEventNews
{
    void SetExtraCoinsPromo(float seconds, int amount);
}

public partial interface ISpecialItemsState : IEventNews;
