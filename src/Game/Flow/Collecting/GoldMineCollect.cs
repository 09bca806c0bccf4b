/*
 * Asks the server to empty the gold mine and, on success, credits the gold before the follower is
 * queued and the listeners are told.
 */
using Noxa.Backend;
using Noxa.GoldMineFeature;

namespace Noxa.StateFlow;

/// <summary>Takes the gold out of the mine.</summary>
public sealed class GoldMineCollect : ServerTask
{
    public delegate void GoldMineCollectCallback(Result result);

    /// <summary>
    /// Raised for failures too. It is static, so listeners stay until they unsubscribe.
    /// </summary>
    public static event GoldMineCollectCallback? OnCollectResult;

    protected override void LoadingStart() => Server.GoldMine(collect: true, (_, result) =>
    {
        Close();
        if (result == Result.Finished && GoldMine.instance is { } mine) Take(mine);
        QueueFollower(result);
        OnCollectResult?.Invoke(result);
    });

    private static void Take(IGoldMine mine)
    {
        int amount = mine.GoldCollected;
        // Written for zero as well, so no earlier amount remains.
        mine.LastGoldCollected = amount;
        if (amount <= 0) return;
        (Player.instance as IPlayerState)?.AddGold(amount);
        TrackingEvents.instance?.GoldObtained(amount, RewardSource.GOLD_MINE_REWARD, ProductId.GoldBar);
    }
}
