using Noxa.Assets;
using Noxa.StateFlow;
using static Noxa.Engine.UiBuilder;

namespace Noxa.Ui;

/// <summary>The ways to the team, and what its screens have in common.</summary>
public static partial class Widgets
{
    /// <summary>Stands among the events at the map's edge.</summary>
    public static Button TeamButton()
    {
        var way = TeamWayIn(ActionTemplates.ShowTeam);
        return TeamCushion("map.team").With(way).Does(way.OnClick).Containing(
            CountBadge(out way.OverallCounter).Named("Count").At(Corner.TopRight, -18, 22),
            CountBadge(out way.TournamentCounter, Pictures.Interface.BadgeGreen).Named("Gained").At(Corner.TopLeft, 18, 22));
    }

    /// <summary>After a lost level: leads to the team's requests, and shows what could be asked for there.</summary>
    /// <param name="leave">Closes the popup; calling <see cref="OrvioTeamButtonConfigurator.OnClick"/> is up to it.</param>
    public static OrvioTeamButtonConfigurator AskTeamButton(System.Action leave)
    {
        var popup = DataAsset.Copy(ActionTemplates.ShowTeam);
        popup.TriggeredFromLevelFailed = true;
        var way = TeamWayIn(popup);
        way.ForceRequests = way.SuggestLife = true;
        TeamCushion("popup.level_failed.team").With(way).Does(leave).Containing(
            AskedItems(48, forceShow: true).At(Corner.Bottom, 0, 28),
            CountBadge(out way.NewsCounter).Named("Count").At(Corner.TopRight, -18, 22));
        return way;
    }

    /// <summary>What the team can be asked for, side by side.</summary>
    public static Stack AskedItems(float size, bool forceShow)
    {
        var items = new OrvioTeamAskedItemsConfigurator { AmuletSpawner = Item(size), LifeSpawner = Item(size), ForceShow = forceShow };
        return Row(size / 8, items.AmuletSpawner, items.LifeSpawner).Named("AskedItems").Hug().With(items);
    }

    /// <summary>Gets a product's icon, with the amount on it.</summary>
    public static ItemSpawner Item(float size) => Make<ItemSpawner>("Item").Size(size, size);

    /// <summary>Asleep until it has something to count.</summary>
    public static Image CountBadge(out Text count, string picture = Pictures.Interface.BadgeRed) =>
        Badge(count = Write("", Lettering.Plain with { Size = 26 }).Size(34, 36), picture).Asleep();

    /// <summary>Hops while the server is asked.</summary>
    public static PuppetGraphic Busy(float size) =>
        Figure(Pictures.Board.PillowPurpleLarge, size).Named("Busy").With(new Floating { Height = size / 10, Seconds = 0.9f }).Asleep();

    private static Button TeamCushion(string key) => Make<Button>("Team").Size(124, 140).With(new PressMotion()).Containing(
        Picture(Pictures.Interface.Slot, 112).At(Corner.Top, 0, 58), Picture(Pictures.Interface.AvatarWhite, 92).At(Corner.Top, 0, 55),
        Picture(Pictures.Interface.Team, 68).At(Corner.Top, 0, 53),
        Area(Art.Find(Pictures.Interface.EventPlate), Color.White).Size(124, 38).At(Corner.Bottom, 0, -19)
            .Containing(Say(key, Lettering.OnViolet with { Size = 24 }).Fill((6, 0))));

    private static OrvioTeamButtonConfigurator TeamWayIn(ShowOrvioTeamPopup popup) => new()
    {
        OrvioTeamAction = popup,
        NoInternet = ActionTemplates.ShowNoInternet,
        NotUnlocked = ActionTemplates.ShowTeamProgress.ShowOrvioTeamUnlockInfoAction,
        NoFacebook = ActionTemplates.ShowTeamProgress.ShowBenefitsPopupAction,
        ShowMyProfile = ActionTemplates.ShowMyProfile,
    };
}
