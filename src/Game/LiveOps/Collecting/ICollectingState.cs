using Noxa.Backend.Events;

namespace Noxa;

/// <summary>What levels, the server's news and the popups change in an event of collecting.</summary>
public interface ICollectingState : ICollecting
{
    bool ShouldShowPopup { get; }

    /// <summary>Counts only while there is a round.</summary>
    void AddLocal(int amount);

    /// <summary>Counts with or without a round.</summary>
    void MigrateLocal(int amount);

    /// <summary>The total stays as it is: the server's own figure may have to wait for a reward to be shown.</summary>
    /// <param name="counted">What the server was told of. What came while it answered is still to be told.</param>
    void ClearLocal(int counted);

    void UpdateServerAmount(int amount);

    /// <summary>The rounds and what waits to be shown were another player's.</summary>
    void Leave();

    void AddStartEvent(CollectingEvent news);

    void AddEndEvent(CollectingEvent news);

    /// <param name="reward">What the player gets.</param>
    /// <param name="possibleRewards">What could have come in its place, if that is known.</param>
    void AddReward(RewardItem reward, IReadOnlyList<RewardItem>? possibleRewards);

    /// <summary>Lets the news take effect.</summary>
    void Update();

    /// <summary>The oldest reward has been shown.</summary>
    void RemoveFirstRewardSet();

    /// <summary>Gives a round whose time is up another minute, until the next news.</summary>
    void TryExtendCurrentEvent();

    /// <summary>The player has seen the time run out: from now on the round is as if the server had ended it.</summary>
    void ForceEnd();

    /// <summary>A round whose time is up makes way for the next, or for none.</summary>
    void EndCurrentEvent();
}
