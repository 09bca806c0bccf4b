/*
 * Carries one offer between the server's form and the shop's. From reads a server entry and
 * ToServerEntry writes it back for the JSON dump, so a new property has to be added to both or it
 * is lost on the way. Type stays as it was sent; GetTypeOverride works out the look only when a
 * row is spawned.
 */
using Kind = Noxa.Backend.Events.OrvioShop.Type;
using Room = Noxa.Backend.Events.OrvioShop.Layout;
using ServerEntry = Noxa.Backend.Events.OrvioShop.Template;

namespace Noxa.OrvioShop;

/// <summary>An entry as the shop shows it.</summary>
public sealed record ShopEntryData(GoldProductId ProductId, Kind Type, Room Layout = Room.Small)
{
    public TranslationKey? TranslationKey { get; init; }

    /// <summary>
    /// If this is set, a Normal entry gets a band with this text.
    /// </summary>
    public TranslationKey? BandTranslationKey { get; init; }

    /// <summary>
    /// Read by BandShopEntry, so it changes nothing on a Normal entry without a band key.
    /// </summary>
    public bool Best { get; init; }

    public bool Popular { get; init; }

    /// <summary>
    /// Counts only for BundleWithItems; other kinds keep their look.
    /// </summary>
    public bool Pink { get; init; }

    public static ShopEntryData From(ServerEntry entry) => new(entry.GoldProductId, entry.Type, entry.Layout)
    {
        TranslationKey = entry.HeaderKey, BandTranslationKey = entry.BandKey, Best = entry.Best, Popular = entry.Popular, Pink = entry.Pink,
    };

    public ServerEntry ToServerEntry() => new()
    {
        GoldProductId = ProductId, Type = Type, Layout = Layout,
        HeaderKey = TranslationKey, BandKey = BandTranslationKey, Best = Best, Popular = Popular, Pink = Pink,
    };

    /// <summary>A band or a colour makes another kind of it.</summary>
    public Kind GetTypeOverride() => Type switch
    {
        Kind.Normal when !string.IsNullOrEmpty(BandTranslationKey?.Key) => Kind.NormalWithBand,
        Kind.BundleWithItems when Pink => Kind.BundleWithItemsPink,
        _ => Type,
    };
}
