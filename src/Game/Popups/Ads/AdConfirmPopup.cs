using Noxa.Assets;
using Noxa.StateFlow;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>A little cinema, in which the show is about to begin.</summary>
public static class AdConfirmPopup
{
    public const string Name = "PopupAdConfirm";

    [Scene(Name)]
    public static PopupPanel Build()
    {
        var (prize, amount) = (Prize(150).At(260, 154), PrizeAmount(64).At(378, 196));
        // Its ad comes by itself, and loads without the player's consent: nobody is asked for that before the show.
        var watch = VideoButton(out var ad).Size(448, 112);
        ad.CMPRetriggerAction = null;
        var startsIn = Say("popup.ad_question.starts_in", Lettering.Label with { Size = 40, Color = Palette.Bargain }, "5").Height(52);
        return Popup("popup.ad_question.header",
                Scenery(Pictures.Offers.SceneCinema, 320, prize, amount, Figure(Pictures.Offers.Projector, 150).At(84, 240))
                    .Sounding(Sounds.Projector),
                Explain("popup.ad_question.description"),
                startsIn,
                watch,
                PlainButton("popup.ad_question.skip", 32).Named("Skip").Size(320, 80).With(new CloseButtonConfigurator()))
            .Closable()
            .FilledBy(new AdShowConfirmPopupConfigurator
            {
                Icon = prize,
                AmountLabel = amount,
                AdButton = ad,
                StartsInLabel = startsIn.GetComponent<LocalizedText>()!,
                RewardReceivedAction = ActionTemplates.ShowGift,
            });
    }
}
