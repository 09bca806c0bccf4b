namespace Noxa;

/// <summary>Whoever was in the social network with the earlier edition of the game is logged in there again.</summary>
public sealed class FacebookMigrationConnect : Component
{
    protected override void Start()
    {
        if (Facebook.instance is { IsInitialized: true, IsLoggedIn: false } network && DataMigration.instance?.FBConnected == true)
            network.Login(_ => { });
    }
}
