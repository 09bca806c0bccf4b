/*
 * Builds two canvases: the map's HUD, and the sheet on which rewards fly. Build makes the two
 * event columns first and gives them to the map, then places counters, notices, buttons and
 * columns around the free band of the play beacon. Receives marks a counter's icon as the landing
 * place for one kind of reward, and MapHudRewardContainer asks MapUiController for such a place
 * when it sends an icon off. BuildRewards equips that container with its slots, background and
 * particle templates.
 */
using Noxa.Assets;
using Noxa.Design;
using Noxa.StateFlow;
using Noxa.Ui;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa;

/// <summary>What stands around the map: what the player owns, and ways to other things.</summary>
internal static class MapHud
{
    private const int SlotSize = 150;
    private const int MostSlots = 6;

    /// <summary>A wide window shows the sea beside the land: buttons there cover no pin.</summary>
    private const float Seaside = 150;

    private static readonly Color ClockColor = Color.Parse("#FFD97A");
    private static readonly TextStyle OnHeart =
        Lettering.OnRibbon with { Size = 31, OutlineColor = Color.Parse("#8E1230"), ShadowColor = Color.Parse("#8E1230") };

    /// <param name="freeBand">The part of the screen that is left to the play beacon.</param>
    /// <param name="map">May have to wait for a land, and keeps the player clear of the columns.</param>
    public static Canvas Build(RectTransform freeBand, MapController map)
    {
        // Kept in a variable because the tutorial needs the same object again at the end.
        var mine = MapBoxes.GoldMine();
        var left = MapEventBox.Side("LeftEvents").Containing(TeamButton(), MapBoxes.Coins(), mine);
        // Asked once, while the HUD is built: the box is missing from this canvas if the feature
        // is off at that moment.
        if (OrvioFortune.instance is { IsEnabled: true }) left.Containing(MapBoxes.Spins());
        var right = MapEventBox.Side("RightEvents").Containing(InboxButton()).At(Corner.TopRight, -64, 348);
        // Must come before the canvas, since the free band takes Columns[0] as its lower
        // neighbour. The order matters too: left is 0, right is 1.
        map.Columns = Array.ConvertAll([left, right], column => column.With(new MapColumnWatch { Map = map }).RectTransform);
        var screen = Canvas("Hud", Make<RectTransform>("Screen").With(new WindowHeight()).Containing(SafeArea(
            freeBand.With(new MapFreeBand { Column = map.Columns[0], Beacon = map.GetComponent<MapPlayBeaconButtonController>()! }),
            Lives().At(136, 56),
            Gold().At(GoldPlace, 56),
            Hats().With(new MapNightmareBox()).At(608, 56),
            Notice("Connection", "map.connecting", sign => new MapMobileConnectionIndicator { Frame = sign }).At(Corner.Bottom, 0, -48),
            Notice("Waiting", "loading.title", sign => new MapLoadingIndicatorsController { MapControl = map, GeneralIndicator = sign })
                .At(Corner.Bottom, 0, -104))));
        // A second frame inside the first, with its own margin, so that the buttons and event
        // columns can stand further out than the counters.
        screen.Containing(Make<RectTransform>("Sides").With(new WindowHeight { Margin = Seaside }).Containing(SafeArea(
            RoundButton(Picture(Pictures.Interface.Gear, 54), 96).Named("Settings").At(Corner.TopRight, -64, 168)
                .Queues(ActionTemplates.ShowSettings),
            RoundButton(Picture(Pictures.Interface.Scroll, 60), 96).Named("MiniMap").At(Corner.TopRight, -64, 284)
                .Queues(ActionTemplates.ShowMiniMap),
            Layers(DownTheLeft(MapProgressWidget.Build(), MapBoxes.SpecialItems(), left), right).Named("Events")
                .With(MapEventButtons.For(left.Transform, right.Transform)))));
        screen.SortingLayer = Layers.UI;
        return screen.With(new TutorialObjectController { Map = [new(TutorialObjectType.MapGoldMineIcon, (RectTransform)mine.Transform)] });
    }

    /// <summary>Each moves up when those above it have nothing to show.</summary>
    private static Stack DownTheLeft(params ReadOnlySpan<Node> widgets) =>
        Column(8, widgets).Across(Align.Start).Width(580).Pivot(Corner.Top).At(Corner.TopLeft, 302, 108);

    /// <summary>
    /// The component made by showsIt sits on the outer frame, which stays awake, and gets the
    /// sleeping sign to switch on and off. On the sign itself it would sleep along with it.
    /// </summary>
    private static RectTransform Notice(string name, string key, Func<SceneObject, Component> showsIt)
    {
        var sign = Tag(Say(key, Lettering.Plain with { Size = 26 }), Palette.DeepViolet.WithAlpha(0.85f)).Size(240, 48).Asleep();
        return Make<RectTransform>(name).Size(240, 48).Containing(sign).With(showsIt(sign.SceneObject));
    }

