namespace Noxa;

/// <summary>A purchase for gold that the server has yet to hear of.</summary>
public readonly record struct OfflineProductForGoldPurchase(long Timestamp, ProductId ProductId, int Amount, int SpentGold)
{
    public static readonly OfflineProductForGoldPurchase INVALID = new(-1, ProductId.Invalid, 0, -1);
}
