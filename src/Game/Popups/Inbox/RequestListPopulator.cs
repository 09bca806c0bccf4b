namespace Noxa;

/// <summary>Lists the inbox, with whatever arrives while the player looks at it.</summary>
public sealed class RequestListPopulator : Component
{
    public Template? EntryTemplate;
    public SceneObject[] WhileEmpty = [];
    public SceneObject? WhileFilled;

    /// <summary>Says that there is nothing, or that the network is still being asked.</summary>
    public LocalizedText? EmptyText;

    private readonly HashSet<Requests.Request> listed = [];
    private bool wasFetching;

    protected override void Start()
    {
        var requests = Requests.instance;
        requests?.OnChanged += ListNew;
        UntilDestroyed(() => requests?.OnChanged -= ListNew);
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
        Requests.Request[] fresh = [.. Requests.instance?.Pending.Where(listed.Add) ?? []];
        foreach (var request in fresh)
        {
            EntryTemplate!.Instantiate<NotificationItemConfigurator>(Transform)
                .Configure(request.Id, request.Type, PlayerProfiles.instance!.GetIdForFacebookId(request.FriendId));
        }
        foreach (var sign in WhileEmpty) sign.Active = listed.Count == 0;
        WhileFilled?.Active = listed.Count > 0;
        if (fresh.Length > 0) Requests.instance!.ClearProcessedAsks();
    }
}
