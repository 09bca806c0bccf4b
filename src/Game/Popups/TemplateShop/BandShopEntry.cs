using Noxa.Design;

namespace Noxa.OrvioShop;

/// <summary>An offer with a word of praise on a band.</summary>
public sealed class BandShopEntry : ShopEntry
{
    public LocalizedText? BandText;

    /// <summary>Its second frame is for the best offer.</summary>
    public PopupFrameCustomizer FrameCustomizer = null!;

    protected override void OnConfigure(ShopEntryData data)
    {
        BandText.Say(data.BandTranslationKey?.Key is { Length: > 0 } key ? key : data.Best ? "popup.shop.best_value" : null);
        FrameCustomizer.Current = data.Best ? 2 : 1;
        FrameCustomizer.UpdateVisibility();
    }
}
