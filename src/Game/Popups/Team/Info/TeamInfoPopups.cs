/*
 * Builds the scenes of four team popups in code and pairs each with the configurator that fills it
 * when it opens. Ask and Reward put their own pieces together, while Benefits and UnlockInfo
 * differ only in what they show once the team is open and share the rest through Info. Info makes
 * a locked and an unlocked content, writes the pieces that change into the given
 * TeamInfoConfigurator, and leaves the choice between them to its Configure.
 */
using Noxa.Assets;
using Noxa.Design;
using Noxa.StateFlow;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>What a team is good for, the way to it, and its prize.</summary>
public static class TeamInfoPopups
{
    /// <summary>
    /// The names are constants because the Scene attributes below accept nothing else.
    /// </summary>
    public const string Ask = "PopupTeamAsk";
    public const string Benefits = "PopupTeamBenefits";
    public const string UnlockInfo = "PopupTeamUnlockInfo";
    public const string Reward = "PopupTeamReward";

    [Scene(Ask)]
    public static PopupPanel BuildAsk()
    {
        // The icon and the description are made first, since the same objects go both into the
        // layout and into the configurator that fills them.
        var icon = Make<ItemSpawner>("Item").Size(180, 180).At(Corner.Middle);
        var description = Explain("popup.team_ask.description", "");
        var configurator = new AskForItemConfigurator
        {
            Items = [icon], TextsWithProductName = [description.GetComponent<LocalizedText>()!],
            ButtonAction = ActionTemplates.ShowTeam, CloseAction = ActionTemplates.AfterLoss,
        };
        return Popup("popup.team_ask.header", RewardPopups.Shine(icon), description,
                MainButton("popup.team_ask.open", 48).Named("Team").Size(448, 112).Does(configurator.OnAskButtonClick))
            .Closable().FilledBy(configurator);
    }

    [Scene(Benefits)]
    public static PopupPanel BuildBenefits()
    {
        var info = new OrvioTeamBenefitsPopupConfigurator();
        var connect = PictureButton(Pictures.Interface.Team, "connect.button").Width(360).ClosesPopup().Connects("team");
        var offer = Row(connect).NeedsNetwork().With(new FacebookConnectButtonHider());
        return Info(info, Column(24, Picture(Pictures.Interface.Team, 180), Explain("popup.team.benefits"), offer));
    }

    /// <summary>
    /// The clip is only handed over here; it plays once the popup has been shown, and only if the
    /// team is unlocked.
    /// </summary>
    [Scene(UnlockInfo)]
    public static PopupPanel BuildUnlockInfo() => Info(
        new OrvioTeamUnlockInfoPopupConfigurator { OnFeatureUnlockedClip = AudioClip.Named(Sounds.FeatureNew) },
        Column(24, RewardPopups.Shine(Picture(Pictures.Interface.Team, 200).At(Corner.Middle)), Explain("popup.team.unlocked")));

    [Scene(Reward)]
    public static PopupPanel BuildReward()
    {
        // Laid out below among the trophies, and also given to the configurator as the place for
        // the prize.
        var item = Item(180).At(Corner.Middle);
        var trophies = (Picture(Pictures.Interface.TrophyGold, 120).Turn(12), Picture(Pictures.Interface.Team, 120).Turn(-12));
        return Popup("popup.team_reward.header",
                RewardPopups.Shine(trophies.Item1.At(Corner.Middle, -190, 50), trophies.Item2.At(Corner.Middle, 190, 50), item)
                    .Sounding(Sounds.GiftOpen),
                Explain("popup.team_reward.description"),
                MainButton("button.take").Named("Take").Size(448, 120).With(new CloseButtonConfigurator()))
            .FilledBy(new OrvioTeamRewardPopupConfigurator { Item = item });
    }

    /// <summary>
    /// The info must be fresh, for its Progress, Description, Way, AskedItem and Frames are all
    /// overwritten here. Its Configure reads them without a null check, so each has to be set
    /// before the popup opens.
    /// </summary>
    private static PopupPanel Info(TeamInfoConfigurator info, Stack unlocked)
    {
        var description = Explain("popup.team.locked", "");
        // Description and bar share one column, so that Configure can hide both through Way when
        // the map knows no way to the team. The picture above them stays.
        var way = Column(16, description, Tally(Picture(Pictures.Interface.Lock, 72), out info.Progress));
        var locked = Column(24, Picture(Pictures.Interface.Team, 180), way);
        (info.Description, info.Way, info.AskedItem) = (description.GetComponent<LocalizedText>()!, way.SceneObject, Item(88));
        // The flags stand for frame 1 and frame 2: locked content belongs to the first, unlocked
        // to the second, as Configure picks them with Show(1) or Show(2).
        info.Frames = new PopupFrameCustomizer { Customs = [new(locked.SceneObject, true, false), new(unlocked.SceneObject, false, true)] };
        // Has to come after AskedItem is set, because the middle gain shows that very spawner.
        var gains = Row(12,
            Gain(Picture(Pictures.Interface.Heart, 88), "popup.team.gain_lives"), Gain(info.AskedItem, "popup.team.gain_gifts"),
            Gain(Picture(Pictures.Interface.TrophyGold, 88), "popup.team.gain_prizes"));
        return Popup("popup.team.header", locked.Asleep(), unlocked, gains,
            Onwards()).With(info.Frames).Closable().FilledBy(info);
    }

    /// <summary>
    /// Picture and caption hang on the same middle, at -22 and 52, so their centres lie 74 apart
    /// whatever width the cell gets in its row.
    /// </summary>
    private static Image Gain(Component picture, string key) => Inset(
        picture.At(Corner.Middle, 0, -22), Say(key, Lettering.Caption).Size(164, 40).At(Corner.Middle, 0, 52)).FillWidth().Height(172);
}
