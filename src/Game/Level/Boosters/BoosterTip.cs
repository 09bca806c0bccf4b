using Noxa.Assets;
using Noxa.Design;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>What a resting pointer learns of a booster.</summary>
public static class BoosterTip
{
    /// <param name="button">The booster's button.</param>
    /// <param name="explains">Wants to know which booster it is.</param>
    /// <param name="price">Of one, shown to who has none.</param>
    /// <param name="choice">What a click does, shown to who has some.</param>
    public static T ExplainedAsBooster<T>(this T button, out BoosterTooltipConfigurator explains, out Text price, Text? choice = null)
        where T : Component
    {
        var (name, description) = (Say("", Lettering.Plain), Say("", Lettering.Plain with { Size = 24 }));
        price = Write("", Lettering.Plain);
        var offer = Row(8, Picture(Pictures.Interface.GoldBar, 40), price).Named("Offer").Hug();
        var tip = Tip(TooltipConfigurator.Orientation.Top, name, description, choice, offer);
        explains = new BoosterTooltipConfigurator
        {
            Header = name.GetComponent<LocalizedText>(), Description = description.GetComponent<LocalizedText>(),
        };
        return button.Containing(tip.With(explains)).With(new TooltipMultiController
        {
            Customs = [new(tip.SceneObject, true, true), new(offer.SceneObject, false, true), new(choice?.SceneObject, true, false)],
        });
    }
}
