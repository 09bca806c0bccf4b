/*
 * SetIcon only notes the gold product; the base class's next Update or DrawNow finds its name and
 * puts up the icon.
 */
namespace Noxa;

/// <summary>Shows a package of gold.</summary>
public sealed class GoldProductIcon : BaseProductIcon
{
    public GoldProductId GoldProduct = GoldProductId.Invalid;

    public void SetIcon(GoldProductId goldProduct) => (GoldProduct, NeedUpdate) = (goldProduct, true);

    public override void UpdateIcon()
    {
        if (GoldProducts.instance?.Get(GoldProduct) is { } product) UpdateIconInternal(product.Name);
    }
}
