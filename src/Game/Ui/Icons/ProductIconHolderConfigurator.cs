/*
 * Switches the ribbon and the decor, then has the spawner show one icon without a number; Product
 * wins when CustomItem is set too. With neither, the spawner is left as it was.
 */
namespace Noxa;

/// <summary>Shows one product, or one thing of the shop that is no product.</summary>
public sealed class ProductIconHolderConfigurator : Component
{
    /// <summary>
    /// Id 7 is looked up as ES_7 among the product icons.
    /// </summary>
    private const string CustomPrefix = "ES_";

    public ProductId Product;
    public CustomItemId CustomItem;
    public ItemSpawner Icon = null!;
    public SceneObject? RibbonObject;
    public SceneObject? DecorObject;
    public bool Ribbon;
    public bool Decor;

    public void Configure()
    {
        if (RibbonObject.IsAlive()) RibbonObject.Active = Ribbon;
        if (DecorObject.IsAlive()) DecorObject.Active = Decor;
        if (Product != ProductId.Invalid) Icon.SpawnIconByProductId(Product, -1);
        else if (CustomItem != CustomItemId.Invalid) Icon.SpawnIconByName(CustomPrefix + CustomItem, -1);
    }
}
