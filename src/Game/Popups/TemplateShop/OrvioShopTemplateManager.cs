/*
 * Builds the looks of shop offers and hands out instances of them. Templates holds one template
 * for each pair of size and kind, and Spawn looks the pair up and instantiates it under the list.
 * Build picks the look, Line makes the icon, amount and buy button that the looks have in common,
 * and Sized gives the card its height and the matching weight. OrvioShopConfigurator multiplies
 * weights by Unit to size its list, so height and weight have to be set together.
 */
using Noxa.Assets;
using Noxa.Design;
using Noxa.Ui;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;
using Kind = Noxa.Backend.Events.OrvioShop.Type;
using Room = Noxa.Backend.Events.OrvioShop.Layout;

namespace Noxa.OrvioShop;

/// <summary>How each kind of entry looks in each size.</summary>
internal static class OrvioShopTemplateManager
{
    /// <summary>An entry of this height, with the gap below it, weighs 1.</summary>
    public const float Unit = 140, Gap = 12;

    /// <summary>
    /// Plain is 140 - 12 = 128, so that a plain small row with its gap comes to exactly one Unit.
    /// </summary>
    private const float Plain = Unit - Gap, Longer = 24, TitleHeight = 44, StripHeight = 68;

    /// <summary>
    /// Only Small and Long have templates. Another size isn't found, Spawn returns null for it, and
    /// the shop leaves the offer out.
    /// </summary>
    private static readonly Dictionary<(Room, Kind), Template> Templates = (
        from room in (Room[])[Room.Small, Room.Long]
        from kind in Enum.GetValues<Kind>()
        select (room, kind)).ToDictionary(key => key, key => new Template($"{key.kind}", () => Build(key.kind, key.room).SceneObject));

    public static ShopEntry? Spawn(Room layout, Kind type, Transform list) =>
        Templates.GetValueOrDefault((layout, type))?.Instantiate(list).GetComponent<ShopEntry>();

    /// <summary>
    /// Kinds without a case of their own get the plain row with a strip of items. Normal and
    /// NormalWithBand have no strip, so a product's items aren't shown on them.
    /// </summary>
    private static Image Build(Kind kind, Room room) => kind switch
    {
        Kind.Bundle => Bundle(GoldCard(), Lettering.OnGold, room, hasItems: false),
        Kind.BundleWithItems => Bundle(GoldCard(), Lettering.OnGold, room, hasItems: true),
        Kind.BundleWithItemsPink => Bundle(Area(Art.Find(Pictures.Offers.CardPink), Color.White).With(Stitches(0.85f)),
            Lettering.OnRibbon, room, hasItems: true),
        Kind.NormalWithBand => WithBand(room),
        Kind.Normal => Simple(new ShopEntry(), room, below: default),
        _ => WithItems(room),
    };

    private static Image WithItems(Room room)
    {
        var entry = new ShopEntry { ItemController = ItemStrip(perLine: 3, height: 44) };
        return Simple(entry, room, entry.ItemController);
    }

    private static Image WithBand(Room room)
    {
        // The gold card lies asleep behind the row. It is off in the customizer's first frame and
        // on in the second, which BandShopEntry selects for the best offer.
        var (band, best) = (Say("popup.shop.popular", Lettering.Plain with { Size = 24 }), GoldCard().Fill().Asleep());
        var entry = new BandShopEntry
        {
            BandText = band.GetComponent<LocalizedText>(),
            FrameCustomizer = new PopupFrameCustomizer { Customs = [new(best.SceneObject, false, true)] },
        };
        return Simple(entry, room, Tag(band, Palette.Bargain), best).With(entry.FrameCustomizer);
    }

    private static Image Simple(ShopEntry entry, Room room, Node below, Node ground = default) =>
        Sized(Inset(ground, Line(entry, below).Fill((14, 0))), entry, Plain, room);

    /// <summary>
    /// The title key is only a first text; BundleShopEntry replaces it with the offer's own.
    /// Without items the ItemController stays null, and ShopEntry then skips filling it.
    /// </summary>
    private static Image Bundle(Image card, TextStyle lettering, Room room, bool hasItems)
    {
        var title = Say("popup.orvio_shop.beginner_header1", lettering with { Size = 36 }).Height(TitleHeight);
        var entry = new BundleShopEntry
        {
            BundleTitle = title.GetComponent<LocalizedText>(),
            ItemController = hasItems ? ItemStrip(perLine: int.MaxValue, height: 56, Align.Center) : null,
        };
        card.Containing(Column(title, Line(entry, below: default).Height(104), entry.ItemController).Align(Align.Center).Fill((18, 12)));
        return Sized(card, entry, Plain + TitleHeight + (hasItems ? StripHeight : 0), room);
    }

    /// <summary>
    /// Besides returning the row, this sets GoldAmount and BuyButton on the entry, which
    /// ShopEntry.Configure uses without a null check.
    /// </summary>
    private static Stack Line(ShopEntry entry, Node below)
    {
        var (icon, price) = (Make<GoldProductIcon>("Icon").Size(104, 104), Write("", Lettering.OnGreen with { Size = 34 }));
        entry.GoldAmount = Write("", Lettering.Label with { Size = 52, OutlineColor = Color.White }).Left().Height(60);
        entry.BuyButton =
            new BuyGoldProductButton { ProductIcon = icon, Price = price, OnBuy = StateFlow.ActionTemplates.BuyGold, LeavesShop = true };
        return Row(12, icon, Column(entry.GoldAmount, below).Across(Align.Start).FillWidth(),
            PriceButton(price).Named("Buy").Size(208, 92).With(entry.BuyButton));
    }

    private static Image Sized(Image card, ShopEntry entry, float height, Room room)
    {
        // A small bundle with items is 128 + 44 + 68 = 240 high and weighs (240 + 12) / 140 = 1.8.
        // A long plain row is 152 high and weighs about 1.17.
        height += room == Room.Long ? Longer : 0;
        entry.Weight = (height + Gap) / Unit;
        return card.FillWidth().Height(height).With(entry);
    }
}
