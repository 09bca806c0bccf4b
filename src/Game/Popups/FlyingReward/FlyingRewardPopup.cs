using Noxa.Assets;
using Noxa.StateFlow;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>What the booster machine that flew by has to offer.</summary>
public static class FlyingRewardPopup
{
    [Scene(FlyingBoosterMachine.RewardPopup)]
    public static PopupPanel Build()
    {
        var slots = Enumerable.Range(0, FlyingRewardConfigurator.SlotCount).ToArray();
        var configurator = new FlyingRewardConfigurator
        {
            Icons = [.. slots.Select(_ => Picture(Pictures.Board.Wand, 112).Size(112, 112))],
            Amounts = [.. slots.Select(_ => Write("", Lettering.Label with { Size = 40 }).Height(48))],
            Buttons = [.. slots.Select(_ => new AdButton
            {
                AdPlaceName = FlyingRewardConfigurator.AdPlaceName, RunImmediately = true,
                WatchAdAction = ActionTemplates.ShowAd, CMPRetriggerAction = ActionTemplates.AskAboutAds,
            })],
        };
        return Popup("popup.ad_question.header",
                Figure(Pictures.Interface.FlyingMachine, 190), Explain("popup.flying_reward.description"),
                Row(12, [.. slots.Select(i => Inset(Column(8, configurator.Icons[i], configurator.Amounts[i],
                    MainButton("popup.ad_question.watch", 28).Named($"Watch{i}").Size(152, 80).Offers(configurator.Buttons[i]))
                    .Across(Align.Center).Padding((8, 16))).FillWidth().Height(304))]))
            .Closable()
            .FilledBy(configurator);
    }
}
