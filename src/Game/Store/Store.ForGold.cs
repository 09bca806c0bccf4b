/*
 * Runs one purchase for gold from the first check to the callback. BuyForGold takes a hash that
 * marks the purchase as under way, reports the attempt, checks product, amount and gold, and only
 * then calls session.Buy. Each outcome after the hash is taken is tracked and then passed to
 * Finish together with the callback. The offline flag is shared with BuyingForGoldOffline, which
 * may set it while the session is still at work.
 */
using Noxa.Backend;

namespace Noxa;

/// <summary>Products for gold. The session takes the gold and hands out the goods, with or without a server.</summary>
public sealed partial class Store
{
    /// <summary>The purchase is, or has become, one without the server.</summary>
    private bool IsBuyForGoldOffline;

    public BuyMode CurrentBuyMode { get; private set; }

    public void SetBuyingMode(BuyMode buyMode) => CurrentBuyMode = buyMode;

    /// <summary>Whether the purchase under way may do without the server.</summary>
    public bool CheckBuyOffline() => CurrentBuyMode == BuyMode.OnlineAndOffline;

    public void BuyingForGoldOffline() => IsBuyForGoldOffline = true;

    public void BuyForGold(ProductId itemId, int amount, string popupName, Level level, bool isNightmare, BuyCallback callback)
    {
        Log(string.IsNullOrEmpty(game.Hash)
            ? $"Buying item {itemId} for gold on popup {popupName}."
            : $"Buying item {itemId} for gold on level {game.CurrentLevel}.");
        // A hash that is still set means another purchase is running. Reachability is not
        // demanded, because a purchase for gold may go on offline.
        var check = SanityCheck(checkInternetReachable: false, isBusy: BuyHash is not null);
        if (check != BuyResult.Success)
        {
            // Nothing has begun yet, so the callback is called directly, without tracking or
            // Finish.
            callback(check, 0);
            return;
        }
        // Has to come before the first Track, which sends this hash with each report.
        BuyHash = HashGenerator.GetNextHash();
        IsBuyForGoldOffline = !reachability.InternetReachable;
        var product = products.Get(itemId);
        // An unknown product counts as price 0, so that the attempt can still be reported before
        // it is refused.
        int price = product is null ? 0 : amount * product.Price;

        // Reads the offline flag at the moment of the report, so one purchase may report its
        // attempt as online and its success as offline.
        void Track(BuyItemStatus status, string? reason = null) =>
            TrackItemPurchase(itemId, amount, price, popupName, level, isNightmare, status, reason);

        void Refuse(BuyResult result, string reason, string? complaint, int goldMissing = 0)
        {
            // Too little gold passes no complaint, as it is an ordinary outcome and no error.
            if (complaint is not null) Logger.LogError(complaint);
            Track(BuyItemStatus.Fail, reason);
            Finish(() => callback(result, goldMissing));
        }

        Track(BuyItemStatus.Attempt);
        if (product is null)
        {
            Refuse(BuyResult.InvalidProduct, BuyItemFailReason.NoProduct, $"Item {itemId} is not defined!");
            return;
        }
        if (amount < 1)
        {
            Refuse(BuyResult.InvalidAmount, BuyItemFailReason.WrongAmount, $"Wrong amount {amount}!");
            return;
        }
        // With 3 pieces at 50 each the price is 150; a player with 120 gold is refused and the
        // callback learns that 30 are missing. Having exactly the price is enough.
        if (player.Gold < price)
        {
            Refuse(BuyResult.NotEnoughGold, BuyItemFailReason.InsufficientFunds, complaint: null, price - player.Gold);
            return;
        }
        session.Buy(itemId, amount, level, isNightmare, sourceName, popupName, (_, result) =>
        {
            switch (result)
            {
                case Result.Finished:
                    Log("Purchase request complete.");
                    Track(BuyItemStatus.Success);
                    Finish(() => callback(BuyResult.Success, 0));
                    break;
                case Result.NoResponse:
                    Refuse(BuyResult.Failed, BuyItemFailReason.NoResponse, "Purchase request failed - no response from server.");
                    break;
                // Catches whatever is neither finished nor unanswered while the session is logged
                // in, so it must stay behind the two named results. The default is left for a
                // session that is not logged in.
                case var _ when session.IsLoggedIn:
                    Refuse(BuyResult.Failed, BuyItemFailReason.InsufficientFunds, "Purchase request failed.");
                    break;
                default:
                    Refuse(BuyResult.Failed, BuyItemFailReason.LoginFailed, "Purchase request failed - login failed.");
                    break;
            }
        });
    }

    /// <summary>During a level the level says where the purchase was made, otherwise the popup does.</summary>
    private void TrackItemPurchase(
        ProductId itemId, int amount, int goldValue, string popupName, Level level, bool isNightmare, BuyItemStatus status, string? reason)
    {
        // A game hash that isn't empty means a level is being played; then the running level
        // replaces the one passed in and the popup name is left blank.
        bool isPlaying = !string.IsNullOrEmpty(game.Hash);
        tracking.BuyItem(
            BuyHash!, game.Hash ?? "", itemId, amount, goldValue,
            isPlaying ? game.CurrentLevel : level, isPlaying ? "" : popupName, isNightmare,
            status, reason, IsBuyForGoldOffline);
    }
}
