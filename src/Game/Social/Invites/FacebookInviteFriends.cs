/*
 * Checks for internet and a login before it starts, and gives its place to a copy of the fitting
 * action if one is lacking and that action is set. Otherwise LoadingStart asks the network for the
 * dialog, and any result closes the popup; only a failure queues OnFailure first.
 */
namespace Noxa.StateFlow;

/// <summary>Opens the network's own dialog for inviting people.</summary>
public sealed class FacebookInviteFriends : LoadingPopup
{
    public Action? OnNoInternet;
    public Action? OnNoFacebookConnection;

    public override void Start()
    {
        // Internet is asked first, so a player who is both offline and logged out gets
        // OnNoInternet.
        var instead = Reachability.instance?.InternetReachable != true ? OnNoInternet
            : Facebook.instance?.IsLoggedIn != true ? OnNoFacebookConnection : null;
        if (instead is null) base.Start();
        else Flow.StartAction(Copy(instead), Flow.StartBehavior.ReplaceCurrent);
    }

    protected override void CustomizeLoadedPopupScene(PopupIdentifier identifier)
    {
    }

    protected override void LoadingStart() => Facebook.instance!.InviteFriends(
        Texts.instance!.Get("social.open.request.title.invite"), Texts.instance.Get("social.open.request.message.invite"),
        RequestData.Write(RequestData.Invite, 0), result =>
        {
            Logger.Log("Invite friends result: " + result);
            if (result == FacebookResult.Failed && OnFailure is not null) Flow.QueueAction(Copy(OnFailure));
            Close();
        });
}
