/*
 * Builds the machine's part of the level start popup: a panel for collecting diamonds and the
 * machine with its three windows. Build creates the configurator first, then Diamonds and Buttons
 * write the widgets they make into its fields, so neither can run before it exists. Machine stands
 * apart from that and needs no such configurator, which lets other popups show the machine alone.
 */
using Noxa.Assets;
using Noxa.Design;
using Noxa.StateFlow;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>The booster machine in the popup before a level.</summary>
public static class BoosterMachinePanel
{
    /// <summary>
    /// WindowPitch is the distance between the middles of two windows, so they stand at -171, 0 and
    /// 171.
    /// </summary>
    private const float Width = 576, Height = 222, WindowPitch = 171, WindowHeight = 21;

    public static RectTransform Build(out SpecialBoostersPopupConfigurator panel)
    {
        var diamond = Picture(Pictures.Events.Gem, 64).Named("FlyingDiamond").At(Corner.Middle).Asleep();
        var glow = Picture(Pictures.Effects.Glow, 620).Color(Palette.Gold).At(Corner.Middle).Asleep();
        // Machine() runs inside this initializer, so the casing used further down is there once
        // the statement ends.
        panel = new SpecialBoostersPopupConfigurator
        {
            CollectAction = ActionTemplates.CollectDiamonds, Diamond = diamond.RectTransform, FillGlow = glow,
            MachineConfigurator = Machine(),
        };
        // Made after the panel, since a touch calls the panel's IdleOrRestoreState.
        var tip = Touchable(Picture(Pictures.Interface.BadgeViolet, 52).Containing(Picture(Pictures.Interface.Info, 30).At(Corner.Middle)))
            .Named("Tip").Does(panel.IdleOrRestoreState);
        // The info badge and the tooltip with the rules are added here and not in Machine, so a
        // machine built by Machine alone has neither.
        panel.MachineConfigurator.Casing.Containing(tip.At(Corner.TopRight, -20, 44)).At(Corner.Middle).ExplainedAsMachine();
        // The arguments are evaluated first, so Diamonds has filled the panel's fields by the time
        // With attaches it.
        return Make<RectTransform>("Machine").FillWidth().Height(Height)
            .Containing(Diamonds(panel), glow, panel.MachineConfigurator, diamond).With(panel).Asleep();
    }

    /// <summary>The machine with its three windows.</summary>
    public static SpecialBoostersMachineConfigurator Machine()
    {
        var sign = Lettering.Label with { Size = 28, Color = Palette.DeepGold };
        // Title and time share one place on the casing; the time begins asleep so that they don't
        // overlap.
        var (title, time) = (Say("popup.machine.name", sign), Write("", sign).Asleep());
        var casing = Picture(Pictures.Interface.Machine).Named("Running").Size(Width, Height)
            .Containing(title.Size(180, 40).At(Corner.Top, 0, 30), time.Size(180, 40).At(Corner.Top, 0, 30));
        // The windows are made while this initializer runs, and each puts its parts into the
        // casing, which therefore has to exist already.
        return casing.SceneObject.Add(new SpecialBoostersMachineConfigurator
        {
            Windows = [Window(-1), Window(0), Window(1)],
            Casing = casing,
            Title = title.SceneObject,
            TimeLeft = time.SceneObject.Add(new SpecialBoostersMachineCountdown { TimeCounter = time }),
        });

        SpecialBoostersMachineConfigurator.Window Window(int place)
        {
            // Icon and veil begin asleep but the lock does not, so a window looks closed until the
            // configurator changes it.
            var icon = Make<SpecialBoosterElementSpawner>("Booster").Size(104, 104).Asleep();
            var dark = Area(Art.Find(Pictures.Interface.Rounded), Palette.Veil).Size(138, 110).Asleep();
            var closed = Picture(Pictures.Interface.Lock, 68);
            // The three parts lie on the same spot: place -1 gives x = -171, place 1 gives 171.
            foreach (var part in (Component[])[dark, closed, icon])
                casing.Containing(part.At(Corner.Middle, place * WindowPitch, WindowHeight));
            return new(icon, dark.SceneObject, closed.SceneObject);
        }
    }

