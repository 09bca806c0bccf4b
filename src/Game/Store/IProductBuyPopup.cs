namespace Noxa;

/// <summary>An action that offers or buys a product for gold. Buttons fill either without knowing which one it is.</summary>
public interface IProductBuyPopup
{
    ProductId Product { get; set; }

    int Amount { get; set; }

    Level Level { get; set; }

    bool Nightmare { get; set; }

    /// <summary>The popup that the purchase comes from, for reports.</summary>
    string PopupName { get; set; }

    /// <summary>Leads to the gold shop when gold is missing.</summary>
    bool TryToBuyGold { get; set; }

    /// <summary>The purchase was started over open popups, which come back when it fails.</summary>
    bool RunImmediately { get; set; }

    BuyMode BuyMode { get; set; }

    /// <summary>Pays at once, without an offer first.</summary>
    bool PaysAtOnce => false;
}
