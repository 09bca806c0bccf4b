/*
 * Keeps the rows in step with the pending requests. Start subscribes to both events and lists what
 * is there; ListNew then adds a row for each request not seen before, and Introduce refreshes the
 * rows whose friend was unknown. Rows are only added here, as RequestButtonController takes away
 * the answered ones.
 */
namespace Noxa;

/// <summary>Lists the inbox, with whatever arrives while the player looks at it.</summary>
public sealed class RequestListPopulator : Component
{
    public Template? EntryTemplate;
    public SceneObject[] WhileEmpty = [];
    public SceneObject? WhileFilled;

    /// <summary>Says that there is nothing, or that the network is still being asked.</summary>
    public LocalizedText? EmptyText;

    /// <summary>
    /// Never shrinks, so the list counts as filled even when its last request has been answered.
    /// </summary>
    private readonly HashSet<Requests.Request> listed = [];

    /// <summary>Their friends have no name yet.</summary>
    private readonly Dictionary<Requests.Request, NotificationItemConfigurator> nameless = [];
    private bool wasFetching;

    protected override void Start()
    {
        var requests = Requests.instance;
        requests?.OnChanged += ListNew;
        PlayerProfiles.OnUpdated += Introduce;
        UntilDestroyed(() => requests?.OnChanged -= ListNew);
        UntilDestroyed(() => PlayerProfiles.OnUpdated -= Introduce);
        ListNew();
        Logger.Log($"Showing Notification popup with {listed.Count} request(s)");
    }

    protected override void Update()
    {
        if (wasFetching == (Requests.instance?.IsFetching == true)) return;
        wasFetching = !wasFetching;
        EmptyText.Say(wasFetching ? "popup.notification.waiting" : "popup.notification.empty");
    }

    private void ListNew()
    {
        // Add returns false for a known request, so the filter picks and records the new ones in
        // one pass. A second pass would find none, hence the array.
        Requests.Request[] fresh = [.. Requests.instance?.Pending.Where(listed.Add) ?? []];
        // Each new row starts as nameless, because Show looks it up there and removes it once the
        // friend is known.
        foreach (var request in fresh) nameless[request] = EntryTemplate!.Instantiate<NotificationItemConfigurator>(Transform);
        foreach (var request in fresh) Show(request);
        // Who has begun to play meanwhile comes with the next answer.
        if (fresh.Any(nameless.ContainsKey)) Synchronization.instance?.Synchronize(allEvents: false, force: true);
        foreach (var sign in WhileEmpty) sign.Active = listed.Count == 0;
        WhileFilled?.Active = listed.Count > 0;
        if (fresh.Length > 0) Requests.instance!.ClearProcessedAsks();
    }

    private void Introduce()
    {
        // Show may remove entries, so the loop needs a copy of the keys.
        foreach (var request in nameless.Keys.ToArray()) Show(request);
    }

    private void Show(Requests.Request request)
    {
        var friend = PlayerProfiles.instance!.GetIdForFacebookId(request.FriendId);
        nameless[request].Configure(request.Id, request.Type, friend);
        if (friend.IsValid) nameless.Remove(request);
    }
}
