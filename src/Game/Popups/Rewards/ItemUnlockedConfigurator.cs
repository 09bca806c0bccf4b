using Noxa.StateFlow;

namespace Noxa;

/// <summary>Presents something that the player can use from now on.</summary>
public sealed class ItemUnlockedConfigurator : PopupConfigurator
{
    public ItemFrameConfigurator? ItemFrame;
    public ProductId Product;

    /// <summary>Cheers once the popup stands.</summary>
    public Puppet? Character;

    protected override bool CanConfigure => Products.instance is not null && GoldProducts.instance is not null;

    public override void OnPopupShowed()
    {
        if (Character.IsAlive()) Character.Play("active");
    }

    protected override void Configure(object? action)
    {
        if (action is ItemPopup { Product: var product } && product != ProductId.Invalid) Product = product;
        if (ItemFrame.IsAlive()) ItemFrame.Configure(Product, "");
    }
}
