/*
 * Holds the ready-made actions for paying with gold, for buying gold and for the shop that sells
 * it. Links within this group are set in the initializers. JoinPurchases adds those that lead to
 * other areas or back to the shop, and the static constructor calls it once the field initializers
 * of the whole class have run.
 */
using Noxa.Ui;

namespace Noxa.StateFlow;

public static partial class ActionTemplates
{
    /// <summary>Pays for a product. Buttons fill in which.</summary>
    public static readonly ProductBuyForGold BuyForGold = new() { LoadingScene = LoadingPopupScene.Name };

    /// <summary>Shows a product before it is paid for. Buttons fill in which.</summary>
    public static readonly BuyBoosterByPopup OfferProduct = new() { Popup = BuyItemPopup.Name };

    public static readonly StorePurchaseResultAction ThankForPurchase = new() { Popup = GoldShopPopups.Done };

    public static readonly StorePurchaseResultAction RefusePayment = new() { Popup = GoldShopPopups.Refused };

    /// <summary>
    /// Needs ThankForPurchase and RefusePayment above it: static fields are initialized from top to
    /// bottom, and one further down would still be null here.
    /// </summary>
    public static readonly Purchase BuyGold = new()
    {
        LoadingScene = LoadingPopupScene.Name,
        OnSuccess = ThankForPurchase,
        OnFailure = new StorePurchaseResultAction { Popup = GoldShopPopups.Failed },
        OnCancel = new StorePurchaseResultAction { Popup = GoldShopPopups.Cancelled },
        OnLatePayment = new InteractivePopup { Popup = GoldShopPopups.Late },
        OnRefusal = RefusePayment,
    };

    public static readonly GoldBuy ShowGoldShop = new()
    {
        OnTwoProducts = new GoldBuyPopup { Popup = GoldShopPopups.Shop },
        OnThreeProducts = new GoldBuyPopup { Popup = GoldShopPopups.Shop },
        OnFiveProducts = new GoldBuyPopup { Popup = GoldShopPopups.Shop },
        OnOrvioShopProducts = new GoldBuyPopup { Popup = TemplateShopPopup.Name },
    };

    /// <summary>
    /// Must stay below ShowGoldShop for the same reason.
    /// </summary>
    public static readonly GoldBuyLatest ShowLatestGoldShop = new() { GoldBuyAction = ShowGoldShop };

    private static void JoinPurchases()
    {
        (BuyForGold.OnFailure, BuyForGold.OnNoInternet, BuyForGold.OnError) = (ShowGoldShop, ShowNoInternet, ShowError);
        (BuyGold.OnNoInternet, BuyGold.OnError) = (ShowNoInternet, ShowError);
        // The shop opens a popup of its own here, where the purchases above lead to
        // ShowNoInternet.
        ShowGoldShop.OnNoInternet = new GoldBuyPopup { Popup = GoldShopPopups.Closed };
    }
}
