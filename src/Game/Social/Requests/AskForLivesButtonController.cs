namespace Noxa;

/// <summary>Leads to the friends who can be asked for a life, or to what is in the way.</summary>
public sealed class AskForLivesButtonController : Component
{
    public FlowAction? OnAsk;
    public FlowAction? OnNotConnected;
    public FlowAction? OnNoInternet;

    public void AskForLives() => this.Queue(
        Reachability.instance?.InternetReachable != true ? OnNoInternet : Facebook.instance?.IsLoggedIn == true ? OnAsk : OnNotConnected);
}
