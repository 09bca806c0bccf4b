using System.Collections;
using Noxa.Backend;

namespace Noxa;

public enum FacebookResult
{
    Failed = 0,
    Cancelled = 1,
    Success = 2,
}

public delegate void FinishedCallback();

public delegate void ResultCallback(FacebookResult result);

/// <param name="requests">None when the call has failed.</param>
public delegate void RequestsCallback(List<FacebookRequest>? requests);

public delegate void PurchaseCallback(FacebookResult result, string? transactionId, string? price, string? currency, string? blob);

/// <summary>The social network: the player's login there, and all that friends do for each other through it.</summary>
public interface IFacebook
{
    /// <summary>The network can be used.</summary>
    event FinishedCallback? OnFBInitialized;

    event FinishedCallback? OnLoggedIn;

    event FinishedCallback? OnLoggedOut;

    bool IsLoggedIn { get; }

    /// <summary>Never true in a build without a network.</summary>
    bool IsInitialized { get; }

    /// <summary>The player's id there; empty for none.</summary>
    string Id { get; }

    string ClassicToken { get; }

    string LimitedToken { get; }

    /// <summary>What the player has allowed; none while they are logged out.</summary>
    IReadOnlyList<string>? Permissions { get; }

    bool IsLimitedLogin { get; }

    /// <summary>Seconds until the player is asked again to like the game.</summary>
    int LikeInterval { get; }

    string FanpageDefaultUrl { get; }

    /// <summary>Seconds until the page for fans is suggested again.</summary>
    int FanpageInterval { get; }

    /// <summary>Gold for logging in.</summary>
    int BenefitsReward { get; }

    /// <summary>A stepped routine that ends when the network is ready, or will not be.</summary>
    IEnumerator Init();

    void Login(ResultCallback callback);

    void LoginWithPublishPerm(ResultCallback callback, string permission);

    /// <summary>Raises <see cref="OnLoggedOut"/> when it is done.</summary>
    void Logout();

    void GetAppRequests(RequestsCallback callback);

    /// <summary>Calls back only when it has worked.</summary>
    void RemoveAppRequests(IEnumerable<string> facebookRequestId, FinishedCallback? callback);

    void Purchase(int productId, string requestId, PurchaseCallback callback);

    void InviteFriends(string title, string message, string? data, ResultCallback callback);

    void InviteSelectedFriends(string title, string message, string? data, IReadOnlyList<string> friends, ResultCallback callback);

    void SendObjectRequest(
        IEnumerable<FacebookId> friends, string title, string message, string data, FacebookRequestType type,
        FacebookRequestObject objectId, ResultCallback callback);

    /// <summary>A call that was tried too often gets no answer.</summary>
    void PostToWall(IOpenGraphCall ogCall, ResultCallback callback);

    bool NextAskPermissionTimePassed(string permission);

    void ResetAskPermissionTime(string permission);

    /// <summary>Goes on as if the network had reported that it is ready.</summary>
    void ForceInitFinish();

    bool DoSuggestLike(Level currentLevel);

    /// <summary>The game may point to its page for fans here.</summary>
    bool DoSuggestFanpage(Level currentLevel, string place);

    /// <summary>Called every frame.</summary>
    void Update();

    bool IsEventRelated(EventId id);

    /// <summary>Events that make sense only for those who are logged in there.</summary>
    IEnumerable<EventId> GetRelatedEvents();

    /// <summary>A player who has reached this level may be told what logging in brings.</summary>
    bool CanShowBenefits(Level level);

    /// <summary>Seconds that are left for the network to get ready.</summary>
    float GetInitTime();

    /// <summary>Finds out which friends can be reached.</summary>
    void QueueFriendsToValidation(IEnumerable<FacebookId> friendIds);

    /// <summary>Everybody counts as reachable until the network has said who is.</summary>
    bool IsValid(FacebookId fbId);

    void SetShareOptions(ShareDialogMode shareDialogMode);

    /// <summary>Like all shares, it does nothing and never answers before the network is ready.</summary>
    void FeedShare(string? id, string linkKey, Action<SocialAnswer> result);

    void LinkShare(string linkKey, string param, Action<SocialAnswer> result);

    void LinkShareUrl(string url, Action<SocialAnswer> result);

    FacebookLoginData GetLoginData();
}
