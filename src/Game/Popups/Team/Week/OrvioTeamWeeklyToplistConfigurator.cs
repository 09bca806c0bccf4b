/*
 * Builds the weekly ranking of the team and plays the player's climb in it. Build sorts the ids,
 * lets PrepareClimb put the player's own id back to an earlier place when a climb is due, and only
 * then fills the first rows, so they start out in the old order. From then on ScrollView calls
 * back to fill rows, to swap two places and to end the climb. LateUpdate decides whether the
 * pinned row stands in for the player's own. These steps share Toplist, which has to match the
 * order on screen.
 */
using System.Numerics;
using Noxa.Animation;

namespace Noxa;

/// <summary>Ranks the team by this week's levels. A player who has gained places sees their row climb.</summary>
public sealed class OrvioTeamWeeklyToplistConfigurator : SynchronizedTab
{
    private const int FriendEntriesLimit = 9, LongestClimb = 6;
    private const float FadeSeconds = 0.1f;

    public ScrollView ScrollView = null!;
    public Template EntryTemplate = null!;
    public SceneObject ToplistObject = null!;
    public EndsOnConfigurator EndsOn = null!;

    /// <summary>Stands at the list's foot while the player's own row is further down.</summary>
    public OrvioTeamWeeklyEntryConfigurator PlayerEntry = null!;

    /// <summary>In the order in which they are shown now.</summary>
    private List<PlayerId> Toplist = [];

    /// <summary>
    /// Fill sets this but doesn't clear it when the same row is given to somebody else, so
    /// LateUpdate asks IsPlayerItself again before it relies on the row.
    /// </summary>
    private OrvioTeamWeeklyEntryConfigurator? PlayerEntryInToplist;
    /// <summary>
    /// The true place, even during a climb. It is -1 when the player isn't in the list, and then
    /// there is no climb and no pinned row.
    /// </summary>
    private int PlayerIndex;
    private bool isClimbing;

    private static IOrvioTeamManager Team => OrvioTeamManager.instance!;

    public void OnPopupShowed() => ScrollView.AllowAnimation = true;

    protected override bool Build(IOrvioTeamManager team)
    {
        SceneObjectUtil.DestroyAllChildren(ScrollView.Content);
        Toplist = [.. team.GetPlayersIdsSortedByWeeklyTotals(OrvioTeamManager.Everybody)];
        (PlayerIndex, PlayerEntryInToplist, ToplistObject.Active) = (Toplist.IndexOf(Player.instance!.Id), null, true);
        // Fill looks players up by place, so the swap callback must change Toplist along with the
        // rows, or a refilled row would show the wrong player.
        ScrollView.Initialize(
            FriendEntriesLimit, Toplist.Count, (row, place, _) => Fill((OrvioTeamWeeklyEntryConfigurator)row, place),
            (one, other) => (Toplist[one], Toplist[other]) = (Toplist[other], Toplist[one]), EndClimb, reverse: true);
        int from = PrepareClimb();
        for (int place = 0; place < Math.Min(FriendEntriesLimit, Toplist.Count); place++)
        {
            var row = EntryTemplate.Instantiate<OrvioTeamWeeklyEntryConfigurator>(ScrollView.Content);
            ScrollView.Add(row);
            Fill(row, place);
        }
        PlayerEntry.SceneObject.Active = PlayerIndex >= 0;
        Pin(from);
        Fader.Assign(ToplistObject).In(FadeSeconds).StartAnimation();
        EndsOn.Configure(team.WeekEndsInDay);
        return Toplist.Count > 0;
    }

    protected override void LateUpdate()
    {
        if (!Configured || PlayerIndex < 0) return;
        // If neither condition holds, the pinned row stays as it was.
        if (PlayerEntryInToplist is { IsPlayerItself: true } row && ScrollView.RectTransform.Contains(row.Transform.Position.AsVector2()))
            PlayerEntry.SceneObject.Active = false;
        else if (isClimbing || PlayerIndex > ScrollView.GetLastId() - ScrollView.DefaultVisible / 2) PlayerEntry.SceneObject.Active = true;
    }

    /// <summary>Who leaves in the middle of a climb comes back to the true order.</summary>
    protected override void OnDisable()
    {
        if (isClimbing) Configured = isClimbing = false;
    }

    /// <summary>Puts the player back to where they came from.</summary>
    /// <returns>That place.</returns>
    private int PrepareClimb()
    {
        // With 20 players, an earlier index of 12 and a present one of 3, the climb starts at
        // min(12, 3 + 6, 19) = 9. If the earlier index is 3 or less, nothing is moved.
        int from = Math.Min(Math.Min(Team.PreviousPlayerWeeklyAnimationIndex, PlayerIndex + LongestClimb), Toplist.Count - 1);
        isClimbing = Team.PlayerWeeklyAnimationProgress > 0 && PlayerIndex >= 0 && from > PlayerIndex;
        if (!isClimbing) return PlayerIndex;
        // Removing and inserting leaves the count that ScrollView was initialized with unchanged,
        // and the last index is still a valid place to insert at.
        Toplist.RemoveAt(PlayerIndex);
        Toplist.Insert(from, Player.instance!.Id);
        ScrollView.SetPendingIndexUpdate(new IndexUpdate(from, PlayerIndex));
        Team.PlayerIndexAnimated();
        return from;
    }

    private void EndClimb()
    {
        isClimbing = false;
        Pin(PlayerIndex);
    }

    private void Fill(OrvioTeamWeeklyEntryConfigurator row, int place)
    {
        row.Configure(Toplist[place], Team.GetTotalWonLevelsForPlayer(Toplist[place]), place, Team.GetTournamentRewardForPlace(place));
        if (row.IsPlayerItself) PlayerEntryInToplist = row;
    }

    private void Pin(int place)
    {
        var id = Player.instance!.Id;
        if (place >= 0)
            PlayerEntry.Configure(id, Team.GetTotalWonLevelsForPlayer(id), place, Team.GetTournamentRewardForPlace(PlayerIndex));
    }
}
