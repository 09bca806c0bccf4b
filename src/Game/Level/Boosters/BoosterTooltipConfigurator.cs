/*
 * Fills a booster's tooltip from its product: icon, name, description and the amount that one
 * purchase gives. Setting BoosterId runs Configure, so the assignment alone refreshes the parts
 * that are there.
 */
namespace Noxa;

/// <summary>Explains a booster.</summary>
public sealed class BoosterTooltipConfigurator : Component
{
    private ProductId _boosterId = ProductId.Invalid;

    public ProductIcon? IconHolder;
    public LocalizedText? Header;
    public LocalizedText? Description;

    /// <summary>How many one purchase gives.</summary>
    public Text? Counter;

    [NotCopied]
    public ProductId BoosterId
    {
        get => _boosterId;
        set => Configure(value);
    }

    public void Configure(ProductId productId)
    {
        _boosterId = productId;
        // The id is kept even if the product can't be found; the texts then stay as they were.
        if (Products.instance?.Get(productId) is not { } product) return;
        if (IconHolder.IsAlive())
        {
            IconHolder.ProductId = productId;
            IconHolder.UpdateIcon();
        }
        Header.Say(ProductHelper.NameKey(product));
        Description.Say(ProductHelper.DescriptionKey(product));
        if (Counter.IsAlive()) Counter.Value = $"{product.Amount}x";
    }
}
