/*
 * Passes news of purchases and rewards on to subscribers; without any, the events are simply not
 * raised. BoughtEndSwipe is the one value kept here. The notifying methods only ever clear it, so
 * whoever completes a purchase of extra moves has to set it for IsEndSwipeBought to answer true.
 */
namespace Noxa;

/// <summary>Tells the board what the player buys and gets while a level is played.</summary>
public sealed partial class Game
{
    public delegate void ProductBuyAttemptNotifyCallback(ProductId product);

    public delegate void ProductBuyEndNotifyCallback(ProductId product, bool success);

    public delegate void EndSwipeReceiveAttemptCallback(ProductId product);

    public delegate void EndSwipeReceivedCallback(ProductId product, int extraMoves);

    public delegate void FlyingBMReceivedCallback(SpecialBoosterDefinition def);

    public event ProductBuyAttemptNotifyCallback? OnProductBuyAttemptNotify;

    public event ProductBuyEndNotifyCallback? OnProductBuyEndNotify;

    public event EndSwipeReceiveAttemptCallback? OnEndSwipeReceiveAttempt;

    public event EndSwipeReceivedCallback? OnEndSwipeReceived;

    /// <summary>The booster that flies past was caught.</summary>
    public event FlyingBMReceivedCallback? OnFlyingBMReceived;

    /// <summary>The extra moves bought in this level.</summary>
    public ProductId BoughtEndSwipe { get; set; } = ProductId.Invalid;

    public bool IsEndSwipeBought() => BoughtEndSwipe != ProductId.Invalid;

    public void ProductBuyAttemptNotify(ProductId product)
    {
        // Cleared before the event is raised: subscribers don't see the previous purchase during a
        // new attempt, and a value that one of them sets isn't wiped.
        BoughtEndSwipe = ProductId.Invalid;
        OnProductBuyAttemptNotify?.Invoke(product);
    }

    public void ProductBuyEndNotify(ProductId product, bool success) => OnProductBuyEndNotify?.Invoke(product, success);

    public void EndSwipeReceiveAttempt(ProductId product) => OnEndSwipeReceiveAttempt?.Invoke(product);

    public void EndSwipeReceived(ProductId product, int extraMoves) => OnEndSwipeReceived?.Invoke(product, extraMoves);

    public void FlyingBMRewardReceived(SpecialBoosterDefinition def) => OnFlyingBMReceived?.Invoke(def);
}
