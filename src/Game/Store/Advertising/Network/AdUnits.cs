namespace Noxa;

/// <summary>The format of each place, and the name under which the network serves it. The names are settings of the build.</summary>
public sealed class AdUnits(Config config)
{
    public const string Unknown = "unknown";

    public static readonly (string Place, AdType Format)[] Formats =
    [
        (AdPlaces.NO_LIVES, AdType.Rewarded),
        (AdPlaces.END_SWIPE_1, AdType.Rewarded),
        (AdPlaces.END_SWIPE_2, AdType.Rewarded),
        (AdPlaces.END_SWIPE_3, AdType.Rewarded),
        (AdPlaces.END_SWIPE_4, AdType.Rewarded),
        (AdPlaces.REWARD_FOR_AD, AdType.Rewarded),
        (AdPlaces.SPECIAL_BOOSTERS, AdType.Rewarded),
        (AdPlaces.RESTORE_BM, AdType.Rewarded),
        (AdPlaces.AFTER_GAME, AdType.Interstitial),
        (AdPlaces.LEVEL_WIN, AdType.Interstitial),
        (AdPlaces.LEVEL_WIN_REWARDED, AdType.RewardedInterstitial),
        (AdPlaces.FLYING_BM, AdType.Rewarded),
        (AdPlaces.AMULET_REWARD, AdType.Rewarded),
    ];

    /// <summary>In test mode all places of a format share one unit, whose ads earn nothing.</summary>
    public string GetAdUnitId(string placeId, AdType adType)
    {
        string key = config.GetInt("ads.test_mode") == 1 ? $"ads.test_units.{adType}"
            : "ads.units." + (AdPlaces.IsEndSwipe(placeId) ? "endSwipe" : placeId);
        return config.Has(key) && config.GetString(key) is { Length: > 0 } unit ? unit : Unknown;
    }
}
