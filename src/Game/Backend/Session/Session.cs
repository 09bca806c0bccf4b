/*
 * Passes what a server's answer says about coins, special items, the gold mine and team requests
 * on to the services that keep it. WebSession registers itself with the backend for this and
 * extends HandleUser before calling the base. The class also holds steps that surround calls:
 * Report hands a result to whoever asked, EndGameCommonProcessing runs in WebSession once a
 * level's end has been answered, and TrackPlayerProfiles counts friends. All of them work on the
 * one SessionServices object given to the constructor.
 */
using Noxa.Backend;
using Noxa.Backend.Events;
using Noxa.Backend.Internal;
using Noxa.GoldMineFeature;

namespace Noxa;

/// <summary>What does not depend on where the game is kept: tests of the server, and what an answer says about features.</summary>
public abstract partial class Session(SessionServices services) : IResponseManipulator
{
    public static ISession? instance;

    private readonly CreditedPayments creditedPayments = new(services.StatePersistence);
    private bool PlayerProfilesTrackingSent;

    protected SessionServices Services => services;

    protected IApiSession Api => services.Backend;

    public virtual void HandleUser(UserDto user)
    {
        // Null means that the answer named no amount, and the service is left alone; 0 is an
        // amount and is passed on.
        if (user.Coins is { } coins) services.Coins.UpdateServerAmount(coins);
        if (user.SpecialItems is { } items) services.SpecialItems.UpdateServerAmount(items);
    }

    public void HandleGoldMine(GoldMineDto goldMine)
    {
        // Null, or a kind that isn't listed, matches no case and leaves the mine's state as it
        // was.
        switch (goldMine)
        {
            case NotAvailableGoldMineDto:
                services.GoldMine.SetNotAvailable();
                break;
            case CoveredGoldMineDto covered:
                services.GoldMine.SetCovered(covered.LevelsWithDynamite, covered.UnlockedAtLevel);
                break;
            case UncoveredGoldMineDto uncovered:
                services.GoldMine.SetUncovered(uncovered.ProductId, uncovered.UnlockedAtLevel);
                break;
            case ProducingGoldMineDto producing:
                services.GoldMine.SetProducing(
                    producing.GoldCollected, producing.GoldAvailable, producing.GoldMax, producing.SecondsToNext,
                    producing.RechargeTimeSeconds, producing.UnlockedAtLevel);
                break;
        }
    }

    public void HandleRequests(RequestDto[] requests) => services.Team.HandleRequests(requests);

    public void HandleNextRequests(NextRequestDto[] nextRequests) => services.Team.HandleNextRequests(nextRequests);

    /// <summary>
    /// The lambda has no null test of its own, so it counts on Guarded not to run it for a missing
    /// callback.
    /// </summary>
    protected static void Report(ResponseDelegate? callback, long id, Result result) => callback.Guarded(() => callback!(id, result));

    /// <summary>The gold mine asks for attention after the first win of a level that brought dynamite.</summary>
    protected virtual void EndGameCommonProcessing(Level level, bool isNightmare, LevelEndReason reason, int score, int oldScore,
        bool isLocal)
    {
        // An old score of 0 stands for a level not won before, so it must be read before the new
        // score is stored: going from 0 to 5000 can ask for attention, from 5000 to 7000 can't.
        bool canDig = services.GoldMine.CurrentState is GoldMineState.Covered or GoldMineState.Uncovered;
        if (reason == LevelEndReason.Success && oldScore == 0 && canDig && services.GoldMine.LevelsWithDynamite.Contains(level.ToInt()))
            services.Events.AddEvent(Event.Create(EventId.ShowGoldMinePopup, JsonNode.NewObject()), saveImmediately: true);
    }

    /// <summary>Reports how many friends there are, once a run.</summary>
    /// <param name="forced">There are new ones: report again.</param>
    protected void TrackPlayerProfiles(bool forced)
    {
        Logger.Log("Trying to send TrackFriends event");
        if (PlayerProfilesTrackingSent && !forced) return;
        // The player is among them.
        int all = services.Profiles.AllProfiles.Count - 1;
        // With 12 profiles, 9 of them not extra, the three numbers sent are 11, 8 and 3.
        int real = services.Profiles.AllNonExtraProfiles.Count - 1;
        services.Tracking.FriendsSum(all);
        services.Tracking.FriendsFacebookReal(real);
        services.Tracking.OrvioTeamFriendsFacebookExternal(all - real);
        Logger.Log($"Tracking sent: {all} {real} {all - real}");
        PlayerProfilesTrackingSent = true;
    }
}
