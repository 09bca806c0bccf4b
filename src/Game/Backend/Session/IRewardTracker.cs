/*
 * Takes one-way reports of rewards; no method returns a result to its caller.
 */
using Noxa.Backend;
using Noxa.Backend.Events;

namespace Noxa;

/// <summary>Reports what the player was given.</summary>
public interface IRewardTracker
{
    void TrackEvent(Event e);

    void TrackProduct(ProductId id, int amount, RewardSource source);

    void TrackLivesFromFriends(int lives);

    /// <summary>
    /// The item may be null.
    /// </summary>
    void TrackRewardReceived(string rewardStatus, string? rewardItem);
}
