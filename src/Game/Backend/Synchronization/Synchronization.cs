/*
 * Runs one synchronization at a time through a chain of callbacks: log in if needed, settle
 * pending purchases, send the progress, then End. State tells which step is under way, and
 * anything but Idle makes Synchronize only note the new wish. Each step starts the next from its
 * answer, and a failure at any of them goes to End with its cause. Wishes for all events or a
 * forced call stay in fields until a call takes them up. CatchUp, SetReward, a login and End
 * itself can all start another round.
 */
using Noxa.Backend;

namespace Noxa;

public sealed partial class Synchronization : ISynchronization
{
    public delegate void RewardReceivedCallback(string reward);

    private enum SyncState
    {
        Idle,
        LogIn,
        PendingPurchases,
        Sync,
    }

    public static ISynchronization? instance;

    private readonly ISession Session;
    private readonly SessionServices Services;
    private readonly IPendingPurchases PendingPurchases;
    private SyncState State;

    /// <summary>Logins and logouts: all of the run, those before the latest synchronization, and those that one has covered.</summary>
    private int loginChanges, changesAtStart, coveredChanges;
    private int SuccessfulSynchronizationsCount;

    /// <summary>Asked for, and not had yet. A start asks only once, and a next one that has nothing to tell must make up for it.</summary>
    private bool wantsAllEvents, isForced;

    private bool hasFailed;

    public Synchronization(ISession session, SessionServices services, IPendingPurchases pendingPurchases)
    {
        (Session, Services, PendingPurchases) = (session, services, pendingPurchases);
        Book.RewardTaken += code => OnRewardReceived?.Invoke(code);
        services.Facebook.OnLoggedIn += OnLoggedIn;
        services.Facebook.OnLoggedOut += OnLoggedOut;
        services.Apple?.OnLoggedIn += OnLoggedIn;
        services.Apple?.OnLoggedOut += OnLoggedOut;
    }

    /// <summary>A reward's code has reached the server.</summary>
    public static event RewardReceivedCallback? OnRewardReceived;

    public event Synchronized? OnSynchronized;

    public event RequestInfoDelegate? OnRequestInfo;

    /// <summary>A payment that waits comes first, and whoever has taken it goes on asking by themselves.</summary>
    public bool IsBehind => Services.Reachability.InternetReachable && !IsPending() && !PendingPurchases.HasPending
        && (IsOverdue || Session.LacksAnswers);

    private CallBook Book => Services.OfflineStore.Book;

    /// <summary>
    /// Counters instead of a flag keep a login that happens midway: if a round starts at 1 and a
    /// login makes it 2, success covers only 1, and the login still counts as new.
    /// </summary>
    private bool HasNewLogin => loginChanges != coveredChanges;

    private bool IsOverdue => hasFailed || isForced || Services.Team.HasStrangers;

    public bool IsPending() => State != SyncState.Idle;

    public void SetReward(string reward)
    {
        Book.AddRewardCode(reward);
        // Before the first success the code just waits in the book; during a round, End picks it
        // up if that round succeeds.
        if (SuccessfulSynchronizationsCount > 0 && !IsPending()) Synchronize(allEvents: true, force: false);
    }

    public void CatchUp()
    {
        // What is overdue needs a whole round; otherwise only calls without an answer are asked
        // again.
        if (IsOverdue) Synchronize(allEvents: false, force: false);
        else Session.AskAgain();
    }

    public void Synchronize(bool allEvents, bool force)
    {
        (wantsAllEvents, isForced) = (wantsAllEvents || allEvents, isForced || force);
        if (IsPending() || !Services.Reachability.InternetReachable)
        {
            // Uses Announce and not End, which would set State to Idle under a running round. A
            // round in progress is announced with this cause too, and the wish noted above is
            // kept.
            Announce(ErrorCause.NoInternet);
            return;
        }
        // Taken before the login, so that only changes up to here count as covered on success.
        changesAtStart = loginChanges;
        if (Session.IsLoggedIn && !HasNewLogin)
        {
            SettlePurchases();
            return;
        }
        State = SyncState.LogIn;
        LogIn(SettlePurchases, () => End(ErrorCause.LoginFailure), TellRequest);
    }

    /// <summary>
    /// Neither this nor the Apple reset touches State or raises OnSynchronized; the outcome goes to
    /// the three actions alone.
    /// </summary>
    public void DebugRemoveDevice(Action success, Action loginFailure, Action removalFailure) =>
        LogIn(() => Session.DebugRemoveDevice(Either(success, removalFailure)), loginFailure, null);

    public void DebugResetApple(Action success, Action loginFailure, Action removalFailure) =>
        LogIn(() => Session.DebugResetApple(Either(success, removalFailure)), loginFailure, null);

    private static ResponseDelegate Either(Action success, Action failure) =>
        (_, result) => (result == Result.Finished ? success : failure)();

    /// <summary>
    /// A finished call isn't enough: the session must also say that it is logged in, and it is
    /// asked when the answer comes.
    /// </summary>
    private void LogIn(Action success, Action failure, RequestInfoDelegate? info) => Session.Login(
        Services.Facebook.GetLoginData(), Services.Apple?.GetLoginData(), false,
        Either(() => (Session.IsLoggedIn ? success : failure)(), failure), info);

    private void SettlePurchases()
    {
        State = SyncState.PendingPurchases;
        PendingPurchases.PurchasePending(result =>
        {
            // Progress is sent only after the purchases have succeeded.
            if (result == PendingPurchaseResult.Success) DoSynchronization();
            else End(ErrorCause.PendingPurchaseFailure);
        });
    }

    private void OnLoggedIn()
    {
        loginChanges++;
        Synchronize(allEvents: true, force: true);
    }

    /// <summary>
    /// Starts nothing, but the changed count makes the next round log in again.
    /// </summary>
    private void OnLoggedOut() => loginChanges++;

    private void TellRequest(string hash, byte[]? sentData, long responseCode, long callId) =>
        OnRequestInfo?.Invoke(hash, sentData, responseCode, callId);

    private void End(ErrorCause cause)
    {
        // Idle comes before the announcement, so a listener may start the next round at once; that
        // is why IsPending is asked again below.
        State = SyncState.Idle;
        hasFailed = cause is not (ErrorCause.NoError or ErrorCause.NotNeeded);
        Announce(cause);
        // A call tells one code, and more may have come meanwhile.
        if (cause == ErrorCause.NoError && Book.NextRewardCode is not null && !IsPending()) Synchronize(allEvents: true, force: false);
    }

    /// <summary>
    /// NotNeeded goes out as Failed, so listeners have to look at the cause, though End doesn't
    /// count it as a failure.
    /// </summary>
    private void Announce(ErrorCause cause) => OnSynchronized?.Invoke(
        cause == ErrorCause.NoError ? SynchronizationResult.Finished : SynchronizationResult.Failed, cause,
        SuccessfulSynchronizationsCount);
}
