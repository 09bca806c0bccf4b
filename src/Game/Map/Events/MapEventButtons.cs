/*
 * Holds the fixed table of events that can have a button on the map: for each event id its icon,
 * its column, its priority, the action of a click and, for the sales, a test whether the offer can
 * be bought. For hands this table and the template of the box to a new SpecialEventMapController,
 * which looks entries up by id and puts the icon into the box. Sale icons carry a SaleButton and a
 * FrameSwitcher, so that configuring the button also picks the seasonal ornament.
 */
using Noxa.Assets;
using Noxa.Backend.Events;
using Noxa.Design;
using Noxa.StateFlow;
using static Noxa.Engine.UiBuilder;

namespace Noxa;

/// <summary>Which events have a button on the map, and how each looks.</summary>
internal static class MapEventButtons
{
    /// <summary>An offer that names one of these wears its ornament.</summary>
    private static readonly (string Name, string Ornament)[] Seasons =
    [
        ("Christmas", Pictures.Items.ChristmasBall), ("Halloween", Pictures.Items.Pumpkin), ("Easter", Pictures.Items.EasterEgg),
        ("Valentine", Pictures.Items.Valentine), ("BlackFriday", Pictures.Items.BlackFriday),
    ];

    private static readonly Template Box = new("EventButton", () =>
    {
        // One countdown goes both into the box's layout and to the button as its Timer, so the
        // button drives the same clock that the box shows.
        var countdown = new TimeCountdown();
        return MapEventBox.Build(countdown).With(new LongEventButton { Timer = countdown }).SceneObject;
    });

    private static readonly SpecialEventButtonMap Map = new(
        new(EventId.StarterPackage, Icon(Pictures.Offers.Rucksack), EventButtonSide.Right, ActionTemplates.ShowStarterPackageFromMap)
        {
            TranslationKey = new("map.event.starter"),
            Priority = 1,
            IsOnOffer = running => IsSold(((StarterPackageEvent)running).GetGoldProductId(LongEvent.Visibility.Map)),
        },
        new(EventId.SpecialGoldPackageWithTimer, new Template("Emblem", PackageEmblem),
            EventButtonSide.Right, ActionTemplates.ShowSale)
        {
            TranslationKey = new("map.event.offer"),
            Priority = 2,
            IsOnOffer = running => IsSold(((SpecialGoldPackageWithTimerEvent)running).SpecialGoldProductId),
        },
        new(EventId.SpecialSaleEvent, SaleIcon<ConfigureSpecialSaleButton>(Pictures.Offers.Stall), EventButtonSide.Right,
            ActionTemplates.ShowSpecialSale)
        {
            TranslationKey = new("map.event.offer"),
            Priority = 3,
            Highlight = true,
            IsOnOffer = running => Store.TakesMoney && ((SpecialSaleEvent)running).ProductDefinitions.Count > 0,
        },
        new(EventId.MobilePromo, Icon(Pictures.Interface.Gift), EventButtonSide.Left, new MobilePromo { Popup = Ui.BrowserPopups.Phone })
        {
            // Without an IsOnOffer test the button doesn't depend on the store. The addresses and
            // the amount are missing here because they come from the running event, when
            // MapEventConfigurator.RunAction fills in a copy of this action.
            TranslationKey = new("map.event.gift"),
            Priority = 4,
        });

    public static SpecialEventMapController For(Transform left, Transform right) =>
        new() { SpecialEventTemplate = Box, LeftSide = left, RightSide = right, Map = Map };

    /// <summary>
    /// False while GoldProducts has no instance, so entries are to be tested only after the
    /// products are there; the controller waits for that.
    /// </summary>
    private static bool IsSold(GoldProductId product) => Store.TakesMoney && GoldProducts.instance?.Get(product) is not null;

    private static PuppetGraphic Emblem(string drawing) => Figure(drawing, MapEventBox.IconSize).At(Corner.Middle);

    private static Template Icon(string drawing) => new("Emblem", () => Emblem(drawing).SceneObject);

    private static Template SaleIcon<T>(string drawing) where T : SaleButton, new() => new("Emblem", () => SaleEmblem<T>(drawing));

    /// <summary>A package of several possible sizes comes with the wheel.</summary>
    private static SceneObject PackageEmblem() =>
        Events.instance?.RunningEvents.GetEvent(EventId.SpecialGoldPackageWithTimer)?.Event is SpecialGoldPackageWithTimerEvent sale
        && GoldProducts.instance?.Get(sale.SpecialGoldProductId)?.Amounts.Length > 1
            ? SaleEmblem<ConfigureGoldWoFSaleButton>(Pictures.Interface.Wheel)
            : SaleEmblem<ConfigureSpecialGoldPackageButton>(Pictures.Offers.AirParcel);

    private static SceneObject SaleEmblem<T>(string drawing) where T : SaleButton, new()
    {
        // Frames are found by name: SaleButton.Configure asks for the offer's SaleType and falls
        // back to "Default", which is an empty layer. So "Easter" shows the egg, and a type that
        // isn't in Seasons shows the bare emblem.
        var ornaments = Layers(Layers().Named("Default"))
            .Containing([.. Seasons.Select(season =>
                (Node)Picture(season.Ornament, 44).Named(season.Name).At(Corner.BottomRight, -4, -22))]);
        // The switcher and the button must sit on the same object, since SaleButton looks for the
        // switcher with GetComponent on itself.
        return Layers(Emblem(drawing), ornaments).With(new FrameSwitcher { FrameHolder = ornaments.SceneObject }).With(new T()).SceneObject;
    }
}
