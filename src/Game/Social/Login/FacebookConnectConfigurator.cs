namespace Noxa;

/// <summary>Offers to connect, each time it appears, where that is possible and not done yet.</summary>
public sealed class FacebookConnectConfigurator : Component
{
    public SceneObject? FBConnect;

    /// <summary>"{0}" is the gold for it.</summary>
    public LocalizedText? FBConnectDescription;

    protected override void OnEnable()
    {
        var network = Facebook.instance;
        if (network is { IsLoggedIn: false }) FBConnectDescription.Say(null, $"{network.BenefitsReward}");
        if (FBConnect.IsAlive()) FBConnect.Active = network is { IsLoggedIn: false, IsInitialized: true };
    }
}
