using Noxa.Backend;

namespace Noxa;

/// <summary>Lets a button invite friends in the best way that is open at the moment.</summary>
public sealed class InviteHandler : Component
{
    public FlowAction? RewardInvite;
    public FlowAction? FacebookInvite;

    /// <summary>The place of the link that is passed on.</summary>
    public string LinkKey = "";

    /// <summary>Over the popup that is open, not after it.</summary>
    public bool RunImmediately;

    public void InviteAction()
    {
        if (InviteController.instance?.CanInviteWithReward() == true) Begin(RewardInvite);
        else if (Platform.IsWeb) Begin(FacebookInvite);
        else if (NativeShare.instance is { } share)
        {
            bool isSent = share.Share<MessengerShare>("", LinkKey, "");
            if (!isSent) share.ShareDialog("", LinkKey, "");
            TrackingEvents.instance?.Invite(LinkKey, isSent ? "messenger" : "native");
        }
    }

    private void Begin(FlowAction? action)
    {
        if (RunImmediately) this.Run(action);
        else this.Queue(action);
    }
}
