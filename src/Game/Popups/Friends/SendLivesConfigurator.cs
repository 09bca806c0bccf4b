using Noxa.StateFlow;

namespace Noxa;

/// <summary>Lists the friends who could use a life.</summary>
public sealed class SendLivesConfigurator : PopupConfigurator
{
    public SearchableFriendsList? FriendsList;

    protected override bool CanConfigure => true;

    protected override void Configure(object? action) => FriendsList?.Configure((action as FacebookSendLives)?.FriendIds ?? []);
}
