namespace Noxa;

/// <summary>An action that buys a package of gold for money.</summary>
public interface IGoldPurchase
{
    GoldProductId Product { get; set; }

    /// <summary>What the player wants the gold for.</summary>
    ProductId WantedProduct { get; set; }

    bool SkipOnSuccessAction { get; set; }

    /// <summary>Told how this very purchase has ended, before any popup follows.</summary>
    Action<Store.BuyResult>? OnEnd { get; set; }
}
