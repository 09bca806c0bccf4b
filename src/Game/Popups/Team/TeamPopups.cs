using Noxa.Assets;
using Noxa.StateFlow;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>Playing with others: what a team is good for, and the way to it.</summary>
public static class TeamPopups
{
    public const string Team = "PopupTeam";
    public const string Ask = "PopupTeamAsk";
    public const string Benefits = "PopupTeamBenefits";
    public const string Unlocked = "PopupTeamUnlocked";
    public const string Locked = "PopupTeamLocked";

    [Scene(Team)]
    public static PopupPanel BuildTeam()
    {
        var countdown = Countdown(out var time);
        time.TimeLeft = () => OrvioTeamManager.instance?.WeekEndsInSeconds ?? 0;
        return Popup("popup.team.header", Friends(), Explain("popup.team.week"), countdown, Gains(),
                MainButton("button.ok").Named("OK").Size(320, 112).With(new CloseButtonConfigurator()))
            .Closable().FilledBy(new TeamPopupConfigurator { TryAgainAction = ActionTemplates.AfterLoss });
    }

    [Scene(Ask)]
    public static PopupPanel BuildAsk()
    {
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
    public static PopupPanel BuildBenefits() => Popup("popup.team.header", Friends(), Explain("popup.team.benefits"), Gains(), Okay()).Closable();

    [Scene(Unlocked)]
    public static PopupPanel BuildUnlocked() => Popup("popup.team.unlocked_header",
        RewardPopups.Shine(Friends().At(Corner.Middle)).Sounding(Sounds.FeatureNew), Explain("popup.team.unlocked"), Gains(),
        MainButton("button.continue").Named("Continue").Size(448, 120).ClosesPopup());

    [Scene(Locked)]
    public static PopupPanel BuildLocked()
    {
        var description = Explain("popup.team.locked", "");
        var progress = Tally(Picture(Pictures.Interface.Lock, 72), out var tally);
        return Popup("popup.team.header", Friends(), description, progress, Gains(), Okay()).Closable()
            .FilledBy(new OrvioTeamUnlockInfoPopupConfigurator { Description = description.GetComponent<LocalizedText>(), Progress = tally });
    }

    private static Image Friends() => Picture(Pictures.Interface.Team, 200);

    private static Stack Gains() => Row(12,
        Gain(Pictures.Interface.Heart, "popup.team.gain_lives"), Gain(Pictures.Interface.Amulet1, "popup.team.gain_amulets"),
        Gain(Pictures.Interface.TrophyGold, "popup.team.gain_prizes"));

    private static Image Gain(string picture, string key) => Inset(
        Picture(picture, 88).At(Corner.Middle, 0, -22), Say(key, Lettering.Caption).Size(164, 40).At(Corner.Middle, 0, 52)).FillWidth().Height(172);
}
