namespace Noxa;

/// <summary>Presents a product: its picture, its name, what it does and how much of it there is.</summary>
public sealed class ItemFrameConfigurator : Component
{
    public LocalizedText? ItemName;
    public LocalizedText? Description;
    public ProductIcon? ItemIcon;
    public Text? Amount;

    public void Configure(ProductId item, string amount)
    {
        if (Products.instance?.Get(item) is not { } product) return;
        ItemName.Say(ProductHelper.NameKey(product));
        Description.Say(ProductHelper.DescriptionKey(product));
        if (ItemIcon.IsAlive()) ItemIcon.SetIcon(item, 0);
        if (Amount.IsAlive()) Amount.Value = amount;
    }
}
