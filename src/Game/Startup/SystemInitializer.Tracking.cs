/*
 * Tells the tracking who plays, on what level and with which settings. CreatePlayerTracking makes
 * Identity, which the Facebook handlers and the player's update event then keep current.
 * TrackLaunch, TrackProgress and TrackSoundStatus are steps of the start-up, while the handlers
 * for logins, synchronization and progress go on working during the run. Facebook can answer
 * before TrackingLogic exists, so its handlers wait for it in a routine.
 */
using System.Collections;
using Noxa.Backend;
using Noxa.Backend.Internal;
using Noxa.Remote;

namespace Noxa;

/// <summary>Keeps reports up to date about who plays, and how.</summary>
public sealed partial class SystemInitializer
{
    private const int SecondsPerDay = 86400;

    private PlayerTracking Identity { get; set; } = null!;

    /// <summary>
    /// Losing the focus and being paused both count as leaving the game, and both reset the reward;
    /// coming back does nothing here.
    /// </summary>
    protected override void OnFocus(bool focused)
    {
        if (!focused) SingularReward.instance?.Reset();
    }

    protected override void OnPause(bool paused)
    {
        if (paused) SingularReward.instance?.Reset();
    }

    private void CreatePlayerTracking()
    {
        Identity = new PlayerTracking(Tracking, RecallPlayers(), Player!, Fingerprint, Outbox);
        Player.OnUpdated += Identity.UpdateTrackingId;
        // A browser is left out because OnFBInitialized does this there.
        if (!Platform.IsWeb) Player.OnUpdated += Identity.TrackInstallAndLaunch;
    }

    /// <summary>Who has played on this device is nobody's own setting, though earlier editions kept it among the player's.</summary>
    private PlayerPrefsWrapper RecallPlayers()
    {
        var (device, own) = (new PlayerPrefsWrapper(), new PlayerPrefsWrapper());
        own.SetPrefsId($"{Player!.Id}");
        // The device's own value wins: a key is copied only where the device has none. If player
        // A's id is already stored, a later start by player B leaves it alone.
        foreach (string key in (string[])[PlayerTracking.LastIdKey, PlayerTracking.FirstIdKey])
            if (!device.HasKey(key) && own.GetString(key, null) is { } known) device.SetString(key, known);
        return device;
    }

    private void TrackLaunch()
    {
        Tracking.Launch();
        // Reads the Boot time that MeasureStart has closed, so that step must have run.
        Tracking.Timing(
            TimingCategory.Boot, TimingTracker.instance!.GetTotalSeconds(TimingCategory.Boot), sleepSeconds: -1, inventory: null);
        Logger.Log("Initialized tracking provider");
    }

    /// <summary>A browser waits with it until its social network is ready.</summary>
    private void TrackInstallOnPhone()
    {
        if (!Platform.IsWeb) Identity.TrackInstallAndLaunch();
    }

    private void TrackProgress()
    {
        // Activated first, because TrackLastAppRating reads a setting from the same RemoteConfig.
        RemoteConfig.instance?.Activate();
        TrackLastAppRating(SteadyTime);
        Tracking.SetUserPropertyPayer(Player!.IsPaying);
        SetProgressUserProperties();
        // Comes last, after the payer and level properties have been set.
        Tracking.UserPropertiesSet();
    }

    private void TrackArrival()
    {
        TrackingLogic.instance?.TrackLivesHave(Player!.Lives);
        TrackingLogic.instance?.TrackOrvioTeamIdentityType(
            SessionServices.Facebook.IsLoggedIn, MyProfile.Instance?.IsSetup() == true, Progress!.CurrentLevel,
            SessionServices.Team.IsUnlocked());
    }

    private void OnFBInitialized()
    {
        if (Platform.IsWeb) Identity.TrackInstallAndLaunch();
        // Sent only after the browser's install and launch have been tracked in the line above.
        Identity.SendAwaiting();
        StartRoutine(WaitForTrackingLogic(logic => logic.TrackFacebookLoginType()));
    }

    private void OnFBLoggedIn()
    {
        Identity.UpdateTrackingId();
        Identity.SendAwaiting();
        BackendSession.OnFBLoggedIn();
        // A player who has not paid loses the starter package events at login; the removal is not
        // saved at once.
        if (!Player!.IsPaying) Events.RemoveEventsOfType(EventId.StarterPackage, saveImmediately: false);
        StartRoutine(WaitForTrackingLogic(logic => logic.TrackFacebookLoginType()));
    }

    /// <summary>
    /// Looks once a frame. CreateTrackingLogic stands a row after InitFacebook in Steps, so a
    /// callback from Facebook may well come before it.
    /// </summary>
    private static IEnumerator WaitForTrackingLogic(Action<ITrackingLogic> onComplete)
    {
        while (TrackingLogic.instance is null) yield return null;
        onComplete(TrackingLogic.instance);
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
        // Only an empty avatar is filled with the one from Facebook, so a synchronization does not
        // overwrite what the player has chosen.
        if (MyProfile.Instance is { } profile && string.IsNullOrEmpty(profile.GetAvatar())
            && SessionServices.Team.IsUnlocked() && SessionServices.Facebook.IsLoggedIn)
            profile.SetProfile("", MyProfile.FBAvatarName, null);
        TrackingLogic.instance?.TrackAdVariant(SessionServices.Ads.AllPlaces);
    }

    /// <summary>
    /// Runs once from TrackProgress and again at each change of progress, so Progress must be set
    /// before either.
    /// </summary>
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
        // A missing RemoteConfig gives null, which is not true, so nothing is reported then.
        if (cookies.IsPermanent(Cookie.RATING_SUGGEST_SHOWED) || RemoteConfig.instance?.AppRatingMultiple != true) return;
        // Without a cookie, or with a creation time of zero, there is no day to count from. Part
        // days are cut off: 200000 seconds ago is reported as 2 days.
        if (cookies.Get(Cookie.RATING_SUGGEST_SHOWED) is { CreationTime: > 0 } asked)
            Tracking.LastAppRating((int)((time.UnixTimestamp - asked.CreationTime) / SecondsPerDay));
    }

    /// <summary>
    /// Needs the Options instance, which an earlier row makes. Effects and music are judged
    /// separately, each against the same mute state of the device.
    /// </summary>
    private void TrackSoundStatus()
    {
        bool systemSound = !Fingerprint.IsMediaMuted();
        Tracking.SoundStatusEffects(SoundStatus.GetStatus(systemSound, Options.instance!.IsSoundEnabled));
        Tracking.SoundStatusMusic(SoundStatus.GetStatus(systemSound, Options.instance.IsMusicEnabled));
    }
}
