/*
 * Puts together the weekly ranking tab: the scrolling list, the pinned row of the player, the
 * texts for an empty or loading list, and the line that tells when the week ends. Build creates
 * the widgets first, hands them to the configurator, and then arranges them and attaches the
 * configurator to the outer column. The rows of the list and the pinned row both come from
 * BuildEntry, so a change there shows in both.
 */
using Noxa.Assets;
using Noxa.Design;
using Noxa.StateFlow;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

internal static class WeekTab
{
    private const float NameWidth = 252;

    /// <summary>
    /// The list's rows are instantiated from this by the configurator, while the pinned row is
    /// built directly and belongs to the tab.
    /// </summary>
    private static readonly Template Entry = new("Place", () => BuildEntry().SceneObject);

    public static OrvioTeamWeeklyToplistConfigurator Build()
    {
        var window = Scroll(8).Fill(16).With(new CanvasGroup());
        var ends = Say("", Lettering.Label with { Size = 30 });
        var (days, clock) = (Write("", Lettering.Caption with { Size = 28 }), Write("", Lettering.Caption with { Size = 28 }));
        var countdown = new OrvioTeamWeeklyCountdown
        {
            DaysCounter = days, TimeCounter = clock, DaysSuffix = true, ShowDaysOnlyIfGreaterThan0 = true,
        };
        // List animation starts switched off; the configurator's OnPopupShowed switches it on.
        var tab = new OrvioTeamWeeklyToplistConfigurator
        {
            EntryTemplate = Entry,
            ScrollView = new ScrollView { ScrollRect = window, AllowAnimation = false },
            PlayerEntry = BuildEntry().Named("Pinned").With(SoftShadow()).Width(560).At(Corner.Bottom, 0, -60),
            EndsOn = new EndsOnConfigurator { Text = ends.GetComponent<LocalizedText>() },
            Empty = TeamPopup.Nothing(Pictures.Interface.TrophyGold, "popup.orvio_team_weekly.empty"),
            LoadingAnimation = TeamPopup.Waiting(),
        };
        // The pinned row lies over the list, so its background has to catch touches that would
        // otherwise reach the rows behind it.
        tab.PlayerEntry.Background.RaycastTarget = true;
        // This starts asleep, and the configurator's Build wakes it and fades it in once there is
        // a ranking to show. It can only be set after the tab exists, because it contains the
        // tab's own ScrollView and PlayerEntry.
        tab.ToplistObject = Layers(window.With(tab.ScrollView), tab.PlayerEntry).Asleep().SceneObject;
        Column(12,
            Say("popup.orvio_team_weekly.description", Lettering.Caption with { Size = 26 }).FillWidth().Height(36),
            Inset(tab.ToplistObject, tab.Empty, tab.LoadingAnimation).Named("Ranking"),
            Row(12, Picture(Pictures.Interface.Calendar, 48), ends.With(tab.EndsOn), days, clock.With(countdown)).Height(48))
            .Fill().With(tab);
        return tab;
    }

    private static OrvioTeamWeeklyEntryConfigurator BuildEntry()
    {
        var row = new OrvioTeamWeeklyEntryConfigurator
        {
            PlayerScore = Write("", Lettering.Caption).Named("Score"),
            Position = Write("", Lettering.Label with { Size = 30 }).Named("Position").Size(56, 40),
            CrownSwitcher = Make<FrameSwitcher>("Crown").Size(56, 48)
                .Containing([.. Crowns().Select(crown => (Node)Picture(crown, 52).At(Corner.Middle))]),
            RewardItem = Item(68),
            ButtonComponent = Touchable(Picture(Pictures.Interface.Heart, 48)).Named("SendLife").At(Corner.BottomRight, -10, -14),
            SendLivesAction = ActionTemplates.SendLife,
            OnLifeSendSuccess = ActionTemplates.NoteSentLife,
            OnNoInternetAction = ActionTemplates.ShowNoInternet,
        };
        var score = Row(6, Picture(Pictures.Interface.StarWonSmall, 34), row.PlayerScore).Hug();
        // Member has to come before the lines below: the initializer doesn't set row.Avatar, and
        // they need it with its parent in place.
        TeamPopup.Member(row, NameWidth, score, row.RewardItem).Avatar.Containing(row.ButtonComponent.Does(row.OnClick));
        // The negative spacing lets the crown and the number overlap by 8.
        var place = Column(-8, row.CrownSwitcher, row.Position).Width(56);
        row.Avatar.Transform.Parent!.Containing(place);
        // Containing has added the place after the avatar; index 0 moves it to the front of the
        // parent's children.
        place.Transform.SiblingIndex = 0;
        return row;
    }
}
