namespace Noxa;

/// <summary>Ads that fill the booster machine or bring it back.</summary>
internal static class MachineAds
{
    /// <summary>The place, if it has an ad or the player may be asked about ads again. That ad begins to load.</summary>
    public static AdPlace? Prepare(string name)
    {
        if (Ads.instance is not { } ads || ads.GetPlace(name) is not { } place) return null;
        var displayer = ads.GetAdDisplayer(name, ignoreMaxOffers: false, ignoreMaxStarts: false);
        displayer?.PreloadAd(name);
        return displayer is not null || ads.CanRetriggerCMP(name) ? place : null;
    }
}
