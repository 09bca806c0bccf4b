/*
 * Pairs a product with its amount, as a snapshot.
 */
namespace Noxa;

public sealed record InventoryItem(ProductId Product, int Amount);
