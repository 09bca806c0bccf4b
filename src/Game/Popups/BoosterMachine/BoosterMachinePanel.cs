using Noxa.Assets;
using Noxa.Design;
using Noxa.StateFlow;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>The booster machine in the popup before a level.</summary>
public static class BoosterMachinePanel
{
    private const float Width = 576, Height = 222, WindowPitch = 171, WindowHeight = 21;

    public static RectTransform Build(out SpecialBoostersPopupConfigurator panel)
    {
        var diamond = Picture(Pictures.Elements.Diamond, 96).Named("FlyingDiamond").At(Corner.Middle).Asleep();
        panel = new SpecialBoostersPopupConfigurator { CollectAction = ActionTemplates.CollectDiamonds, Diamond = diamond.RectTransform };
        return Make<RectTransform>("Machine").FillWidth().Height(Height).Containing(Diamonds(panel), Boosters(panel), diamond).With(panel).Asleep();
    }

    private static Image Diamonds(SpecialBoostersPopupConfigurator panel)
    {
        const float Left = 156, Wide = Width - Left - 20;
        var counted = Picture(Pictures.Elements.Diamond, 84);
        (panel.DiamondAnimationEnd, panel.Chest) = (counted.Transform, Figure(Pictures.Interface.Chest, 136));
        panel.ToCollectAmount = Write("", Lettering.Plain with { Size = 27 });
        panel.ClaimButton = BlueButton(Say("popup.machine.collect", Lettering.OnBlue with { Size = 34 })).Named("Collect").Size(200, 76)
            .Does(panel.CollectByClaim);
        var buy = BuyButton(ActionTemplates.BuyForGold, out panel.BuyClaimButton).Key(KeyCode.None).Size(176, 76);
        (panel.BuyClaimButton.Product, panel.BuyClaimButton.RunImmediately) = (ProductId.SpecialBoostersMachine, true);
        (panel.BuyClaimButton.PopupName, panel.BuyClaimButton.BuyMode) = (LevelStartPopup.Name, BuyMode.OnlineAndOffline);
        var waiting = Countdown(out panel.RechargeTimer).Width(208);
        var diamonds = Inset(
                Say("popup.machine.fill", Lettering.Caption).Size(Width - 32, 40).At(Corner.Top, 0, 30),
                panel.Chest.At(Corner.Middle, -Width / 2 + 88, 22),
                Badge(panel.ToCollectAmount).At(Corner.Middle, -Width / 2 + 140, 72),
                Tally(counted, out panel.Collected).Size(Wide, 64).At(Corner.Middle, Left / 2 - 10, -22),
                Row(8, panel.ClaimButton, waiting, buy).Align(Align.Center).Size(Wide, 76).At(Corner.Middle, Left / 2 - 10, 58))
            .Named("Diamonds").Size(Width, Height).At(Corner.Middle);
        (panel.CollectedContainer, panel.Waiting) = (diamonds.SceneObject, waiting.SceneObject);
        return diamonds;
    }

    private static Image Boosters(SpecialBoostersPopupConfigurator panel)
    {
        var machine = Picture(Pictures.Interface.Machine).Named("Running").Size(Width, Height).At(Corner.Middle).Containing(
            Say("popup.machine.name", Lettering.Label with { Size = 28, Color = Palette.DeepGold }).Size(180, 40).At(Corner.Top, 0, 30),
            Picture(Pictures.Interface.BadgeViolet, 52).Containing(Picture(Pictures.Interface.Info, 30).At(Corner.Middle))
                .At(Corner.TopRight, -20, 44));
        panel.MachineConfigurator = new SpecialBoostersMachineConfigurator { Windows = [Window(-1), Window(0), Window(1)] };
        return machine.Explained("popup.machine.rules").With(panel.MachineConfigurator);

        SpecialBoostersMachineConfigurator.Window Window(int place)
        {
            var amount = Write("", Lettering.Plain with { Size = 27 });
            var badge = Badge(amount).At(Corner.Middle, 54, 40);
            var icon = Picture(Pictures.Board.Wand, 104).Named("Booster").Size(104, 104).At(Corner.Middle, place * WindowPitch, WindowHeight);
            var closed = Picture(Pictures.Interface.Lock, 68).At(Corner.Middle, place * WindowPitch, WindowHeight);
            icon.PreserveAspect = true;
            machine.Containing(closed, icon.Containing(badge));
            return new(icon, badge.SceneObject, amount, closed.SceneObject);
        }
    }
}
