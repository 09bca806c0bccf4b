/*
 * Builds the festival popup with the parts for its three situations at once: things still to
 * collect, a reward earned, and nothing left. A PopupFrameCustomizer shows the parts of one
 * situation, and SpecialItemsPopupConfigurator picks which. The tiers have a configurator of their
 * own, which that one calls when it fills the popup.
 */
using Noxa.Assets;
using Noxa.Design;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>A fair at night, at which the things of the season earn three rewards.</summary>
public static class FestivalPopup
{
    public const string Name = "PopupSpecialItems";

    [Scene(Name)]
    public static PopupPanel Build()
    {
        // One large cake in the middle and two small ones 120 to either side, tilted opposite
        // ways. Their floating times differ, so that they do not move in step.
        Image[] items = [Item(180, 288, 176, 0, 3), Item(76, 168, 246, 14, 2.3f), Item(76, 408, 246, -14, 2.7f)];
        // Not switched by the frames below. The popup's configurator passes it the reward that
        // waits, or null.
        var reward = EventReward(170).At(288, 168).With(new Floating()).Asleep();
        var cheer = Cheer().Sounding(Sounds.Fanfare).Asleep();
        var trophy = Picture(Pictures.Interface.TrophyGold, 180).At(288, 176).Sounding(Sounds.Hat).Asleep();
        var tiers = new SpecialItemsBaseConfigurator();
        var collect = Explain("popup.special_items.description", "").Sounding(Sounds.Chime).Asleep();
        var (earned, complete) = (Explain("popup.special_items.reward").Asleep(), Explain("popup.special_items.complete").Asleep());
        var okay = MainButton("button.ok").Named("OK").Size(320, 112).With(new CloseButtonConfigurator());
        var take = MainButton("button.take").Named("Take").Size(448, 112).With(new CloseButtonConfigurator()).Asleep();
        // The flags stand for frames 1, 2 and 3, in the order of the constants in
        // SpecialItemsPopupConfigurator. The OK button has 1 and 3 and the take button 2, so each
        // frame has one way onwards. Of the cakes only the large one is listed, where the reward
        // or the trophy takes its place.
        var frames = new PopupFrameCustomizer
        {
            TotalFrames = 3,
            Customs =
            [
                new(items[0].SceneObject, true), new(collect.SceneObject, true), new(okay.SceneObject, true, false, true),
                new(earned.SceneObject, false, true), new(cheer.SceneObject, false, true), new(take.SceneObject, false, true),
                new(trophy.SceneObject, false, false, true), new(complete.SceneObject, false, false, true),
            ],
        };
        // Tiers fills the fields of the tiers object while the popup is put together, so they are
        // set before the configurator below is handed over.
        return Popup("popup.special_items.header",
                Scenery(Pictures.Events.SceneFestival, 320,
                    [Figure(Pictures.Interface.Burst, 380).At(288, 170), Figure(Pictures.Offers.Bunting, 600).At(288, 30), .. items,
                    reward, trophy])
                    .Containing(cheer),
                collect, earned, complete, Tiers(tiers, 576, 92).With(tiers), RunsFor(new SpecialItemsEndCountdown()), okay, take)
            .Closable().With(frames)
            .FilledBy(new SpecialItemsPopupConfigurator
            {
                BaseConfigurator = tiers,
                FrameCustomizer = frames,
                SpecialItem = items,
                RewardConfigurator = reward,
                Description = collect.GetComponent<LocalizedText>()!,
            });
    }

    /// <summary>
    /// The time is that of the floating, in seconds; the turn is set once.
    /// </summary>
    private static Image Item(float size, float x, float y, float turn, float seconds) =>
        Picture(Pictures.Items.Cake, size).At(x, y).Turn(turn).With(new Floating { Seconds = seconds });
}
