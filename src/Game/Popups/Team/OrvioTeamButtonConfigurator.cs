/*
 * Runs a button that leads to the team. Start takes the manager, subscribes to its events and
 * draws once; from then on every event redraws badges and visibility through Refresh. OnClick
 * checks network, unlocking and profile in that order, and queues the team's popup or what has to
 * come before it.
 */
using Noxa.Backend;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>Opens the team, or says what is missing for that. Its badges count what waits there.</summary>
public sealed class OrvioTeamButtonConfigurator : Component
{
    /// <summary>Each stands on its badge, which comes and goes with it.</summary>
    public Text? OverallCounter, NewsCounter, TournamentCounter;

    public FlowAction? NoInternet, NotUnlocked;

    /// <summary>Says why the team needs a name, before <see cref="ShowMyProfile"/> asks for one.</summary>
    public FlowAction? NoFacebook;

    public ShowMyProfilePopup? ShowMyProfile;
    public ShowOrvioTeamPopup OrvioTeamAction = null!;
    public bool ForceRequests;
    public bool SuggestLife;
    public bool AlwaysShow;

    /// <summary>
    /// Set in Start and read without a check, so clicks and LeadsToTeam rely on Start having found
    /// a manager.
    /// </summary>
    private IOrvioTeamManager team = null!;

    /// <summary>Follows the team's popup.</summary>
    public RestoreSpecialBoostersMachinePopup? RestoreSBMAction { get; set; }

    /// <summary>A click would open the team itself.</summary>
    public bool LeadsToTeam => IsOnline && IsMember;

    /// <summary>
    /// Without a Reachability the player counts as online. IsMember is stricter: without a
    /// MyProfile nobody is a member.
    /// </summary>
    private static bool IsOnline => Reachability.instance?.InternetReachable != false;

    private bool IsMember => team.IsUnlocked() && MyProfile.Instance?.IsSetup() == true;

    public void OnClick()
    {
        if (LeadsToTeam) OpenTeam(needsProfile: false);
        else if (!IsOnline) this.Queue(NoInternet);
        else if (!team.IsUnlocked()) this.Queue(NotUnlocked);
        else
        {
            // Queued in reverse of the order in which the player meets them: first the
            // explanation, then the profile, and last the team, which is told by NeedsProfile that
            // a profile was still missing.
            OpenTeam(needsProfile: true);
            this.Queue(ShowMyProfile);
            this.Queue(NoFacebook);
        }
    }

    protected override void Start()
    {
        if (OrvioTeamManager.instance is null)
        {
            SceneObject.Active = false;
            return;
        }
        team = OrvioTeamManager.instance;
        team.OnStateUpdated += Refresh;
        team.OnNewsRead += Refresh;
        team.OnIndexUpdated += Refresh;
        team.OnRequestsRead += Refresh;
        team.OnRequestsReceived += Refresh;
        team.OnItemReceived += OnItemReceived;
        // Bound to destruction and not to disabling, because Refresh may hide this very object. A
        // hidden button must go on listening, or no event could bring it back. Each subscription
        // above needs its counterpart here.
        UntilDestroyed(() =>
        {
            team.OnStateUpdated -= Refresh;
            team.OnNewsRead -= Refresh;
            team.OnIndexUpdated -= Refresh;
            team.OnRequestsRead -= Refresh;
            team.OnRequestsReceived -= Refresh;
            team.OnItemReceived -= OnItemReceived;
        });
        Refresh();
    }

    private void OpenTeam(bool needsProfile)
    {
        // The settings of this click go into a copy, so that the shared action stays as it was.
        var popup = DataAsset.Copy(OrvioTeamAction);
        (popup.ForceRequests, popup.RestoreSBMAction, popup.NeedsProfile) = (ForceRequests, RestoreSBMAction, needsProfile);
        if (SuggestLife) popup.SuggestSendAskItem = team.GetReadyItemToAsk(ProductId.ExtraEnergy);
        this.Queue(popup);
        // Counts only clicks that lead straight to the team.
        if (!needsProfile) TrackingEvents.instance?.OrvioTeamMapButtonClicked();
    }

    private void OnItemReceived(RewardItem item) => Refresh();

    private void Refresh()
    {
        Show(OverallCounter, team.OverallCountLimited);
        Show(NewsCounter, team.GetUnreadNewsCountLimited());
        Show(TournamentCounter, team.PlayerWeeklyProgressLimited);
        // While the map shows the way to the team, the button appears at the way's own level,
        // which may come before the unlocking. Otherwise the team must be unlocked.
        bool isInSight = TeamWay.Shown is { } way ? way.HasAppeared : team.IsUnlocked();
        SceneObject.Active = AlwaysShow || (team.IsEnabled && isInSight);
    }

    private void Show(Text? counter, int count)
    {
        if (counter is null) return;
        // The badge is the counter's parent. It vanishes at zero, and for anyone who is not yet a
        // member.
        counter.Transform.Parent!.SceneObject.Active = IsMember && count > 0;
        counter.Value = $"{count}";
    }
}
