/*
 * Runs the team's popup with its four tabs. OnEnable takes the manager and subscribes to its
 * events, which has to happen before Configure uses it. Configure keeps the action that opened the
 * popup, chooses a tab and refreshes the counters. The Configure method of each tab first calls
 * Select to switch the frame, then fills the tab, and later events refresh the counters and the
 * requests. The kept action also decides what follows on closing.
 */
using Noxa.Backend;
using Noxa.Design;
using Noxa.StateFlow;

namespace Noxa.OrvioTeam;

/// <summary>Opens the tab that has most to say. After a lost level the popup leads on, so that nobody is left on a dead board.</summary>
public sealed class OrvioTeamConfigurator : PopupConfigurator
{
    /// <summary>
    /// These are the labels given to ContentSwitcher, so they must equal the names of its frames.
    /// </summary>
    public const string News = "FriendNews", Requests = "HelpFriends", Weekly = "Tournament", Friends = "ManageFriends";
    public const string FirstLaunchTutorial = "OrvioTeamFirstLaunch";

    public OrvioTeamNewsConfigurator NewsConfigurator = null!;
    public OrvioTeamRequestsConfigurator RequestsConfigurator = null!;
    public OrvioTeamWeeklyToplistConfigurator WeeklyConfigurator = null!;
    public OrvioTeamFriendsConfigurator FriendsConfigurator = null!;

    /// <summary>Its frames have the tabs' names, and stand in the order of their buttons.</summary>
    public FrameSwitcher ContentSwitcher = null!;

    public PopupFrameCustomizer ButtonHighlight = null!;
    public Button RequestsTab = null!;
    public OrvioTeamCounterConfigurator NewsCounter = null!, RequestsCounter = null!, TournamentCounter = null!;
    public GameBoardTutorialController Tutorial = null!;
    public QueueTryAgainAction? TryAgainAction;

    private IOrvioTeamManager? team;
    /// <summary>
    /// Starts as an empty action, so that it can be read even if the popup is opened by something
    /// else.
    /// </summary>
    private ShowOrvioTeamPopup opening = new();
    private bool isShown;

    public string CurrentTabName { get; private set; } = "";

    protected override bool CanConfigure => true;

    /// <summary>
    /// An item with the product Invalid counts as no suggestion.
    /// </summary>
    private RewardItem? SuggestSendAskItem => opening.SuggestSendAskItem is { } item && item.Item != ProductId.Invalid ? item : null;

    /// <summary>
    /// A suggested item alone is enough to count as a loss, and so leads to the requests and on to
    /// TryAgainAction.
    /// </summary>
    private bool FollowsLoss => SuggestSendAskItem is not null || opening.TriggeredFromLevelFailed;

    public override void OnPopupShowed()
    {
        isShown = true;
        if (opening.TriggeredFromEvent) TrackingEvents.instance?.OrvioTeamPopupShown(team!.GetCurrentPlacement());
        WeeklyConfigurator.OnPopupShowed();
    }

    public void ConfigureNews()
    {
        Select(News);
        NewsConfigurator.Configure();
        // Called after the list is built, so the rows still show the state before the news counted
        // as read.
        team!.NewsRead();
    }

    public void ConfigureRequests()
    {
        Select(Requests);
        RequestsConfigurator.Configure(receiveReset: true);
    }

    public void ConfigureWeekly()
    {
        Select(Weekly);
        WeeklyConfigurator.Configure();
        team!.PlayerIndexUpdated();
    }

    public void ConfigureFriends()
    {
        Select(Friends);
        FriendsConfigurator.Configure();
    }

    /// <summary>
    /// The booster machine goes before another try, and without a loss nothing follows. The cast is
    /// needed because the two actions are of different types.
    /// </summary>
    public void OnCloseClick() =>
        Actions.CloseThisPopupAndQueueAction((FlowAction?)opening.RestoreSBMAction ?? (FollowsLoss ? TryAgainAction : null));