    /// <summary>Rewards pass above everything else.</summary>
    public static Canvas BuildRewards()
    {
        // Starts clear and asleep; the container wakes it when it darkens the screen. As a raycast
        // target it catches the pointer while it is awake.
        var dark = Area(Palette.Veil.WithAlpha(0)).Named("Dark").With(new WindowCover()).Asleep();
        dark.RaycastTarget = true;
        // Prepares one layout for each count from 1 to MostSlots, in rising order, named For1 to
        // For6.
        var slots = Make<MapHudRewardSlotManager>("Slots").Fill()
            .Containing([.. Enumerable.Range(1, MostSlots).Select(count => (Node)Layout(count))]);
        // The chest place serves as a mere point: the container reads its position and nothing
        // else of it, so a size of 1 by 1 will do.
        var (icons, bottom) = (Make<RectTransform>("Icons").Fill(), Make<RectTransform>("ChestPlace").Size(1, 1).At(360, 940));
        var container = Make<MapHudRewardContainer>("Rewards").Fill().Containing(dark, slots, bottom, icons);
        (container.RootTransform, container.Slots, container.BottomChestSlot, container.Background) = (icons, slots, bottom, dark);
        (container.GlowParticle, container.TrailParticle) = (MapTemplates.RewardGlow, MapTemplates.RewardTrail);
        // A pattern: the container queues a copy of it whenever rewards come in and no such action
        // is waiting yet.
        container.CollectRewardAction = new AnimateContainerContent();
        // The notifications, and with them the reward chest, share this sheet with the flying
        // icons.
        var sheet = Canvas("RewardSheet", container, Notifications());
        (sheet.SortingLayer, sheet.SortingOrder) = (Layers.Popups, 1);
        return sheet;
    }

    /// <summary>
    /// The plate shows the heart with the number on it and the time text beside it. One LifeCounter
    /// on the number gets hold of the text, the sign for unlimited lives and the tooltips.
    /// </summary>
    private static Image Lives()
    {
        var clock = Say("map.full_lives", Lettering.Plain with { Color = ClockColor });
        var lives = Counter(Pictures.Interface.Heart, clock, Plus().Queues(ActionTemplates.ShowNoLives).With(new BuyLivesButtonEnabler()))
            .Named("Lives").Size(192, 56);
        // Has to be fetched before anything is hung on the heart or the plate by position: IconOf
        // relies on the icon being child 0 of the plate.
        var heart = IconOf(lives);
        var infinite = Picture(Pictures.Interface.HeartInfinite, 76).Named("Infinite").Fill().Asleep();
        var number = Write("", OnHeart).Named("Number").At(Corner.Middle, 0, -1);
        // The two flags of each entry are mirror images, so the hearts and the endless tip stand
        // for opposite cases.
        var (hearts, endless) = (LifeTips.Hearts(), LifeTips.Endless(out var timer));
        var tips = new TooltipMultiController { Customs = [new(hearts.SceneObject, true, false), new(endless.SceneObject, false, true)] };
        number.With(new LifeCounter
        {
            LocalizedText = clock.GetComponent<LocalizedText>()!, Infinite = infinite.SceneObject, Tooltips = tips, TimerTooltip = timer,
        });
        // As children of the heart, the sign and the number move and scale with it, for instance
        // when it bounces under a landing reward.
        heart.Transform.Containing(infinite, number);
        // Lets the plate notice the pointer, which the tooltips depend on.
        lives.RaycastTarget = true;
        return Receives(lives, MapUiController.HudElementType.Life).Containing(hearts, endless).With(tips);
    }

    /// <summary>
    /// Receives wraps the finished counter, because it looks up the icon among the children that
    /// Counter has made.
    /// </summary>
    private static Image Gold() => Receives(
        Counter(Pictures.Interface.GoldBar, Write("", Lettering.Plain).With(new GoldCounter()), Plus().Queues(ActionTemplates.ShowGoldShop))
            .Named("Gold"),
        MapUiController.HudElementType.Gold);

    /// <summary>A click tells what they are good for.</summary>
    private static Button Hats() => Touchable(Receives(
        Counter(Pictures.Interface.Nightcap, Write("", Lettering.Plain).With(new HatCounter())).Named("Hats").Size(192, 56),
        MapUiController.HudElementType.Hat)).Queues(ActionTemplates.ShowHats);

    /// <summary>Rewards of a kind land on the counter's icon.</summary>
    private static Image Receives(Image counter, MapUiController.HudElementType type) =>
        counter.With(new MapHudTarget { Type = type, GatherTarget = IconOf(counter) });

    /// <summary>The first thing on a counter's plate.</summary>
    private static SceneObject IconOf(Image counter) => counter.Transform.GetChild(0).SceneObject;

    /// <summary>Up to three in a row.</summary>
    private static RectTransform Layout(int count)
    {
        // Rounds the rows up: 3 rewards need (3 + 2) / 3 = 1 row, 4 need (4 + 2) / 3 = 2. The
        // count must be at least 1, or there would be a division by zero columns.
        int columns = Math.Min(count, 3), rows = (count + columns - 1) / columns;
        var layout = Make<RectTransform>($"For{count}").Fill();
        for (int i = 0; i < count; i++)
        {
            // The last row may be shorter: of 5 slots, row 1 holds min(3, 5 - 3) = 2.
            int row = i / columns, inRow = Math.Min(columns, count - row * columns);
            // Centres each row by itself with 190 from slot to slot. With 5 slots, the first row
            // lies at x = -190, 0 and 190 and the second at -95 and 95; their y is -135 and 55, as
            // the pair of rows is shifted by -40.
            layout.Containing(Make<RectTransform>("Slot").Size(SlotSize, SlotSize)
                .At(Corner.Middle, (i % columns - (inRow - 1) / 2f) * (SlotSize + 40), (row - (rows - 1) / 2f) * (SlotSize + 40) - 40));
        }
        return layout;
    }
}
