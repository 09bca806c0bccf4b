using Noxa.Backend;

namespace Noxa;

/// <summary>Lets a button share a link in the social network.</summary>
public sealed class ShareLinkButton : Component
{
    public FlowAction? NoInternetAction;

    public void ShareLink(string place)
    {
        if (Reachability.instance?.InternetReachable != true) this.Run(NoInternetAction);
        else Facebook.instance?.LinkShare(place, "", answer =>
            TrackingEvents.instance?.FacebookShare(answer.Status, place, answer.Error ?? ""));
    }
}
