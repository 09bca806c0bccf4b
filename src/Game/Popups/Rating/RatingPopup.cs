/*
 * Builds the question with five stars and two answers, each of which is tracked and closes the
 * popup. Only the good answer goes on to the Rate action.
 */
using Noxa.Assets;
using Noxa.StateFlow;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>Who likes the game is asked to say so where others read it.</summary>
public static class RatingPopup
{
    public const string Name = "PopupRating";

    [Scene(Name)]
    public static PopupPanel Build()
    {
        var configurator = new AppRatingPopupConfigurator();
        var panel = Popup("popup.rating.header",
                Row(4, [.. Enumerable.Range(0, 5).Select(_ => Picture(Pictures.Interface.StarWon, 96))]).Align(Align.Center),
                Explain("popup.rating.description"),
                Row(16,
                    PlainButton("popup.rating.bad").Named("Bad").Size(280, 96).Does(configurator.TrackBadRating).ClosesPopup(),
                    MainButton("popup.rating.good").Named("Good").Size(280, 96).Does(configurator.TrackGoodRating)
                        .ClosesPopup(ActionTemplates.Rate)).Align(Align.Center))
            .Closable();
        // The close button is there only after Closable, so its tracking is hooked up on the
        // finished panel.
        panel.Close!.Does(configurator.TrackClose);
        return panel.FilledBy(configurator);
    }
}
