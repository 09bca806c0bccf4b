using Noxa.Backend;

namespace Noxa.StateFlow;

/// <summary>Asks the server for one thing behind a loading scene, and goes as soon as it has answered.</summary>
public abstract class ServerTask : LoadingPopup
{
    protected static ISession Server => Session.instance ?? throw new InvalidOperationException("There is no session.");

    protected sealed override void CustomizeLoadedPopupScene(PopupIdentifier identifier)
    {
    }

    /// <summary>Lets success or failure run next, where the game has an action for it.</summary>
    protected void QueueFollower(Result result)
    {
        if ((result == Result.Finished ? OnSuccess : OnFailure) is { } next) Flow.QueueAction(Copy(next));
    }
}
