/*
 * Decides which offers the gold shop shows and passes them to OrvioShopConfigurator. Configure
 * first checks the server's layout with IsUsable, then tries it with Show, and turns to the
 * built-in Fallback if either fails. Afterwards it reports the opening under the variant's name.
 * Show also keeps the entries in Template, so DumpJson writes out whichever layout was shown last,
 * the fallback included.
 */
using Noxa.Backend;
using Noxa.StateFlow;
using Kind = Noxa.Backend.Events.OrvioShop.Type;

namespace Noxa.OrvioShop;

/// <summary>Fills the shop as the server has laid it out. A layout that can't be shown whole gives way to the built-in one.</summary>
public sealed class OrvioShopTemplater : PopupConfigurator
{
    /// <summary>
    /// Two bundles of weight 1.8 and one plain row of 1 make 4.6, which fits the popup's limit of
    /// 5; a fourth row would make 5.6.
    /// </summary>
    private const int FallbackRows = 3;

    private static readonly ShopEntryData[] Fallback =
    [
        new(new(137), Kind.BundleWithItems) { TranslationKey = new("popup.orvio_shop.beginner_header1") },
        new(new(138), Kind.BundleWithItems) { TranslationKey = new("popup.orvio_shop.super_header1") },
        .. ((int[])[131, 2, 3, 4, 5]).Select(id => new ShopEntryData(new(id), Kind.Normal)),
    ];

    public OrvioShopConfigurator Configurator = null!;

    /// <summary>
    /// Empty until the first Show, so a dump made before that has an empty layout.
    /// </summary>
    private ShopEntryData[] Template = [];

    protected override bool CanConfigure => true;

    /// <summary>The layout that is shown, as a server would send it to these versions and later ones.</summary>
    public JsonNode DumpJson(BundleVersion versionAndroid, BundleVersion versionIOS)
    {
        var dump = JsonNode.NewObject();
        if (!Platform.IsWeb)
        {
            // Outside the web both versions are required, and one that converts to 0 is refused.
            if (versionAndroid.ToLong() == 0 || versionIOS.ToLong() == 0) throw new ArgumentException("Version cannot be empty!");
            (dump["versionAndroid"], dump["versionIOS"]) = (versionAndroid.ToString(), versionIOS.ToString());
        }
        dump["maxRows"] = Configurator.MaxDisplayedRows;
        dump["layout"] = JsonNode.NewArray(Template.Select(entry => entry.ToServerEntry().SaveDataToJson()));
        return dump;
    }

    protected override void Configure(object? action)
    {
        var shop = action as GoldBuyPopup ?? new GoldBuyPopup { SceneName = "unknown" };
        ConfigureCloseButtons(Leave, includeInactive: false);
        // Show runs only for a usable layout. If it leaves an entry without a row, the rows
        // already made are no trouble, since the second Show clears the list first.
        bool fallsBack = !IsUsable(shop) || !Show([.. shop.Layout.Select(ShopEntryData.From)], shop.DisplayedRows, shop);
        if (fallsBack)
        {
            Logger.LogWarning("Orvioshop template fallback to default template!");
            Show(Fallback, FallbackRows, shop);
        }
        // A variant "A" that fell back is reported as "FALLBACK_A"; a popup with an empty variant
        // isn't reported.
        string variant = fallsBack ? "FALLBACK_" + shop.Variant : shop.Variant;
        if (shop.Variant != "") TrackingEvents.instance?.ShopOpen(variant, shop.Source, fallsBack, shop.SceneName);
    }

    private static bool IsUsable(GoldBuyPopup shop)
    {
        // A layout without a version passes, because comparing with null gives false.
        if (shop.Layout.Count == 0 || new BundleVersion(BuildInfo.instance?.AppVersion).ToLong() < shop.Version?.ToLong()) return false;
        // The missing products are collected before returning, so that one opening logs each of
        // them.
        var unknown = shop.Layout.FindAll(entry => GoldProducts.instance?.Get(entry.GoldProductId) is null);
        foreach (var entry in unknown) Logger.LogError($"Missing OrvioShop gold product: {entry.GoldProductId}");
        return unknown.Count == 0 && !shop.Layout.Exists(entry => entry.HasErrors);
    }

    /// <returns>Whether every entry has its row.</returns>
    private bool Show(ShopEntryData[] entries, int rows, GoldBuyPopup shop)
    {
        (Template, Configurator.MaxDisplayedRows) = (entries, rows);
        Configurator.Configure(entries, shop.GoldMissing, shop.WantedProduct);
        return Configurator.ConfiguredEntries == entries.Length;
    }

    private void Leave()
    {
        // Forgets that the player had asked for more rows. Otherwise the next opening would show
        // the whole list and scroll back to where it was left.
        OrvioShopConfigurator.OnClose();
        Actions.CloseThisPopup();
    }
}
