using Noxa.Assets;
using Noxa.Design;
using Noxa.OrvioTeam;
using Noxa.StateFlow;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>The team: four tabs over one page.</summary>
public static class TeamPopup
{
    public const string Name = "PopupTeam";

    private const float PageHeight = 808;

    [Scene(Name)]
    public static PopupPanel Build()
    {
        var team = new OrvioTeamConfigurator
        {
            NewsConfigurator = NewsTab.Build().Named(OrvioTeamConfigurator.News),
            RequestsConfigurator = RequestsTab.Build().Named(OrvioTeamConfigurator.Requests),
            WeeklyConfigurator = WeekTab.Build().Named(OrvioTeamConfigurator.Weekly),
            FriendsConfigurator = FriendsTab.Build().Named(OrvioTeamConfigurator.Friends),
            ButtonHighlight = new PopupFrameCustomizer { TotalFrames = 4 },
            Tutorial = new GameBoardTutorialController { SpeaksOverPopups = true },
            TryAgainAction = ActionTemplates.AfterLoss,
        };
        team.ContentSwitcher = Make<FrameSwitcher>("Pages").FillWidth().Height(PageHeight)
            .Containing(team.NewsConfigurator, team.RequestsConfigurator, team.WeeklyConfigurator, team.FriendsConfigurator);
        team.ContentSwitcher.CurrentFrame = 0;
        var lights = team.ButtonHighlight;
        var tabs = Row(8,
            Tab("News", "popup.team.tab_news", Pictures.Interface.Bell, lights)
                .Counts(out team.NewsCounter).Does(team.ConfigureNews),
            team.RequestsTab = Tab("Requests", "popup.team.tab_requests", Pictures.Interface.Gift, lights)
                .Counts(out team.RequestsCounter).Does(team.ConfigureRequests),
            Tab("Week", "popup.team.tab_week", Pictures.Interface.TrophyGold, lights)
                .Counts(out team.TournamentCounter).Does(team.ConfigureWeekly),
            Tab("Friends", "popup.team.tab_friends", Pictures.Interface.Team, lights).Does(team.ConfigureFriends));
        return Popup("popup.team.header", tabs.Named("Tabs").With(lights), team.ContentSwitcher).With(team.Tutorial).Closable()
            .FilledBy(team);
    }

    /// <summary>Fills a page, or what is left of it.</summary>
    /// <param name="rows">Gets the rows.</param>
    /// <param name="empty">Asleep until the list turns out to have none.</param>
    /// <param name="picture">Of that.</param>
    /// <param name="key">Its words.</param>
    internal static Image List(out Transform rows, out SceneObject empty, string picture, string key)
    {
        var list = Scrolling(8).Fill();
        rows = list.SceneObject.GetComponentInChildren<ScrollArea>(includeInactive: true)!.Content!;
        return list.Containing(empty = Nothing(picture, key));
    }

    internal static SceneObject Nothing(string picture, string key) =>
        Nobody(picture, Say(key, Lettering.Caption with { Size = 32 })).Asleep().SceneObject;

    internal static SceneObject Waiting() => Busy(140).At(Corner.Middle).SceneObject;

    /// <summary>Makes a row about somebody: the picture, the name with a line below it, and what stands at the end.</summary>
    internal static T Member<T>(T row, float nameWidth, Node below, params ReadOnlySpan<Node> end) where T : MemberRow
    {
        row.Avatar = Avatar(84);
        var name = PersonName(nameWidth, out row.MemberName, 30).Left();
        row.Background = PersonRow(row.Avatar, [Column(name, below).Across(Align.Start), .. end]).With(row);
        return row;
    }

    private static Button Tab(string name, string key, string picture, PopupFrameCustomizer lights)
    {
        var light = Area(Art.Find(Pictures.Interface.CardGold), Color.White).Named("Chosen").Asleep();
        lights.Customs.Add(new FrameCustoms(light.SceneObject, [.. new bool[lights.Customs.Count], true]));
        return Touchable(Inset(light, Picture(picture, 64).At(Corner.Top, 0, 42),
            Say(key, Lettering.Label with { Size = 24 }).Size(122, 32).At(Corner.Bottom, 0, -26))
            .Named(name).Size(138, 116));
    }

    private static Button Counts(this Button tab, out OrvioTeamCounterConfigurator counter)
    {
        counter = new OrvioTeamCounterConfigurator();
        counter.Counter = CountBadge(out counter.CounterText).Named("Count").At(Corner.TopRight, -18, 14).SceneObject;
        counter.Position = CountBadge(out counter.PositionText, Pictures.Interface.BadgeViolet).At(Corner.TopLeft, 32, 54).SceneObject;
        return tab.Containing(counter.Counter, counter.Position).With(counter);
    }
}
