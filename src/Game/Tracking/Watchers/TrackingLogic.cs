/*
 * Works out reports that depend on stored state or on several facts at once, and passes them to
 * ITrackingEvents. Initialize hooks up gold purchases and app resumes, while the other public
 * methods are given what they need by their callers. Counts and times that must outlast the run
 * are kept in player prefs, and the second day's mark in a cookie; the ad variant is guarded by a
 * field alone. The second-day and third-purchase reports are for the first player only.
 */
using Noxa.Backend;
using Noxa.Backend.Internal;
using Noxa.StateFlow;

namespace Noxa;

public sealed class TrackingLogic(
    ISystemFingerprint fingerprint, IPlayerPrefs playerPrefs, IPlayer player, ITrackingEvents tracking, ICookieManager cookieManager,
    ITime timeProvider, IPlayerProfiles profiles, IFacebook facebook) : ITrackingLogic
{
    private const string LivesKey = "livesHaveNextTime", PurchasesKey = "productBuyCount";
    private const int SecondsPerDay = 86400, CountedPurchase = 3;

    public static ITrackingLogic? instance;

    private bool AdVariantTracked;

    /// <summary>Only the installation's first player is a newcomer on its first day.</summary>
    private bool IsFirstPlayer =>
        fingerprint.FirstLaunchTimestamp > 0 && player.Id.IsValid
            && playerPrefs.GetString(PlayerTracking.FirstIdKey, "") == player.Id.ToString();

    /// <summary>
    /// Call it once, as each call adds the handlers again. The direct check covers a program start,
    /// which needn't bring a resume.
    /// </summary>
    public void Initialize()
    {
        ProductBuyForGold.OnBuyForGoldResult += OnBuyForGoldResult;
        ApplicationPauseNotifier.OnAppResumed += Track2ndDayActivity;
        Track2ndDayActivity();
    }

    public void TrackLivesHave(int lives)
    {
        long now = timeProvider.UnixTimestamp;
        // A missing key reads as 0, so the first call reports. After that, 86400 seconds must pass
        // since the last report.
        if (now < playerPrefs.GetLong(LivesKey, 0)) return;
        tracking.LivesHave(lives);
        playerPrefs.SetLong(LivesKey, now + SecondsPerDay);
    }

    /// <summary>
    /// The first arm overrules the avatar while the profile isn't set or the team is locked. An
    /// EXTERNAL avatar without a Facebook login also ends as UNAVAILABLE.
    /// </summary>
    public void TrackOrvioTeamIdentityType(bool loggedIntoFB, bool myProfileSet, Level currentLevel, bool teamUnlocked) =>
        tracking.OrvioTeamIdentityType((profiles.GetAvatarType(player.Id), loggedIntoFB) switch
        {
            _ when !myProfileSet || !teamUnlocked => OTIdentityType.UNAVAILABLE,
            (AvatarType.EXTERNAL, true) => OTIdentityType.FB,
            (AvatarType.CUSTOM, true) => OTIdentityType.FB_CUSTOM,
            (AvatarType.CUSTOM, false) => OTIdentityType.CUSTOM,
            _ => OTIdentityType.UNAVAILABLE,
        }, currentLevel);

    public void TrackFacebookLoginType()
    {
        if (!Platform.IsIOS) return;
        tracking.FacebookLoginType(
            !facebook.IsLoggedIn ? FacebookLoginType.NONE
            : facebook.IsLimitedLogin ? FacebookLoginType.LIMITED
            : FacebookLoginType.CLASSIC);
    }

    public void TrackAdVariant(IReadOnlyCollection<AdPlace> places)
    {
        if (AdVariantTracked) return;
        AdVariantTracked = true;
        var limits = new Dictionary<string, object>();
        // Negative limits become 0, so 30, -1, 5 and 2 give "30_0_5_2". Among places of the same
        // name the last one wins.
        foreach (var place in places)
            limits[place.Name] =
                string.Join('_', new[] { place.Interval, place.MaxAmount, place.MaxOffers, place.MaxStarts }.Select(n => Math.Max(0, n)));
        tracking.AdVariant(limits);
    }

    /// <summary>Days are those of the calendar in Greenwich.</summary>
    private void Track2ndDayActivity()
    {
        if (!IsFirstPlayer || cookieManager.Get(Cookie.TRACKED_2ND_DAY) is not null) return;
        // Whole division gives day numbers. With a first launch at 86000, day 0, a time of 86500
        // counts although only 500 seconds have passed, and 172800, day 2, doesn't.
        if (timeProvider.UnixTimestamp / SecondsPerDay != fingerprint.FirstLaunchTimestamp / SecondsPerDay + 1) return;
        cookieManager.Set(Cookie.TRACKED_2ND_DAY, true, -1);
        tracking.Active2ndDay();
    }

    private void OnBuyForGoldResult(Store.BuyResult result)
    {
        if (result != Store.BuyResult.Success) return;
        // Each success is counted and stored, whoever the player is; the conditions below decide
        // only about the report.
        int count = playerPrefs.GetInt(PurchasesKey, 0) + 1;
        playerPrefs.SetInt(PurchasesKey, count);
        // Here a day is 86400 seconds from the first launch, not a calendar day. A third purchase
        // that comes too late is not made up for by a fourth, as the count has then passed 3.
        if (count == CountedPurchase && IsFirstPlayer && timeProvider.UnixTimestamp - fingerprint.FirstLaunchTimestamp < SecondsPerDay)
            tracking.Purchase3Within24H();
    }
}
