using Noxa.StateFlow;

namespace Noxa;

/// <summary>Lets a button connect the player with the system's sign-in.</summary>
public sealed class AppleSignInSetup : Component
{
    public AppleSignInConnect? ActionToQueue;

    public void QueueAction()
    {
        if (ActionToQueue is not null) Flow.instance?.QueueAction(DataAsset.Copy(ActionToQueue));
    }
}
