namespace Noxa;

/// <summary>So many of a product, given to the player.</summary>
public sealed record RewardItem(ProductId Item, int Amount);
