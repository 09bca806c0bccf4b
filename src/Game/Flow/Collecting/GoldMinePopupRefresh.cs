/*
 * Tracks the wagon's purchase if asked to, then queries the mine without collecting and queues the
 * follower that fits the answer.
 */
using Noxa.Backend;
using Noxa.GoldMineFeature;

namespace Noxa.StateFlow;

/// <summary>Asks how the gold mine stands after its wagon was bought.</summary>
public sealed class GoldMinePopupRefresh : ServerTask
{
    public bool TrackCartPurchase;

    protected override void LoadingStart()
    {
        // A missing mine or wagon skips only the tracking.
        if (TrackCartPurchase && GoldMine.instance is { } mine && Products.instance?.Get(mine.WagonProductId) is { } wagon)
            TrackingEvents.instance?.GoldMineCartBought(wagon.Price);
        Server.GoldMine(collect: false, (_, result) =>
        {
            Close();
            QueueFollower(result);
        });
    }
}