    protected override void Configure(object? action)
    {
        ConfigureCloseButtons(OnCloseClick, includeInactive: false);
        if (action is ShowOrvioTeamPopup given) opening = given;
        // Who has only just joined has not been told of any requests.
        if (!team!.CanShowRequestsCenter()) Session.instance?.RequestCenter(get: false, ProductId.Invalid, 0, null);
        // True once the unlock tutorial is done and the first launch one is not. The introduction
        // then opens the weekly tab, whatever ChooseTab would say, even if requests were forced.
        bool needsIntroduction = Tutorials.instance is { } seen && seen.IsDone(QueueOrvioTeamProgressAction.UnlockTutorial)
            && !seen.IsDone(FirstLaunchTutorial);
        if (needsIntroduction) Tutorial.TutorialExistForName(FirstLaunchTutorial);
        (needsIntroduction ? ConfigureWeekly : ChooseTab(team)).Invoke();
        RefreshTabButtons();
        // The item is suggested only if the requests are really open; an introduction on the
        // weekly tab passes over it.
        if (CurrentTabName == Requests && SuggestSendAskItem is { } item) RequestsConfigurator.SuggestSendAsk(item);
    }

    protected override void Update()
    {
        if (isShown) Tutorial.AdvanceOverPopup(opening.IsOpen);
    }

    protected override void OnEnable()
    {
        if ((team = OrvioTeamManager.instance) is null) return;
        team.OnNewsRead += RefreshTabButtons;
        team.OnRequestsRead += RefreshTabButtons;
        team.OnIndexUpdated += RefreshTabButtons;
        team.OnRequestsReceived += OnRequestsReceived;
        team.OnItemReceived += OnItemReceived;
        team.OnRequestSent += RebuildRequests;
        // Runs at each disabling, so that enabling the popup again does not subscribe twice.
        UntilDisabled(() =>
        {
            team.OnNewsRead -= RefreshTabButtons;
            team.OnRequestsRead -= RefreshTabButtons;
            team.OnIndexUpdated -= RefreshTabButtons;
            team.OnRequestsReceived -= OnRequestsReceived;
            team.OnItemReceived -= OnItemReceived;
            team.OnRequestSent -= RebuildRequests;
        });
    }

    /// <summary>Who has not looked at the news owns the week's reward all the same.</summary>
    protected override void OnDestroy() => team?.ReleaseReward(willFly: false);

    /// <summary>
    /// Returns the method that opens the tab without running it. Forced requests and a loss go
    /// first, and a popup that no event has triggered opens the weekly tab. At the start of the app
    /// unread news beats unread requests: with no news and 2 requests, the requests open.
    /// </summary>
    private System.Action ChooseTab(IOrvioTeamManager team)
    {
        if (opening.ForceRequests || FollowsLoss) return ConfigureRequests;
        if (!opening.TriggeredFromEvent) return ConfigureWeekly;
        if (team.GetCurrentPlacement() == OrvioTeamPlacement.START_APP)
        {
            if (team.GetUnreadNewsCountLimited() > 0) return ConfigureNews;
            return team.GetUnreadRequestsCountLimited() > 0 ? ConfigureRequests : ConfigureWeekly;
        }
        // After a game the order is another: requests, then the weekly tab, and news only if the
        // tournament has nothing to show. The weekly tab is also the fallback.
        if (team.CanShowRequestsAfterEndGame()) return ConfigureRequests;
        return !team.CanShowTournamentAfterEndGame() && team.CanShowNewsAfterEndGame() ? ConfigureNews : ConfigureWeekly;
    }

    private void Select(string tab)
    {
        // Silent for the first tab, when the name is still empty, and for a click on the tab
        // already open.
        if (CurrentTabName != "" && CurrentTabName != tab) SoundController.Say(Assets.Sounds.TabChange);
        // The label must be set before Current is read below, since that tells which button to
        // highlight.
        ContentSwitcher.CurrentLabel = CurrentTabName = tab;
        ContentSwitcher.UpdateVisibility();
        ButtonHighlight.Show(ContentSwitcher.Current);
    }

    private void RefreshTabButtons()
    {
        NewsCounter.Configure(team!.GetUnreadNewsCountLimited(), 0);
        RequestsCounter.Configure(team.GetUnreadRequestsCountLimited(), 0);
        // The index counts from zero, so index 0 is shown as place 1. The other counters have no
        // place and pass 0.
        TournamentCounter.Configure(team.PlayerWeeklyProgressLimited, team.CurrentPlayerWeeklyIndex + 1);
        RequestsTab.Interactable = team.CanShowRequestsCenter();
    }

    private void OnRequestsReceived()
    {
        RefreshTabButtons();
        // A closed tab can wait, because ConfigureRequests builds it anew when it is opened.
        if (CurrentTabName == Requests) RequestsConfigurator.Configure(receiveReset: false);
    }

    private void OnItemReceived(RewardItem item)
    {
        RefreshTabButtons();
        RequestsConfigurator.ConfigureAsks();
    }

    private void RebuildRequests() => RequestsConfigurator.Configure(receiveReset: true);
}
