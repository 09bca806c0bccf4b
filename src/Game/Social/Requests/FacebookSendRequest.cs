namespace Noxa.StateFlow;

/// <summary>Sends friends a life, or asks them for one. It ends as soon as the network's dialog opens; the answer comes later.</summary>
public sealed class FacebookSendRequest : LoadingPopup
{
    public enum Type
    {
        Send = 0,
        Ask = 1,
        SendBack = 2,
    }

    public const int MAX_FRIENDS_LIMIT = 50;
    private const int MAX_TITLE_LENGTH = 50;

    /// <summary>An answer that has not come after so long never will.</summary>
    private const double LongestWaitSeconds = 60;

    /// <summary>The newest one. Only its failure is worth a popup: whoever has sent another one meanwhile has gone on.</summary>
    [PerRun] private static FacebookSendRequest? newest;

    /// <summary>To whom a life is on its way, and since when: the heart can be pressed again on another screen meanwhile.</summary>
    [PerRun] private static readonly Dictionary<(PlayerId, FacebookId), double> awaiting = [];

    private static readonly string[] DataTypeFromType = [RequestData.Gift, RequestData.Ask, RequestData.GiftBack];

    public Type ActionType;
    public FacebookRequestObject ObjectType;
    public int ItemId;
    public List<PlayerId> FriendIds = [];

    /// <summary>Friends whom so far only the network knows.</summary>
    public List<FacebookId> Strangers = [];

    /// <summary>Friends whose gifts this answers.</summary>
    public List<PlayerId> FriendIdsForBack = [];

    /// <summary>Told at the end whether this is done with. It isn't when it was cancelled or has failed.</summary>
    public Action<bool>? OnEnd;

    public FacebookSendRequest() => ShowLoadedScene = false;

    public override string Description => $"(send Life to:{string.Join(", ", FriendIds)})";

    /// <summary>
    /// Nobody who plays by now is interrupted for it: the friend's heart and the request in the inbox are still there on the map.
    /// </summary>
    private bool CanTellOfFailure => MapController.IsShown || Flow.CurrentAction is PopupBase;

    /// <summary>A copy that goes to these friends.</summary>
    public FacebookSendRequest To(params IEnumerable<PlayerId> friends)
    {
        var request = Copy(this);
        request.FriendIds = [.. friends];
        return request;
    }

    /// <summary>A copy that answers those who have written.</summary>
    public FacebookSendRequest BackTo(params IEnumerable<FacebookId> senders)
    {
        var known = senders.ToLookup(sender => PlayerProfiles.instance!.GetIdForFacebookId(sender));
        var request = To(known.Select(same => same.Key).Where(friend => friend.IsValid));
        request.Strangers = [.. known[PlayerId.Invalid]];
        return request;
    }

    protected override void CustomizeLoadedPopupScene(PopupIdentifier identifier)
    {
    }

    protected override void LoadingStart()
    {
        var (network, profiles) = (Facebook.instance!, PlayerProfiles.instance!);
        (PlayerId, FacebookId Account)[] friends =
        [
            .. FriendIds.Select(id => (id, Account: profiles.GetFacebookIdForId(id))).Where(friend => network.IsValid(friend.Account)),
            .. Strangers.Select(account => (PlayerId.Invalid, account)),
        ];
        var receivers = friends.Where(friend => ActionType == Type.Ask || !IsAwaiting(friend)).Take(MAX_FRIENDS_LIMIT).ToArray();
        if (receivers.Length > 0) Send(network, receivers, profiles.GetNameForId(Player.instance!.Id) ?? "");
        else if (friends.Length > 0) OnEnd?.Invoke(false);
        else
        {
            Logger.LogWarning("Friends FacebookId list is empty. Not sending anything!");
            OnEnd?.Invoke(true);
        }
        Close();
    }

    private static bool IsAwaiting((PlayerId, FacebookId) friend) =>
        awaiting.TryGetValue(friend, out double since) && Machine.Clock.RealtimeSinceStartup - since < LongestWaitSeconds;

    private void Send(IFacebook network, (PlayerId, FacebookId Account)[] friends, string ownName)
    {
        string data = RequestData.Write(DataTypeFromType[(int)ActionType], ItemId, FriendIdsForBack.FindAll(friend => friend.IsValid));
        Logger.Log("Sending data: " + data);
        var (titleKey, messageKey) = ActionType == Type.Ask
            ? ("social.open.request.title.life", "social.open.request.message.life")
            : ("social.send.gift.title.life", "social.send.gift.message.life");
        string title = StringUtil.ShortenWithSuffix(Texts.instance!.Get(titleKey).Replace("{0}", ownName), MAX_TITLE_LENGTH, "")!;
        newest = this;
        var type = ActionType == Type.Ask ? FacebookRequestType.AskFor : FacebookRequestType.Send;
        var awaited = type == FacebookRequestType.Send ? friends : [];
        foreach (var friend in awaited) awaiting[friend] = Machine.Clock.RealtimeSinceStartup;
        FacebookId[] receivers = [.. friends.Select(friend => friend.Account)];
        network.SendObjectRequest(receivers, title, Texts.instance.Get(messageKey), data, type, ObjectType, result =>
        {
            foreach (var friend in awaited) awaiting.Remove(friend);
            OnAnswer(result, receivers);
        });
    }

    private void OnAnswer(FacebookResult result, FacebookId[] receivers)
    {
        OnEnd?.Invoke(result == FacebookResult.Success);
        if (result == FacebookResult.Success) Session.instance?.Request(Player.instance!.Id, receivers, null);
        var next = result == FacebookResult.Success ? OnSuccess
            : result == FacebookResult.Failed && newest == this && CanTellOfFailure ? OnFailure : null;
        if (next is not null) Flow.StartAction(Copy(next));
        Logger.Log("Send object request result: " + result);
    }
}
