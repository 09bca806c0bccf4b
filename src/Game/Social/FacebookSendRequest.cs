namespace Noxa.StateFlow;

/// <summary>Sends friends something through the social network. A build that has one brings the dialog.</summary>
public abstract class FacebookSendRequest : LoadingPopup
{
    /// <summary>Told when the request is over, however it went.</summary>
    [PerRun] public static System.Action? OnComplete;

    public List<PlayerId> FriendIds = [];
}

/// <summary>Follows when a life has reached a friend.</summary>
public abstract class FacebookLifeSended : Action
{
    public PlayerId PlayerId;
}
