using System.Collections;
using Noxa.Backend;
using Noxa.Backend.Internal;
using Noxa.Remote;

namespace Noxa;

/// <summary>Keeps reports up to date about who plays, and how.</summary>
public sealed partial class SystemInitializer
{
    private const int SecondsPerDay = 86400;

    /// <summary>Those who count players. Nobody does so on desktop machines.</summary>
    public List<IPlayerTracker> PlayerTrackers = [];

    private PlayerTracking Identity { get; set; } = null!;

    protected override void OnFocus(bool focused)
    {
        if (!focused) SingularReward.instance?.Reset();
    }

    protected override void OnPause(bool paused)
    {
        if (paused) SingularReward.instance?.Reset();
    }

    private static void MeasureStart()
    {
        var timing = TimingTracker.instance = new TimingTracker();
        timing.Start(TimingCategory.Boot, sinceStartup: true);
        timing.End(TimingCategory.Boot);
        timing.Start(TimingCategory.FirstInteraction, sinceStartup: true);
    }

    private void CreatePlayerTracking()
    {
        Tracking.Launch();
        Tracking.Timing(TimingCategory.Boot, TimingTracker.instance!.GetTotalSeconds(TimingCategory.Boot), sleepSeconds: -1, inventory: null);
        var facebook = SessionServices.Facebook;
        Identity = new PlayerTracking(Tracking, PlayerPrefs, Player!, facebook, Fingerprint, PlayerTrackers);
        Player.OnUpdated += Identity.UpdateTrackingId;
        if (!Platform.IsWeb)
        {
            Player.OnUpdated += Identity.TrackInstallAndLaunch;
            Identity.TrackInstallAndLaunch();
        }
        PlayerProfiles.OnUpdated += UpdateAvatars;
        facebook.OnFBInitialized += OnFBInitialized;
        facebook.OnLoggedIn += OnFBLoggedIn;
        facebook.OnLoggedOut += Identity.UpdateTrackingId;
    }

    private void TrackProgress()
    {
        PlayerProgress.OnProgressChanged += SetProgressUserProperties;
        SetProgressUserProperties();
        Tracking.SetUserPropertyPayer(Player!.IsPaying);
        Tracking.UserPropertiesSet();
        TrackLastAppRating(TimeProvider);
        TrackSoundStatus();
    }

    private void OnFBInitialized()
    {
        if (Platform.IsWeb) Identity.TrackInstallAndLaunch();
        Identity.SendAwaiting();
        StartRoutine(WaitForTrackingLogic(logic => logic.TrackFacebookLoginType()));
    }

    private void OnFBLoggedIn()
    {
        Identity.UpdateTrackingId();
        Identity.SendAwaiting();
        if (!Player!.IsPaying) Events.RemoveEventsOfType(EventId.StarterPackage, saveImmediately: false);
        StartRoutine(WaitForTrackingLogic(logic => logic.TrackFacebookLoginType()));
    }

    private static IEnumerator WaitForTrackingLogic(Action<ITrackingLogic> onComplete)
    {
        while (TrackingLogic.instance is null) yield return null;
        onComplete(TrackingLogic.instance);
    }

    private void UpdateAvatars() => SessionServices.Avatars.UpdateAvatars(PlayerProfiles);

    private static void OnSpeedChange(float value)
    {
        Time.TimeScale = value;
        TrackingEvents.instance?.GameSpeed(value);
    }

    private void OnSync(SynchronizationResult result, ErrorCause errorCause, int successfulSyncCount)
    {
        if (result != SynchronizationResult.Finished) return;
        if (MyProfile.Instance is { } profile && profile.GetAvatar() == "" && SessionServices.Team.IsUnlocked() && SessionServices.Facebook.IsLoggedIn)
            profile.SetProfile("", "fb", null);
        TrackingLogic.instance?.TrackAdVariant(SessionServices.Ads.AllPlaces);
    }

    private void SetProgressUserProperties()
    {
        Tracking.SetUserPropertyCurrentLevel(Progress!.CurrentLevel);
        Tracking.SetUserPropertyLast20(Progress.IsOnLastXLevels(20));
        Tracking.SetUserPropertyLast40(Progress.IsOnLastXLevels(40));
    }

    /// <summary>Who is never asked again needs no report.</summary>
    private void TrackLastAppRating(ITime time)
    {
        var cookies = CookieManager.instance!;
        if (cookies.IsPermanent(Cookie.RATING_SUGGEST_SHOWED) || RemoteConfig.instance?.AppRatingMultiple != true) return;
        if (cookies.Get(Cookie.RATING_SUGGEST_SHOWED) is { CreationTime: > 0 } asked)
            Tracking.LastAppRating((int)((time.UnixTimestamp - asked.CreationTime) / SecondsPerDay));
    }

    private void TrackSoundStatus()
    {
        bool systemSound = MuteSwitchDetector.Instance?.isMuted != true;
        Tracking.SoundStatusEffects(SoundStatus.GetStatus(systemSound, Options.instance!.IsSoundEnabled));
        Tracking.SoundStatusMusic(SoundStatus.GetStatus(systemSound, Options.instance.IsMusicEnabled));
    }
}
