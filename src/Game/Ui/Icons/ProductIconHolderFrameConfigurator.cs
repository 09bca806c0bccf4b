namespace Noxa;

/// <summary>Holders for an exact number of things: products first, then the others. For any other number it hides.</summary>
public sealed class ProductIconHolderFrameConfigurator : Component
{
    public ProductIconHolderConfigurator[] IconHolders = [];
    public ProductId[] Products = [];
    public CustomItemId[] CustomItems = [];

    public void Configure()
    {
        SceneObject.Active = Products.Length + CustomItems.Length == IconHolders.Length;
        if (!SceneObject.Active) return;
        foreach (var (i, holder) in IconHolders.Index())
        {
            (holder.Product, holder.CustomItem) = (Products.ElementAtOrDefault(i), CustomItems.ElementAtOrDefault(i - Products.Length));
            holder.Configure();
        }
    }
}
