/*
 * Runs one login as a loading popup and holds it open until the game's server has synchronized the
 * account. LoadingStart checks the connection and starts Synchronize, which waits for older
 * synchronizations to end, subscribes to the events of Synchronization and calls the subclass's
 * LogIn. After a successful login, OnSynchronized reports the outcome and calls FinishConnecting,
 * which unsubscribes, closes the popup and queues OnSuccess or OnFailure. The flags hasLoggedIn
 * and mustAskAgain settle which result belongs to this login, because one can be announced before
 * LogIn has answered.
 */
using System.Collections;
using System.Text;
using Noxa.Backend;
using Noxa.Backend.Internal;

namespace Noxa.StateFlow;

/// <summary>Logs the player in somewhere, and waits until the game's server has brought them their account.</summary>
public abstract class ConnectAction : LoadingPopup
{
    /// <summary>Where the player has asked for it; only for the reports.</summary>
    public string ActionName = "";

    /// <summary>
    /// Filled by OnRequestInfo and read when a synchronization fails. A newer request overwrites
    /// the older, so the error report describes the latest.
    /// </summary>
    private (string? Hash, byte[]? SentData, long ResponseCode, long CallId) lastRequest;
    /// <summary>
    /// Set once the login has succeeded and its synchronization is awaited; before that,
    /// OnSynchronized finishes nothing.
    /// </summary>
    private bool hasLoggedIn;

    /// <summary>The synchronization that the login asks for was turned away, or can't be told from another.</summary>
    private bool mustAskAgain;

    protected abstract bool IsLoggedIn { get; }

    private static ISynchronization Sync => Synchronization.instance!;

    public static string? GetCause(ErrorCause errorCause) => errorCause switch
    {
        ErrorCause.NoError => null,
        ErrorCause.NoInternet => ErrorConst.NO_INTERNET_CONNECTION,
        ErrorCause.PendingPurchaseFailure => ErrorConst.PENDING_PURCHASES_FAILED,
        ErrorCause.LoginFailure => ErrorConst.LOGIN_FAILED,
        ErrorCause.SyncFailure => ErrorConst.SYNC_FAILED,
        ErrorCause.NotNeeded => ErrorConst.SYNC_NOT_NEEDED,
        _ => ErrorConst.UNKNOWN,
    };

    /// <param name="done">Gets what went wrong, or nothing.</param>
    protected abstract void LogIn(Action<string?> done);

    /// <summary>Reports what happens before the login.</summary>
    protected virtual void ReportAttempt(string status, string? error) => Report(status, error);

    protected override void CustomizeLoadedPopupScene(PopupIdentifier identifier)
    {
    }

    protected override void LoadingStart()
    {
        ReportAttempt("attempt", null);
        // Synchronize uses Sync without a null check, so both conditions must hold before it
        // starts. Otherwise the action fails at once, with nothing subscribed.
        if (Reachability.instance?.InternetReachable == true && Synchronization.instance is not null)
        {
            Flow.RoutineHost.HostRoutine(Synchronize());
            return;
        }
        ReportAttempt("error", ErrorConst.NO_INTERNET_CONNECTION);
        ConnectivityTester.instance?.TestAndTrack();
        FinishConnecting(success: false);
    }

    protected virtual void FinishConnecting(bool success)
    {
        if (Synchronization.instance is { } sync)
        {
            // Also reached when LoadingStart gave up before subscribing; removing a handler that
            // was not added does nothing.
            sync.OnRequestInfo -= OnRequestInfo;
            sync.OnSynchronized -= OnSynchronized;
        }
        lastRequest = default;
        Close();
        if ((success ? OnSuccess : OnFailure) is { } next) Flow.QueueAction(Copy(next));
    }

    private IEnumerator Synchronize()
    {
        while (Sync.IsPending()) yield return null;
        // Subscribing after the wait keeps older results out, and subscribing before LogIn catches
        // a synchronization that ends before the login's callback runs.
        Sync.OnRequestInfo += OnRequestInfo;
        Sync.OnSynchronized += OnSynchronized;
        LogIn(error =>
        {
            if (error is not null)
            {
                Report("error", error);
                FinishConnecting(success: false);
            }
            else if (mustAskAgain) Flow.RoutineHost.HostRoutine(SynchronizeAgain());
            else hasLoggedIn = true;
        });
    }

    private IEnumerator SynchronizeAgain()
    {
        while (Sync.IsPending()) yield return null;
        // Set before the call, so that a result announced from inside Synchronize would already
        // count.
        hasLoggedIn = true;
        Sync.Synchronize(allEvents: true, force: true);
    }

    /// <summary>The form of a login holds the player's tokens, which are nothing for a report.</summary>
    private void OnRequestInfo(string hash, byte[]? sentData, long responseCode, long callId) =>
        lastRequest = (hash, sentData is null ? null : Encoding.UTF8.GetBytes(WireLog.WithoutSecrets(sentData)), responseCode, callId);

    /// <summary>
    /// Example: the player is logged in and a synchronization ends before LogIn's callback, so
    /// mustAskAgain becomes true and nothing finishes. The callback then starts SynchronizeAgain,
    /// and the next result that comes with no synchronization pending ends the action.
    /// </summary>
    private void OnSynchronized(SynchronizationResult result, ErrorCause errorCause, int successfulSyncCount)
    {
        // What ends while the dialog is open says nothing about this login.
        if (!hasLoggedIn) mustAskAgain = IsLoggedIn;
        // Others who ask meanwhile are turned away, and that is announced too.
        if (!hasLoggedIn || Sync.IsPending()) return;
        if (result == SynchronizationResult.Finished) Report("done", null);
        else
        {
            // If no request was announced since the subscription, these are null, null, 0 and 0,
            // not the -1 that Report sends.
            var (hash, sentData, responseCode, callId) = lastRequest;
            TrackingEvents.instance?.FacebookConnect("error", GetCause(errorCause), ActionName, hash, sentData, responseCode, callId);
            if (errorCause == ErrorCause.NoInternet) ConnectivityTester.instance?.TestAndTrack();
        }
        FinishConnecting(result == SynchronizationResult.Finished);
    }

    private void Report(string status, string? error) =>
        TrackingEvents.instance?.FacebookConnect(status, error, ActionName, null, null, -1, -1);

    protected static class ErrorConst
    {
        public const string NO_INTERNET_CONNECTION = "no internet connection";
        public const string FB_LOGIN_FAILED = "FB login failed";
        public const string FB_LOGIN_CANCELLED = "FB login cancelled";
        public const string APPLE_LOGIN_FAILED = "Apple login failed";
        public const string APPLE_LOGIN_CANCELLED = "Apple login cancelled";
        public const string PENDING_PURCHASES_FAILED = "pending purchases failed";
        public const string LOGIN_FAILED = "login failed";
        public const string SYNC_FAILED = "sync failed";
        public const string SYNC_NOT_NEEDED = "sync not needed";
        public const string UNKNOWN = "unknown";
    }
}
