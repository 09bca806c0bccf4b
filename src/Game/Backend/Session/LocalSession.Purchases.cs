using Noxa.Backend;

namespace Noxa;

/// <summary>
/// Buying for gold. Whatever goes wrong on the way to the server, the purchase is tried on the device; the server hears of it later, oldest
/// purchase first.
/// </summary>
public sealed partial class LocalSession
{
    /// <summary>Whether the purchase in progress may do without the server.</summary>
    public delegate bool BuyOfflineCheck();

    public delegate void BuyForGoldOccuresOffline();

    /// <summary>One at a time goes out, so that none goes out twice.</summary>
    private bool SendingOfflinePurchase;

    /// <summary>Raised when the device is about to sell by itself.</summary>
    public static event BuyForGoldOccuresOffline? BuyingForGoldOffline;

    [field: PerRun]
    public static BuyOfflineCheck? CanBuyOffline { get; set; }

    public long Buy(ProductId itemId, int amount, ResponseDelegate? responseDelegate) =>
        Buy(itemId, amount, Level.Invalid, false, null, null, responseDelegate);

    public long Buy(ProductId itemId, int amount, Level level, bool isNightmare, string? source, string? popup,
        ResponseDelegate? responseDelegate) =>
        Enqueue(id =>
        {
            var order = Api.WriteOrder(itemId, amount, level, isNightmare, source, popup);

            void BuyHere() =>
                TryToBuyOffline(itemId, amount, Api.WriteOrder(itemId, amount, Level.Invalid, false, null, null), id, responseDelegate);

            void Conclude(long _, Result result)
            {
                // The server may have booked it all the same: later it gets this very order again, not a second one.
                if (result == Result.NoResponse) TryToBuyOffline(itemId, amount, order, id, responseDelegate);
                else if (result != Result.Finished) BuyHere();
                if (result != Result.Finished) return;
                Grant(itemId, 0, amount, ProductSource.ProductPurchase);
                Report(responseDelegate, id, Result.Finished);
            }

            if (!Services.Reachability.InternetReachable)
            {
                BuyHere();
                return;
            }
            LoginWhenNeeded(
                id, false, OrElse(BuyHere, () => SendOfflinePurchases(id, OrElse(BuyHere, () => Api.SendOrder(order, Conclude)))));
        });

    /// <summary>A reward of time counts minutes, whatever length the catalogue sells; any other counts the catalogue's pieces.</summary>
    public void AddReward(RewardItem reward)
    {
        bool isTime = ProductHelper.IsImmortalityId(reward.Item) || ProductHelper.IsTimeBoosterMachineProduct(reward.Item);
        Grant(reward.Item, isTime ? 1 : 0, reward.Amount, ProductSource.Event);
    }

    protected override void ProcessProduct(Product product, int customAmount, int boughtAmount, ProductSource source)
    {
        AddProductLocallyInternal(product, customAmount, boughtAmount);
        if (product.Id == ProductId.FreeSpin && source == ProductSource.GoldProductPurchase && OrvioFortune.instance is { } wheel)
            wheel.BoughtFreeSpin = true;
    }

    private static ResponseDelegate OrElse(Action otherwise, Action next) => (_, result) =>
    {
        if (result == Result.Finished) next();
        else otherwise();
    };

    private void TryToBuyOffline(ProductId itemId, int amount, JsonNode order, long id, ResponseDelegate? responseDelegate)
    {
        if (CanBuyOffline?.Invoke() == false)
        {
            Report(responseDelegate, id, Result.Failed);
            return;
        }
        BuyingForGoldOffline?.Invoke();
        if (Services.Products.Get(itemId) is not { } product || (long)product.Price * amount > Services.Player.Gold)
        {
            Report(responseDelegate, id, Result.Failed);
            return;
        }
        int spentGold = product.Price * amount;
        // The goods first: a game that is killed in between has taken nothing for nothing.
        ProcessProduct(product, 0, amount, ProductSource.ProductPurchase);
        Services.Player.AddGold(-spentGold);
        Services.OfflineStore.AddBuyForGold(itemId, amount, spentGold, order);
        Report(responseDelegate, id, Result.Finished);
    }

    private void SendOfflinePurchases(long id, ResponseDelegate responseDelegate)
    {
        if (SendingOfflinePurchase)
        {
            PendingBuyForGoldSends.Enqueue(() => SendOfflinePurchases(id, responseDelegate));
            return;
        }
        if (!Services.OfflineStore.HasPendingBuyForGold())
        {
            responseDelegate(id, Result.Finished);
            return;
        }
        SendingOfflinePurchase = true;
        var purchase = Services.OfflineStore.GetPendingBuyForGold();
        var order = purchase.Order ?? Api.WriteOrder(purchase.ProductId, purchase.Amount, Level.Invalid, false, null, null);
        Api.SendOrder(order, (_, result) =>
        {
            SendingOfflinePurchase = false;
            if (result == Result.NoResponse)
            {
                Services.OfflineStore.ResetPendingBuyForGold();
                responseDelegate(id, Result.Failed);
                return;
            }
            Services.OfflineStore.RemovePendingBuyForGold();
            SendOfflinePurchases(id, responseDelegate);
        });
    }
}
