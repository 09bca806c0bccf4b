namespace Noxa;

/// <summary>Something that comes with a package of gold.</summary>
public sealed record GoldProductItem(ProductId Id, int Amount);
