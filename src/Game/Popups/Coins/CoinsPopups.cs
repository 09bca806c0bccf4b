/*
 * Builds the popups of the coin event as trees of widgets and ties their components together. In
 * BuildJourney the barriers, gifts and train share one scene, while the progress bar and the
 * balloons lie in one area below it, the balloons asleep at first. Widgets are made before the
 * components that refer to them, and the configurator at the end of each chain receives the parts
 * that it steers. Balloon is the recipe from which CoinsPopupRewards makes its copies.
 */
using Noxa.Assets;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>A train that coins bring from gift to gift, and the hours in which levels hold more of them.</summary>
public static class CoinsPopups
{
    public const string Journey = "PopupCoins";
    public const string Extra = "PopupCoinsExtra";

    /// <summary>Where the blockades stand on the track.</summary>
    private static readonly float[] Stops = [318, 418, 518];

    [Scene(Journey)]
    public static PopupPanel BuildJourney()
    {
        // The order of Stops matters, as the blockades are hidden from the first one on: with two
        // gifts to come, only those at 418 and 518 stay. A fourth stop would also need a fourth
        // medal, because the medals are looked up by place.
        var barriers = Array.ConvertAll(Stops, x => Figure(Pictures.Events.Blockade, 100).At(x, 228));
        // Asleep until the blockades are configured with no gift to come; it is then what the
        // train heads for.
        var station = Figure(Pictures.Events.Station, 150).At(480, 204).Asleep();
        var blockades = Layers([.. barriers, station]).SceneObject.Add(new CoinsPopupTrainBlockade
        {
            Blockades = Array.ConvertAll(barriers, barrier => barrier.Puppet), CloseBlockade = station.SceneObject,
        });
        // The gifts use the same stops as the barriers, so each hangs over its own. The time of
        // floating grows with x, from 3.06 seconds at 318 to 3.73 at 518, which keeps them out of
        // step.
        var prizes = Array.ConvertAll(Stops, x => CoinsPrize(92).At(x, 122).With(new Floating { Height = 5, Seconds = 2 + x / 300 }));
        var gifts = Layers([.. prizes]).SceneObject.Add(new CoinsPopupGifts { GiftLocations = prizes });

        var slider = new CoinsSliderConfigurator { Coin = Picture(Pictures.Interface.Coin, 80), PrizeSwitcher = CoinsPrize(84) };
        // Tally writes the bar straight into the configurator's field, so the configurator has to
        // exist before the bar that it is then attached to.
        var bar = Tally(slider.Coin, out slider.Slider).Containing(slider.PrizeSwitcher).With(slider);
        // One group holds both the bar and the countdown, so that they can be faded together.
        var standing = Column(20, bar, RunsFor(new CoinsEndCountdown())).Align(Align.Center).Fill().SceneObject.Add<CanvasGroup>();
        // A mere point, 62 left of the engine's middle. As a child of the engine it travels along,
        // and the coins find it wherever the train stands.
        var tender = Make<RectTransform>("Tender").Size(1, 1).At(Corner.Middle, -62, 0);
        var engine = Figure(Pictures.Events.Train, 210).Containing(tender).At(112, 208);
        // The flying coins copy the sprite of the bar's own coin, so they show whichever icon the
        // slider has set for the event.
        var train = engine.SceneObject.Add(new CoinsPopupTrain
        {
            TrainAnimation = engine.Puppet, Blockades = blockades, CoinStartPosition = slider.Coin, CoinEndPosition = tender,
        });

        var okay = MainButton("button.ok").Named("OK").Size(320, 112).At(Corner.Middle).With(new CloseButtonConfigurator());
        // Lies in the same place as the OK button and sleeps until GatherReward wakes it as its
        // ClaimButton.
        var take = MainButton("button.continue").Named("Take").Size(416, 112).At(Corner.Middle).With(new CloseButtonConfigurator())
            .Asleep();
        var rewards = Make<CoinsPopupRewards>("Balloons").Fill();
        (rewards.CoinReward, rewards.ClaimButton) = (new Template("Balloon", Balloon), take.SceneObject);
        var view = RoundWindow(Picture(Pictures.Offers.SceneSky, 600).At(Corner.Middle, 0, -40)).Color(Palette.Panel).Fill();
        var sky = Layers(view, rewards).Asleep();
        // The same lesson is attached to the popup and given to the configurator, so it must stay
        // one instance.
        var (description, lesson) = (Explain("popup.coins_reward.description1", "").Height(96), new PopupLesson());
        return Popup("popup.coins.header",
                Scenery(Pictures.Events.SceneRailway, 320, blockades, gifts, train),
                description,
                Make<RectTransform>("Standing").FillWidth().Height(220).Containing(standing, sky),
                Make<RectTransform>("Buttons").FillWidth().Height(112).Containing(okay, take))
            .Closable().With(lesson)
            .FilledBy(new CoinsPopupConfigurator
            {
                Description = description.GetComponent<LocalizedText>()!,
                Standing = standing,
                RewardsPanel = sky.SceneObject.Add<CanvasGroup>(),
                OkayButton = okay.SceneObject,
                Train = train,
                Rewards = rewards,
                Gifts = gifts,
                SliderConfigurator = slider,
                Lesson = lesson,
            });
    }

    [Scene(Extra)]
    public static PopupPanel BuildExtra()
    {
        // Kept in variables because each is both placed in the scene and handed to the
        // configurator.
        var (glass, coin) = (Figure(Pictures.Events.Hourglass, 270).At(160, 160), Picture(Pictures.Interface.Coin, 150));
        var (amount, description) = (PrizeAmount(104).At(400, 236), Explain("popup.coins_extra.description", "", ""));
        return Popup("popup.coins_extra.header",
                Scenery(Pictures.Offers.SceneSunset, 320,
                    Figure(Pictures.Interface.Burst, 340).At(400, 124), glass, coin.At(400, 116).With(new Floating()), amount)
                        .Sounding(Sounds.CoinsPour),
                description, RunsFor(new CoinsExtraCountdown()), Okay())
            .Closable()
            .FilledBy(new CoinsExtraPopupConfigurator
            {
                AmountCounter = amount, Coin = coin, Description = description.GetComponent<LocalizedText>()!, HourGlass = glass.Puppet,
            });
    }

    private static SceneObject Balloon()
    {
        // Arrive replaces the red with the colour drawn for this balloon. For a single reward it
        // gets no colour, and the balloon stays asleep.
        var balloon = Figure(Pictures.Events.Balloon, 190, "red").At(Corner.Middle, 0, 8).Asleep();
        var arrow = Picture(Pictures.Interface.Pointer, 56).At(Corner.Top, 0, -12).With(new Floating { Seconds = 0.9f }).Asleep();
        var star = Picture(Pictures.Interface.StarWon, 76).At(Corner.Middle).Asleep();
        var reward = EventReward(92).At(Corner.Middle, 0, -14).Asleep();
        // The button itself is awake from the start, but a click does nothing for the reward until
        // Offer adds its handler. The reward is listed before the balloon, which is to cover it.
        var button = Make<Button>("Balloon").Size(170, 200).With(new PressMotion()).Containing(reward, balloon, arrow, star);
        return button.With(new CoinsRewardObject
        {
            Balloon = balloon.Puppet, Arrow = arrow.SceneObject, Star = star.SceneObject, Reward = reward, Button = button,
        }).SceneObject;
    }
}
