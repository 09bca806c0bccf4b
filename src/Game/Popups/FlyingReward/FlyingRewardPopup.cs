/*
 * Lays out the popup in which the booster machine reveals its boosters, each above a button for an
 * ad. Build makes a window in the machine and a slot below it from the same numbers, then collects
 * the prizes and buttons out of the finished row. Their order must match that of the windows,
 * since FlyingRewardConfigurator pairs them by index.
 */
using Noxa.Assets;
using Noxa.Design;
using Noxa.StateFlow;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>What the booster machine that flew by has to offer.</summary>
public static class FlyingRewardPopup
{
    /// <summary>The machine's lever pushes its windows out of the drawing's middle.</summary>
    private const float WindowStep = 128, LeverRoom = 7;

    [Scene(FlyingBoosterMachine.RewardPopup)]
    public static PopupPanel Build()
    {
        var numbers = Enumerable.Range(0, FlyingRewardConfigurator.SLOT_COUNT).ToArray();
        // Slots 0, 1 and 2 stand at -128, 0 and 128. Each window needs a CanvasGroup of its own,
        // which the configurator fades in from 0.
        var windows = Array.ConvertAll(numbers, slot => Make<SpecialBoosterElementSpawner>($"Window{slot}").Size(96, 96)
            .At(Corner.Middle, (slot - 1) * WindowStep, 16).With(new CanvasGroup { Alpha = 0 }));
        var (balloons, figure) = (Figure(Pictures.Offers.Balloons, 520).At(288, 132), Figure(Pictures.Offers.DrawMachine, 470));
        // The boosters in its windows would not sway with it.
        figure.Puppet.IsLively = false;
        // Only the drawing is shifted, to bring its windows under the boosters, which stay
        // centred.
        var machine = Layers([figure.At(Corner.Middle, LeverRoom), .. windows]).Size(470, 230).At(288, 214);
        var slots = Row(12, [.. numbers.Select(Slot)]).Named("Slots").With(new CanvasGroup { Interactable = false });
        var description = Explain("popup.flying_reward.description");
        var frames = new PopupFrameCustomizer
        {
            Customs = [new(machine.SceneObject, true), new(description.SceneObject, true), new(slots.SceneObject, true)],
        };
        // The searches include inactive children, so slots that the frames hide still get their
        // place in the arrays.
        return Popup("popup.flying_reward.header", Scenery(Pictures.Offers.SceneSky, 340, balloons, machine), description, slots)
            .Closable()
            .With(frames)
            .FilledBy(new FlyingRewardConfigurator
            {
                Framer = frames,
                BoosterMachine = figure.Puppet,
                Balloons = balloons.Puppet,
                SpecialBoosters = windows,
                Slots = slots.GetComponent<CanvasGroup>()!,
                SlotItems = [.. slots.SceneObject.GetComponentsInChildren<ItemSpawner>(includeInactive: true)],
                SlotButtons = [.. slots.SceneObject.GetComponentsInChildren<AdButton>(includeInactive: true)],
                ItemPopupAction = ActionTemplates.ShowGift,
            });
    }

    private static Image Slot(int number)
    {
        var prize = Prize(88);
        // Fill writes the amount here, such as x2.
        prize.IconAmount = Write("", Lettering.Label with { Size = 36 });
        var watch = BlueButton(Picture(Pictures.Interface.Film, 56)).Named($"Watch{number}").Size(160, 88).Offers(AdOverPopup());
        // The fade takes the nearest CanvasGroup above the prize. Without this one it would find
        // that of the whole row, and the buttons would fade too.
        var drawn = Row(4, prize, prize.IconAmount).Align(Align.Center).With(new CanvasGroup { Alpha = 0 });
        return Inset(Column(12, drawn, watch).Padding((8, 16))).FillWidth().Height(224);
    }
}