    private static Image Diamonds(SpecialBoostersPopupConfigurator panel)
    {
        // The left 140 belong to the chest. That leaves Wide = 576 - 140 - 12 = 424, centred at
        // Middle = 64, so it reaches from -148 to 276 and keeps 12 free at the right edge.
        // ChestPlace is -288 + 76 = -212.
        const float Left = 140, Wide = Width - Left - 12, Middle = Left / 2 - 6, ChestPlace = -Width / 2 + 76;
        var counted = Picture(Pictures.Events.Gem, 56);
        (panel.DiamondAnimationEnd, panel.Chest) = (counted.Transform, Figure(Pictures.Events.DiamondChest, 128));
        panel.ToCollectAmount = Write("", Lettering.Plain with { Size = 27 });
        panel.RechargeTimer = Write("", Lettering.Label with { Size = 26 }).Size(120, 32).SceneObject.Add<TimeLeftText>();
        var rule = Say("popup.machine.recharge", Lettering.Plain with { Size = 26 }, "", "");
        var tip = Tip(TooltipConfigurator.Orientation.Top, rule);
        (panel.RechargeText, panel.Chest.RaycastTarget) = (rule.GetComponent<LocalizedText>()!, true);
        // The tooltip hangs on the chest, which can feel the pointer because RaycastTarget has
        // just been set.
        panel.Chest.Containing(tip).With(new TooltipController { TooltipObject = tip.SceneObject });
        var diamonds = Inset(
                Say("popup.machine.fill", Lettering.Caption).Size(Width - 32, 40).At(Corner.Top, 0, 30),
                panel.Chest.At(Corner.Middle, ChestPlace, 4),
                Badge(panel.ToCollectAmount).At(Corner.Middle, ChestPlace + 48, -40),
                panel.RechargeTimer.At(Corner.Middle, ChestPlace, 84),
                Tally(counted, out panel.Collected).Size(Wide - 16, 64).At(Corner.Middle, Middle, -22),
                Buttons(panel).Size(Wide, 76).At(Corner.Middle, Middle, 58))
            .Named("Diamonds").Size(Width, Height).At(Corner.Middle);
        panel.CollectedContainer = diamonds.SceneObject;
        return diamonds;
    }

    private static Stack Buttons(SpecialBoostersPopupConfigurator panel)
    {
        panel.ClaimButton = BlueButton(Say("popup.machine.collect", Lettering.OnBlue with { Size = 30 })).Named("Collect").Size(156, 76)
            .Does(panel.CollectByClaim);

        panel.ToCollectForAdAmount = Write("", Lettering.OnBlue with { Size = 28 });
        // A watched ad leads to CollectByAd, whereas the claim button calls CollectByClaim.
        panel.ClaimForAdButton = new AdButton
        {
            AdPlaceName = SpecialBoostersPopupConfigurator.AD_PLACEMENT, RunImmediately = true, OnSuccess = panel.CollectByAd,
            WatchAdAction = ActionTemplates.ShowAd, CMPRetriggerAction = ActionTemplates.AskAboutAds,
        };
        var ad = BlueButton(Picture(Pictures.Interface.Film, 40), panel.ToCollectForAdAmount).Named("Watch").Size(124, 76)
            .Offers(panel.ClaimForAdButton).Asleep();

        // Made before the configurator, because the same text is both its Price and a part of the
        // button.
        var price = Write("", Lettering.OnGreen with { Size = 32 });
        panel.BuyClaimButton = new BuyProductButton
        {
            OnBuy = ActionTemplates.BuyForGold, Price = price, Product = ProductId.SpecialBoostersMachine, RunImmediately = true,
            PopupName = LevelStartPopup.Name, BuyMode = BuyMode.OnlineAndOffline,
        };
        var buy = PriceButton(Picture(Pictures.Interface.GoldBar, 44), price).Named("Buy").Size(132, 76).With(panel.BuyClaimButton);

        // Three in a row leave no room for wide margins.
        foreach (var button in (Button[])[panel.ClaimButton, ad, buy])
            button.SceneObject.Find("Face/Row")!.GetComponent<Stack>()!.Fill(new Padding(12, 0, 12, 8)).Gap = 4;
        // The widths 156, 124 and 132 with two gaps of 6 make 424, exactly the width that Diamonds
        // gives this row. Widening a button or adding one means taking the room from somewhere
        // else.
        return Row(6, panel.ClaimButton, ad, buy).With(panel.ButtonsContainer = new CanvasGroup());
    }
}
