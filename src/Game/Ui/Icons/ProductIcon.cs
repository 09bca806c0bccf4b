namespace Noxa;

/// <summary>Shows a product of the catalogue, and how much there is of it.</summary>
public sealed class ProductIcon : BaseProductIcon
{
    public ProductId ProductId;
    public int Amount;

    public void SetIcon(ProductId productId, int amount) => (ProductId, Amount, NeedUpdate) = (productId, amount, true);

    public override void UpdateIcon()
    {
        if (Products.instance?.Get(ProductId) is not { } product) return;
        UpdateIconInternal(product.Name);
        if (Amount > 0) UpdateIconAmountInternal(Amount);
    }
}
