/*
 * Builds the consent manager and the ad service with or without a network, because CreateSession
 * takes Ads.instance for the session services; only a network adds a displayer.
 * CreateLevelWinAdLogic reads those services and so follows CreateSession.
 */
using Noxa.Remote;

namespace Noxa;

/// <summary>Ads, in a build that wants them and whose host has a network for them.</summary>
public sealed partial class SystemInitializer
{
    private void CreateAds()
    {
        var network = !IsLevelEditor && Config.GetString("ads_enabled") == "true" ? AdNetwork.instance : null;
        var consent = CMPManager.instance =
            new MobileCMPManager(network is null ? null : ConsentService.instance, Tracking, () => Identity.IsIntroduced, Host);
        var ads = new Ads(Persistence, SteadyTime, RemoteConfig.instance, ProgressState, consent);
        Ads.instance = ads;
        if (network is null) return;
        var displayer = new GoogleMobileAdDisplayer(network, new AdUnits(Config), consent);
        ads.AddAdDisplayer(displayer);
        // Subscribed before Start, so that permission given while Start runs still reaches the
        // displayer.
        consent.OnCanRequestAds += displayer.Initialize;
        if (consent.IsEnabled) consent.Start();
        else displayer.Initialize(recreate: false);
    }

    private void CreateLevelWinAdLogic() =>
        LevelWinAdLogic.instance = new LevelWinAdLogic(SessionServices.Ads, ProgressState, Reachability!, GameSession!);
}
