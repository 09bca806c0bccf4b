namespace Noxa;

/// <summary>Some icons with one amount for all of them. Without anything to show it leaves its room to the others.</summary>
public sealed class StarterPackageItemConfigurator : Component
{
    public ProductIcon[] Products = [];
    public Text Counter = null!;

    public void Configure(IReadOnlyList<GoldProductItem> items)
    {
        SceneObject.Active = items.Count > 0;
        foreach (var (i, icon) in Products.Index())
        {
            icon.SceneObject.Active = i < items.Count;
            if (i < items.Count) icon.SetIcon(items[i].Id, 0);
        }
        if (items is [var first, ..]) Counter.Value = ProductHelper.GetProductAmountString(first.Id, first.Amount);
    }
}
