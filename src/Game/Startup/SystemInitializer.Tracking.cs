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

    protected override void OnDestroy()
    {
        PlayerProfiles.OnUpdated -= UpdateAvatars;
        if (Identity is null) return;
        Player.OnUpdated -= Identity.UpdateTrackingId;
        Player.OnUpdated -= Identity.TrackInstallAndLaunch;
    }

    private void CreatePlayerTracking()
    {
        Identity = new PlayerTracking(Tracking, PlayerPrefs, Player!, Fingerprint, PlayerTrackers);
        Player.OnUpdated += Identity.UpdateTrackingId;
        if (!Platform.IsWeb) Player.OnUpdated += Identity.TrackInstallAndLaunch;
        Identity.Introduce();
    }

    private void TrackLaunch()
    {
        Tracking.Launch();
        Tracking.Timing(TimingCategory.Boot, TimingTracker.instance!.GetTotalSeconds(TimingCategory.Boot), sleepSeconds: -1, inventory: null);
        Logger.Log("Initialized tracking provider");
    }

    /// <summary>A browser waits with it until its social network is ready.</summary>
    private void TrackInstallOnPhone()
    {
        if (!Platform.IsWeb) Identity.TrackInstallAndLaunch();
    }

    private static void InitTrackingLogic() => TrackingLogic.instance?.Initialize();

    private void TrackProgress()
    {
        TrackLastAppRating(TimeProvider);
        Tracking.SetUserPropertyPayer(Player!.IsPaying);
        SetProgressUserProperties();
        Tracking.UserPropertiesSet();
    }

    private void TrackArrival()
    {
        TrackingLogic.instance?.TrackLivesHave(Player!.Lives);
        TrackingLogic.instance?.TrackOrvioTeamIdentityType(
            SessionServices.Facebook.IsLoggedIn, MyProfile.Instance?.IsSetup() == true, Progress!.CurrentLevel, SessionServices.Team.IsUnlocked());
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
        BackendSession.OnFBLoggedIn();
        if (!Player!.IsPaying) Events.RemoveEventsOfType(EventId.StarterPackage, saveImmediately: false);
        StartRoutine(WaitForTrackingLogic(logic => logic.TrackFacebookLoginType()));
    }

    /// <summary>A build that has none when its base systems stand will never get one.</summary>
    private static IEnumerator WaitForTrackingLogic(Action<ITrackingLogic> onComplete)
    {
        while (!BaseSystemsInitialized) yield return null;
        if (TrackingLogic.instance is { } logic) onComplete(logic);
    }

    private void UpdateAvatars() => PlayerAvatars.instance!.UpdateAvatars(PlayerProfiles);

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
        bool systemSound = !Fingerprint.IsMediaMuted();
        Tracking.SoundStatusEffects(SoundStatus.GetStatus(systemSound, Options.instance!.IsSoundEnabled));
        Tracking.SoundStatusMusic(SoundStatus.GetStatus(systemSound, Options.instance.IsMusicEnabled));
    }
}
