namespace Noxa;

/// <summary>Lists everybody who could be asked for a life.</summary>
public sealed class AskForLivesPopupConfigurator : PopupConfigurator
{
    protected override bool CanConfigure => PlayerProfiles.instance is not null && Player.instance is not null;

    protected override void Configure(object? action) =>
        GetComponentInChildren<SearchableFriendsList>()?.Configure(PlayerProfiles.instance!.AllNonExtraProfiles);
}
