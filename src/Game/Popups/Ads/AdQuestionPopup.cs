/*
 * Builds the popup that asks whether the player wants to see an ad. Build makes the icon and
 * amount first, hands them to an AdQuestionConfigurator, and only then makes the button, because
 * the button calls that configurator's Watch.
 */
using Noxa.Assets;
using Noxa.StateFlow;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

public static class AdQuestionPopup
{
    public const string Name = "PopupAdQuestion";

    [Scene(Name)]
    public static PopupPanel Build()
    {
        // Empty until the configurator spawns the product's icon into it.
        var icon = Make<ItemSpawner>("Reward").Size(180, 180).At(Corner.Middle);
        var amount = Write("", Lettering.OnViolet with { Color = Palette.Gold, Size = 72 }).At(Corner.Middle, 150, 70);
        var configurator = new AdQuestionConfigurator
        {
            Reward = icon, RewardAmount = amount, WatchAdAction = ActionTemplates.ShowAd, TryAgainAction = ActionTemplates.AfterLoss,
        };
        return Popup("popup.ad_question.header",
                RewardPopups.Shine(icon, amount), Explain("popup.ad_question.description"),
                MainButton("popup.ad_question.watch", 48).Named("Watch").Size(448, 120).Does(configurator.Watch))
            .Closable()
            .FilledBy(configurator);
    }
}
