using Noxa.Backend;
using Noxa.GoldMineFeature;

namespace Noxa;

/// <summary>
/// Buying for gold. Whatever goes wrong on the way to the server, the purchase is tried on the device, and the server hears of it later.
/// </summary>
public sealed partial class LocalSession
{
    /// <summary>Whether the purchase in progress may do without the server.</summary>
    public delegate bool BuyOfflineCheck();

    public delegate void BuyForGoldOccuresOffline();

    /// <summary>Raised when the device is about to sell by itself.</summary>
    public static event BuyForGoldOccuresOffline? BuyingForGoldOffline;

    [field: PerRun]
    public static BuyOfflineCheck? CanBuyOffline { get; set; }

    /// <summary>Whether somebody looks on while their payment is told to the server. It is told again in any case.</summary>
    [field: PerRun]
    public static Func<bool>? IsBuyerWaiting { get; set; }

    public long Buy(ProductId itemId, int amount, ResponseDelegate? responseDelegate) =>
        Buy(itemId, amount, Level.Invalid, false, null, null, responseDelegate);

    public long Buy(ProductId itemId, int amount, Level level, bool isNightmare, string? source, string? popup,
        ResponseDelegate? responseDelegate) =>
        Enqueue(id =>
        {
            // A late answer may have brought the wagon since the player has pressed, and nobody needs two.
            if (itemId == Services.GoldMine.WagonProductId && Services.GoldMine.CurrentState == GoldMineState.Producing)
            {
                Report(responseDelegate, id, Result.Finished);
                return;
            }
            var goods = new Goods(itemId, amount, ProductSource.ProductPurchase);
            if (isEnding || !Services.Reachability.InternetReachable)
            {
                Report(responseDelegate, id, TryToBuyOffline(goods, null));
                return;
            }
            Ask([goods], answer => Api.Buy(itemId, amount, level, isNightmare, source, popup, answer), (result, order) =>
                Report(responseDelegate, id, result == Result.Finished
                    ? result
                    : TryToBuyOffline(goods, result == Result.NoResponse ? order : null)),
                canWait: () => CanBuyOffline?.Invoke() == false);
        });

    /// <summary>The platform hears that the goods are delivered only when they are kept.</summary>
    public override long BuyItem(
        GoldProductId itemId, string price, string currency, string? code, BuyItemResponseDelegate? responseDelegate)
    {
        long id = NextRequestId--;
        bool isAnswered = false;
        Tell(answer => base.BuyItem(itemId, price, currency, code, (callId, result, requestHash, error) =>
        {
            Report(callId, result, requestHash, error);
            answer(callId, result);
        }), _ =>
        {
            if (!isAnswered) Report(id, Result.Failed, null, null);
        }, canWait: () => IsBuyerWaiting?.Invoke() != true);
        return id;

        void Report(long callId, Result result, string? requestHash, string? error)
        {
            isAnswered = true;
            Services.StatePersistence.WhenKept(() =>
            {
                if (responseDelegate.CanBeCalled()) responseDelegate!(callId, result, requestHash, error);
            });
        }
    }

    /// <summary>A reward of time counts minutes, whatever length the catalogue sells; any other counts the catalogue's pieces.</summary>
    public void AddReward(RewardItem reward)
    {
        bool isTime = ProductHelper.IsImmortalityId(reward.Item) || ProductHelper.IsTimeBoosterMachineProduct(reward.Item);
        Grant(reward.Item, isTime ? 1 : 0, reward.Amount, ProductSource.Event);
    }

    protected override void ProcessProduct(Product product, int customAmount, int boughtAmount, ProductSource source)
    {
        AddProductLocallyInternal(product, customAmount, boughtAmount);
        if (product.Id == Services.GoldMine.WagonProductId)
        {
            Services.GoldMine.TakeWagon();
            Api.Outdate(ApiSession.MinePath);
        }
        if (product.Id == ProductId.FreeSpin && source == ProductSource.GoldProductPurchase && OrvioFortune.instance is { } wheel)
            wheel.BoughtFreeSpin = true;
    }

    private int PriceOf(Goods goods) =>
        (int)Math.Clamp((long)(Services.Products.Get(goods.Product)?.Price ?? 0) * goods.Amount, 0, int.MaxValue);

    /// <param name="order">It has gone out and may have been booked: the server will get this very order again, not a second one.</param>
    private Result TryToBuyOffline(Goods goods, OpenCall? order)
    {
        // Moves are for a level, and that ends with the program.
        if (CanBuyOffline?.Invoke() == false || (isEnding && ProductHelper.IsEndSwipeProduct(goods.Product))) return Result.Failed;
        BuyingForGoldOffline?.Invoke();
        int spentGold = PriceOf(goods);
        if (Services.Products.Get(goods.Product) is null || spentGold > Services.Player.Gold) return Result.Failed;
        Grant(goods.Product, 0, goods.Amount, ProductSource.ProductPurchase);
        Services.Player.AddGold(-spentGold);
        if (order is null)
        {
            Services.OfflineStore.AddBuyForGold(goods.Product, goods.Amount, spentGold);
        }
        else
        {
            (order.IsOwed, order.SpentGold) = (false, spentGold);
            Book.Save();
        }
        return Result.Finished;
    }
}
