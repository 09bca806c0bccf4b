namespace Noxa.Sandbox;

/// <summary>What only pretends to be a store, an ad network or a social network.</summary>
public static class StandIns
{
    /// <summary>Fills the game's slots: at each start, when the machine stands and no service yet.</summary>
    /// <param name="server">The development server's address, with a slash at its end.</param>
    public static void PlugIn(string server)
    {
        Facebook.MakeSdk = (config, persistence) =>
        {
            Options.ShareTickOnPopups = config.GetInt("sandbox.offers_stories") == 1;
            return NetworkWire.From(config) is { } wire ? new DevelopmentNetwork(wire, persistence) : null;
        };
        AppleSignIn.MakeAuthManager = config => NetworkWire.From(config) is { } wire ? new DevelopmentSignIn(wire) : null;
        PaymentService.instance = new DevelopmentStore();
        (AdNetwork.instance, ConsentService.instance) = (new DevelopmentAdNetwork(), new DevelopmentConsent());
    }
}
