using Noxa.Backend;

namespace Noxa;

/// <summary>
/// Plays without a server and catches up with it later. Calls wait in a queue of which one starts each frame; what the device can answer
/// itself never waits for an answer from far away.
/// </summary>
public sealed partial class LocalSession : Session, ISession, IResponseHandler
{
    private const long NoCall = 0;

    private readonly Queue<Action> PendingRequests = new();

    /// <summary>Counts down, so that the ids of the wire, which count up, are never met.</summary>
    private long NextRequestId = -1;

    private bool isEnding;

    public LocalSession(SessionServices services) : base(services)
    {
        Book.Player = services.Player.Id;
        hasLostEnds = Book.End is not null || Book.Own.Any(call => call.Level is not null);
        if (hasLostEnds) PendingRequests.Enqueue(BookLostEnds);
        services.Backend.SetResponseHandler(this);
        services.Backend.SetResponseManipulator(this);
        services.Facebook.OnLoggedOut += OnFBLoggedOut;
        services.Coins.InventoryHandled = services.SpecialItems.InventoryHandled = true;
    }

    public event LoginLoggedInCallback? OnLoginLoggedIn;

    public bool PendingLogin { get; private set; }

    private bool CanAskServer => !isEnding && Services.Reachability.InternetReachable;

    public int Update()
    {
        if (PendingRequests.TryDequeue(out var request)) Together(request);
        EndLongWaits();
        return PendingRequests.Count;
    }

    /// <summary>
    /// The program ends: what waits for its turn or for the server is booked here, and a later synchronization tells of it.
    /// </summary>
    public void FinishOnDevice() => Together(() =>
    {
        isEnding = true;
        ConcludeAll();
        while (PendingRequests.TryDequeue(out var request)) request();
    });

    public void Together(Action work) => Services.StatePersistence.Together(work);

    public void WhenKept(Action work) => Services.StatePersistence.WhenKept(work);

    public void PollAfterSuccessfulBuyItem()
    {
        // The answer to the purchase brings all there is to know.
    }

    public void ClearAllData()
    {
        Services.StatePersistence.ClearAll();
        Services.PlayerPrefs.ClearAll();
        PlayerAvatarsCache.DeleteFiles();
        DownloadCache.ClearAll();
        DataMigration.instance?.StayCompleted();
        SavedData.GiveUp();
    }

    /// <summary>Puts a call off to a later frame.</summary>
    /// <returns>The id that its answer will carry.</returns>
    private long Enqueue(Action<long> request)
    {
        long id = NextRequestId--;
        PendingRequests.Enqueue(() => request(id));
        return id;
    }

    /// <summary>For what makes no sense without the server: fails at once when nobody can be asked.</summary>
    private long EnqueueOnline(Action<long> request, Action<long> fail)
    {
        if (CanAskServer) return Enqueue(request);
        long id = NextRequestId--;
        fail(id);
        return id;
    }

    private long EnqueueOnline(ResponseDelegate? callback, Action request) =>
        EnqueueOnline(_ => request(), id => Report(callback, id, Result.Failed));

    /// <summary>Friends and offers of the social network leave with it.</summary>
    private void OnFBLoggedOut()
    {
        Services.Profiles.RemoveInvalidProfiles(Services.Player.Id, fbConnected: false);
        Services.Team.ClearNonExistingFriends();
        foreach (var id in Services.Facebook.GetRelatedEvents()) Services.Events.RemoveEventsOfType(id, saveImmediately: false);
        Services.Events.Save();
    }
}
