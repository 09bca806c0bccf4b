/*
 * Builds two popups around the booster machine: one offers to restore the boosters that were lost,
 * the other presents a newly unlocked booster. Both take their machine from
 * BoosterMachinePanel.Machine, and both make their widgets first and then pass them to a
 * configurator, which sets the contents when the popup opens.
 */
using Noxa.Assets;
using Noxa.StateFlow;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>What the booster machine has lost, and what it has learnt to make.</summary>
public static class BoosterMachinePopups
{
    /// <summary>
    /// Names the scene and also goes to the buy button as its PopupName.
    /// </summary>
    public const string Restore = "PopupMachineRestore";
    public const string Unlocked = "PopupMachineBooster";

    [Scene(Restore)]
    public static PopupPanel BuildRestore()
    {
        // 111 is half of the machine's height of 222, which is a private constant of
        // BoosterMachinePanel; a change there has to be repeated here.
        var machine = BoosterMachinePanel.Machine().At(Corner.Bottom, 0, -111);
        var buy = BuyButton(ActionTemplates.BuyForGold, out var restore, Say("popup.machine_restore.restore", Lettering.OnGreen))
            .Size(520, 112);
        (restore.PopupName, restore.RunImmediately) = (Restore, true);
        // Only the place is set here; RestoreSBMConfigurator decides whether the button shows and
        // what a watched ad does.
        var video = VideoButton(out var ad, 34).Size(520, 88);
        ad.AdPlaceName = RestoreSBMConfigurator.AD_PLACEMENT;
        var description = Explain("popup.machine_restore.description");
        // Kept in a variable because the configurator needs the panel's Title, whose text it
        // changes for a timed machine.
        var panel = Popup("popup.machine_restore.header",
            Make<RectTransform>("Scene").FillWidth().Height(330).Sounding(Sounds.MachineStop)
                .Containing(Figure(Pictures.Interface.CloudSad, 170).At(Corner.Top, 0, 56), machine),
            description, buy, video,
            PlainButton("popup.machine_restore.decline", 32).Named("Decline").Size(360, 80).With(new CloseButtonConfigurator()));
        panel.Closable().Close!.IsFinal = true;
        return panel.Beside(GoldCounter()).FilledBy(new RestoreSBMConfigurator
        {
            MachineConfigurator = machine,
            Header = panel.Title,
            Description = description.GetComponent<LocalizedText>(),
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
        // The wand's picture, name and effect are what the popup is built with; the same widgets
        // go to the configurator as Icon, BoosterName and Effect.
        var (icon, machine) = (Picture(Pictures.Board.Wand, 160).Size(160, 160).At(Corner.Middle), BoosterMachinePanel.Machine());
        var (name, effect) = (Say("item.name.machinewand", Lettering.Label with { Size = 46 }), Explain("item.description.machinewand"));
        var slot = Say("popup.machine_booster.description", Lettering.Caption, "").Wrap().FillWidth();
        return Popup("popup.item_unlocked.header",
                RewardPopups.Shine(icon.With(new Floating()), Cheer()).Height(190).Sounding(Sounds.BoosterMachineOn), name, effect,
                machine, slot,
                Onwards())
            .FilledBy(new SpecialBoosterItemUnlockedConfigurator
            {
                Icon = icon,
                BoosterName = name.GetComponent<LocalizedText>(),
                Effect = effect.GetComponent<LocalizedText>(),
                Machine = machine,
                SlotText = slot.GetComponent<LocalizedText>()!,
            });
    }
}
