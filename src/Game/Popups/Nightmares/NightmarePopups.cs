/*
 * Builds three popups about nightmare levels: the progress towards a gold reward, the reward
 * itself, and the news that nightmares are unlocked. BuildReward and BuildUnlocked make their
 * parts, hand them to a configurator and let the play button call back into it.
 * BuildRewardReceived leaves the whole panel to RewardPopups.GoldReward.
 */
using Noxa.Assets;
using Noxa.Design;
using Noxa.StateFlow;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>Levels played again as nightmares, for hats.</summary>
public static class NightmarePopups
{
    public const string Reward = "PopupNightmareReward";
    public const string RewardReceived = "PopupNightmareRewardReceived";
    public const string Unlocked = "PopupNightmareUnlocked";

    [Scene(Reward)]
    public static PopupPanel BuildReward()
    {
        var (bar, progress) = (Bar(44), Write("0/10", Lettering.OnBlue with { Size = 30 }).At(Corner.Middle));
        var gold = Write("x3", Lettering.Label with { Size = 44 });
        var description = Explain("popup.nightmare_reward.description", "10");
        var level = Say("popup.nightmare_reward.level", Lettering.Caption with { Size = 34 }, "1").Height(44);
        var play = MainButton("button.play").Named("Play").Size(416, 120);
        // These three sleep from the start because they are missing from frame 1;
        // PopupFrameCustomizer wakes them in the frames that list them.
        var (closed, okay, coins) = (Explain("popup.nightmare_reward.closed").Asleep(), Okay().Asleep(), CoinsNote().Asleep());
        var promise = Row(16, bar.Containing(progress).FillWidth(), Picture(Pictures.Interface.GoldBar, 72), gold).Height(80);
        // Frames 1 and 3 share level, description and play button, and 3 adds the note about
        // coins. Frame 2 replaces them all with the closed text and the okay button. The cap and
        // the promise row are in no frame; the configurator gets the promise as an object of its
        // own.
        var configurator = new NightmareRewardConfigurator
        {
            Frames = new PopupFrameCustomizer
            {
                TotalFrames = 3,
                Customs =
                [
                    new(level.SceneObject, true, false, true), new(description.SceneObject, true, false, true),
                        new(play.SceneObject, true, false, true),
                    new(closed.SceneObject, false, true, false), new(okay.SceneObject, false, true, false),
                        new(coins.SceneObject, false, false, true),
                ],
            },
            GoldCounter = gold,
            LevelCounter = level.GetComponent<LocalizedText>(),
            ProgressCounter = progress,
            Desription = description.GetComponent<LocalizedText>(),
            ProgressBar = bar,
            Promise = promise.SceneObject,
            PlayButton = play,
            PlayButtonText = play.GetComponentInChildren<LocalizedText>(includeInactive: true),
            SuggestPlayLevel = ActionTemplates.PlayLevel,
        };
        // The play button gets its handler only here: the configurator needs the button, and the
        // handler is a method of the configurator, so one of them has to be completed later. The
        // panel carries the same Frames object that the configurator holds, so a frame chosen
        // there acts on these parts.
        return Popup("popup.nightmare_reward.header",
                Picture(Pictures.Interface.Nightcap, 200), level,
                promise, description, closed, coins, play.Does(configurator.OnButtonPlayNow), okay)
            .Closable().With(configurator.Frames).FilledBy(configurator);
    }

    /// <summary>
    /// No configurator is set here; the header, the congratulation and the story choice are all
    /// that this reward adds to the common panel.
    /// </summary>
    [Scene(RewardReceived)]
    public static PopupPanel BuildRewardReceived() =>
        RewardPopups.GoldReward("popup.nightmare_reward.header", "popup.nightmare_reward.congratulation", StoryChoice());

    [Scene(Unlocked)]
    public static PopupPanel BuildUnlocked()
    {
        var description = Explain("popup.nightmare_unlocked.description", "", "");
        var configurator = new NightmareUnlockedConfigurator
        {
            Description = description.GetComponent<LocalizedText>(),
            ShowLevelPopup = ActionTemplates.PlayLevel,
        };
        // A press calls OnButtonAction and closes the popup as well, unlike the play button in
        // BuildReward, which only calls its handler.
        return Popup("popup.nightmare_unlocked.header", Picture(Pictures.Interface.Nightcap, 220), description,
                MainButton("button.play").Named("Play").Size(416, 120).Does(configurator.OnButtonAction).ClosesPopup())
            .Closable().FilledBy(configurator);
    }

    /// <summary>
    /// The note brings its own configurator for its two texts, so the popup's configurator holds no
    /// reference to them and affects the note only through frame 3.
    /// </summary>
    private static Image CoinsNote()
    {
        var header = Say("popup.nightmare_reward.coins_header", Lettering.Label with { Size = 34 }, "");
        var description = Say("popup.nightmare_reward.coins", Lettering.Caption, "");
        return Inset(Column(4, header, description).Fill(16)).Named("Coins").Height(128).With(new NightmareRewardCoinConfigurator
        {
            Header = header.GetComponent<LocalizedText>(), Description = description.GetComponent<LocalizedText>(),
        });
    }
}
