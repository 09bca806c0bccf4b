namespace Noxa.Design;

/// <summary>Shows a product in a list: its icon, its name, and how much of it.</summary>
public sealed class ProductConfigurator : Component
{
    public ProductId Id;
    public int Amount;
    public ProductIcon? IconHolder;
    public LocalizedText? NameText;

    /// <summary>"x3", or a time.</summary>
    public Text? AmountText;

    public void Configure(ProductId id, int amount)
    {
        (Id, Amount) = (id, amount);
        UpdateFields();
    }

    public void UpdateFields()
    {
        if (Id == ProductId.Invalid) return;
        if (Products.instance?.Get(Id) is not { } product)
        {
            Logger.LogWarning($"product with id {Id} not found ");
            return;
        }
        if (IconHolder.IsAlive())
        {
            IconHolder.ProductId = Id;
            IconHolder.UpdateIcon();
        }
        if (AmountText.IsAlive()) AmountText.Value = ProductHelper.GetProductAmountString(Id, Amount);
        NameText.Say(ProductHelper.NameKey(product));
    }
}

/// <summary>Shows as many products as it has places for.</summary>
public sealed class ProductGroupConfigurator : Component
{
    public ProductConfigurator[] Products = [];

    /// <summary>The first product's amount.</summary>
    public Text? Counter;

    public void Configure(IReadOnlyList<GoldProductItem> items)
    {
        for (int i = 0; i < Products.Length; i++)
        {
            Products[i].SceneObject.Active = i < items.Count;
            if (i < items.Count) Products[i].Configure(items[i].Id, items[i].Amount);
        }
        if (items.Count > 0 && Counter.IsAlive()) Counter.Value = ProductHelper.GetProductAmountString(items[0].Id, items[0].Amount);
    }
}
