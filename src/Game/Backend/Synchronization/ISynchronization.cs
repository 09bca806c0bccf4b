using Noxa.Backend;

namespace Noxa;

public enum SynchronizationResult
{
    Finished = 0,
    Failed = 1,
}

public enum ErrorCause
{
    NoError = 0,
    NoInternet = 1,
    PendingPurchaseFailure = 2,
    LoginFailure = 3,
    SyncFailure = 4,

    /// <summary>Server and device agree already.</summary>
    NotNeeded = 5,
}

/// <param name="result">How it ended.</param>
/// <param name="errorCause">Why it failed.</param>
/// <param name="successfulSyncCount">Successes of this run so far.</param>
public delegate void Synchronized(SynchronizationResult result, ErrorCause errorCause, int successfulSyncCount);

/// <summary>Brings the server up to date with what happened without it.</summary>
public interface ISynchronization
{
    /// <summary>The outcome of every request, also of one that was refused.</summary>
    event Synchronized? OnSynchronized;

    /// <summary>Details of the calls that were made.</summary>
    event RequestInfoDelegate? OnRequestInfo;

    /// <summary>Something was asked in vain, and the server is within reach.</summary>
    bool IsBehind => false;

    /// <summary>Asks for that once more.</summary>
    void CatchUp()
    {
    }

    /// <param name="allEvents">Asks for everything that is on offer, not only for what is new.</param>
    /// <param name="force">Also when there is nothing to tell.</param>
    void Synchronize(bool allEvents, bool force);

    /// <summary>
    /// Keeps a reward's code until the server has answered it. It goes out at once when the server was reached in this run, else with the
    /// next synchronization.
    /// </summary>
    void SetReward(string reward);

    bool IsPending();

    /// <summary>For testers: the server forgets this installation.</summary>
    void DebugRemoveDevice(Action success, Action loginFailure, Action removalFailure);

    /// <summary>For testers: the server forgets the login with the system's account.</summary>
    void DebugResetApple(Action success, Action loginFailure, Action removalFailure);
}
