/*
 * Builds the map's boxes for coins, the gold mine and spins, and the bar of special items. A
 * builder puts pictures and texts together, sets the action to run, and attaches the component
 * that later shows, hides and updates the result. Receiving additionally marks where gathered
 * things of a HUD type land; the spin box has no such mark.
 */
using Noxa.Assets;
using Noxa.StateFlow;
using Noxa.Ui;
using static Noxa.Engine.UiBuilder;
using static Noxa.MapUiController;
using static Noxa.Ui.Widgets;

namespace Noxa;

/// <summary>What the map shows of the things that levels let the player collect.</summary>
internal static class MapBoxes
{
    public static MapEventConfigurator Coins()
    {
        // IsOnViolet makes the countdown turn light red instead of plain red when the event is
        // over.
        var box = MapEventBox.Build(new CoinsEndCountdown { IsOnViolet = true }).Named("CoinBox");
        var coin = Picture(Pictures.Interface.Coin, 76).At(Corner.Middle, 0, 2);
        box.IconSlot!.Transform.Containing(coin);
        box.ProgressText!.With(new CoinCounter { ShowAsProgress = true });
        box.Action = ActionTemplates.ShowCoins;
        // The coin picture serves twice: MapCoinBox gives it the current event's icon, and
        // gathered coins land on it. MapCoinBox also switches the box between progress and
        // countdown, four seconds each.
        return box.With(new MapCoinBox { Configurator = box, Coin = coin }).Receiving(HudElementType.Coins, coin);
    }

    public static MapEventConfigurator GoldMine()
    {
        var box = MapEventBox.Build(new GoldMineNextCountdown()).Named("MineBox");
        var (mountain, rocks) = (Picture(Pictures.Interface.GoldMine, 120).At(Corner.Middle), Widgets.Rocks(52).At(Corner.Middle, 0, 14));
        var dynamite = Picture(Pictures.Board.Dynamite, 46).At(Corner.Middle, -38, -26);
        var gold = Picture(Pictures.Interface.GoldCart, 88).At(Corner.Middle);
        // These four pictures are switched by the mine's state: gold while it produces, otherwise
        // mountain and dynamite, with the rocks set separately.
        box.IconSlot!.Transform.Containing(mountain, rocks, dynamite, gold).With(new GoldMineVariantConfigurator
        {
            Mountain = mountain.SceneObject, Rocks = rocks, Dynamite = dynamite.SceneObject, Gold = gold.SceneObject,
        });
        // Starts empty; SetupCounter writes the numbers once the configurator attached below has
        // started.
        var counter = Write("", Lettering.OnViolet with { Size = 22 }).At(Corner.Middle, 0, -1);
        box.Action = ActionTemplates.ShowGoldMine;
        // The dynamite picture is also the goal of the flight after a won level, and lends its
        // sprite to the flying copy.
        return box.Receiving(HudElementType.GoldMine, mountain).With(new GoldMineProgressConfigurator
        {
            Configurator = box, ProgressBar = box.ProgressBar!.Containing(counter), TextCounter = counter, CollectedItem = dynamite,
        });
    }

    public static MapEventConfigurator Spins()
    {
        // The countdown is switched off below; this box shows a fixed text and a badge with the
        // number of spins instead.
        var box = MapEventBox.Build(new TimeCountdown()).Named("SpinBox");
        box.IconSlot!.Transform.Containing(Picture(Pictures.Interface.Wheel, 80).At(Corner.Middle, 0, 2));
        box.PlainText.Say("popup.wheel.spin");
        (box.ShowCountdown, box.Action) = (false, ActionTemplates.ShowWheel);
        var count = Write("", Lettering.Plain with { Size = 26 });
        return box.Containing(Badge(count).Named("Count").At(Corner.TopRight, -20, 18)).With(new MapSpinBox { Count = count });
    }

    public static Button SpecialItems()
    {
        // Created ahead of the widgets because Tiers is handed it first, and Receiving then reads
        // its SpecialItem as the landing place.
        var tiers = new SpecialItemsProgressConfigurator();
        var plate = Area(Art.Find(Pictures.Interface.Plate), Color.White).Named("ItemsBar").Size(572, 96).With(Stitches());
        return Touchable(plate.Containing(Tiers(tiers, 544, 72).At(Corner.Middle, 0, -2)))
            .With(tiers).Receiving(HudElementType.SpecialItems, tiers.SpecialItem).Queues(ActionTemplates.ShowSpecialItems);
    }

    private static T Receiving<T>(this T it, HudElementType type, Component landing) where T : Component =>
        it.With(new MapHudTarget { Type = type, GatherTarget = landing.SceneObject });
}
