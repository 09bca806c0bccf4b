namespace Noxa.OrvioShop;

/// <summary>An offer with a name of its own.</summary>
public sealed class BundleShopEntry : ShopEntry
{
    public LocalizedText? BundleTitle;

    protected override void OnConfigure(ShopEntryData data) => BundleTitle.Say(data.TranslationKey?.Key);
}
