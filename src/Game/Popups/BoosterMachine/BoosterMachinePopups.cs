using Noxa.Assets;
using Noxa.StateFlow;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>What the booster machine has lost, and what it has learnt to make.</summary>
public static class BoosterMachinePopups
{
    public const string Restore = "PopupMachineRestore";
    public const string Unlocked = "PopupMachineBooster";

    private const float WindowPitch = 166;

    [Scene(Restore)]
    public static PopupPanel BuildRestore()
    {
        var icons = Enumerable.Range(-1, 3).Select(place => Picture(Pictures.Board.Wand, 96).Size(96, 96).At(Corner.Middle, place * WindowPitch, 20))
            .ToArray();
        var buy = BuyButton(ActionTemplates.BuyForGold, out var restore, Say("popup.machine_restore.restore", Lettering.OnGreen)).Size(520, 112);
        (restore.PopupName, restore.RunImmediately) = (Restore, true);
        var ad = new AdButton
        {
            AdPlaceName = RestoreSBMConfigurator.AD_PLACEMENT, RunImmediately = true,
            WatchAdAction = ActionTemplates.ShowAd, CMPRetriggerAction = ActionTemplates.AskAboutAds,
        };
        return Popup("popup.machine_restore.header",
                Picture(Pictures.Interface.Machine).Size(560, 216).Containing([.. icons]), Explain("popup.machine_restore.description"), buy,
                BlueButton(Picture(Pictures.Interface.Film, 56), Say("popup.ad_question.watch", Lettering.OnBlue)).Named("Video").Size(520, 88).With(ad),
                PlainButton("popup.machine_restore.decline", 32).Named("Decline").Size(360, 80).With(new CloseButtonConfigurator()))
            .Closable().Beside(GoldCounter())
            .FilledBy(new RestoreSBMConfigurator
            {
                Boosters = icons,
                BuyButton = restore,
                RestoreByAdButton = ad,
                RestoreAction = ActionTemplates.RestoreMachine,
                CloseAction = ActionTemplates.CollectDiamonds,
                FinalAction = ActionTemplates.AfterLoss,
            });
    }

    [Scene(Unlocked)]
    public static PopupPanel BuildUnlocked()
    {
        var icon = Picture(Pictures.Board.Wand, 160).Size(160, 160).At(Corner.Middle);
        var (name, effect) = (Say("item.name.machinewand", Lettering.Label with { Size = 46 }), Explain("item.description.machinewand"));
        return Popup("popup.item_unlocked.header", RewardPopups.Shine(icon).Sounding(Sounds.BoosterMachineOn), name, effect,
                Say("popup.machine_booster.description", Lettering.Caption).Wrap().FillWidth(),
                MainButton("button.continue").Named("Continue").Size(448, 120).ClosesPopup())
            .FilledBy(new SpecialBoosterItemUnlockedConfigurator
            {
                Icon = icon, BoosterName = name.GetComponent<LocalizedText>(), Effect = effect.GetComponent<LocalizedText>(),
            });
    }
}
