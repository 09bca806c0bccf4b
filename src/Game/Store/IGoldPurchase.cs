namespace Noxa;

/// <summary>An action that buys a package of gold for money.</summary>
public interface IGoldPurchase
{
    GoldProductId Product { get; set; }

    /// <summary>What the player wants the gold for.</summary>
    ProductId WantedProduct { get; set; }

    bool SkipOnSuccessAction { get; set; }
}
