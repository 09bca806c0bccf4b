/*
 * Connects remote configuration, notifications and links to the game. CreateFirebase sets the
 * handler that InitFirebase and TrackNotifications use, so it comes first. Notifications get a
 * manager to suit the platform. On the Android way, as for links, work is hooked to
 * World.Current.Watching and repeated from there.
 */
using System.Collections;
using Noxa.Remote;

namespace Noxa;

/// <summary>Word from outside the game's window: remote switches, notifications, push messages and links.</summary>
public sealed partial class SystemInitializer
{
    /// <summary>Reports lie with the player's data until they are sent; they need no network to begin.</summary>
    private static Task<string?> CheckReportDependencies() => Task.FromResult(
        Attempt.Disk(() => Directory.CreateDirectory(Machine.Folders.PersistentData)) is null ? "The data folder cannot be made." : null);

    private void CreateFirebase()
    {
        var handler = FirebaseInstances.Handler =
            Platform.IsWeb ? new MockFirebaseHandler() : new FirebaseHandler(Host, CheckReportDependencies);
        new RemoteNotifications(Host).Initialize(handler);
        // Notifications, remote configuration and crash reporter are attached here, before
        // FirebaseInitRoutine initializes the handler.
        handler.InitializeRemoteConfig(new FirebaseRemoteConfigWrapper(Host));
        CreateCrashReporter(handler);
    }

    private void InitFirebase() => StartRoutine(FirebaseInitRoutine(FirebaseInstances.Handler!));

    /// <summary>
    /// Runs beside the other steps. The milestone waits for the fingerprint as well, however early
    /// the handler is ready.
    /// </summary>
    private IEnumerator FirebaseInitRoutine(IRemoteApi handler)
    {
        yield return handler.Initialize();
        Crashlytics.Instance?.Init();
        // The step that makes it has begun to follow a newcomer.
        while (Fingerprint is null) yield return null;
        Milestone.CrashReports.Complete();
    }

    private void InitNotifications()
    {
        // Without a server the reward is left empty, whatever gift code the configuration holds.
        GiftAfterTimeLocalNotificationLogic.Reward = GetBackendUrl() == "" ? "" : Config.GetString("notifications.gift_code");
        NotificationController.Instance?.Initialize(Machine.Application.Platform switch
        {
            PlatformKind.IOS => new NotificationIosManager(TimeProvider),
            PlatformKind.Web => new DummyNotificationManager(TimeProvider),
            _ => CreateNotificationManager(Machine.Notifications),
        });
    }

    /// <summary>
    /// Serves each platform but iOS and the web. Takes Fingerprint as it is now, so
    /// CreateFingerprint must have run.
    /// </summary>
    private NotificationAndroidManager CreateNotificationManager(INotificationService service)
    {
        var schedule = new NotificationSchedule(service, Persistence, TimeProvider);
        var push = new PushService(service, Config, Fingerprint);
        World.Current.Watching += () => schedule.Update(World.Current.HasFocus);
        World.Current.Watching += push.Update;
        return new NotificationAndroidManager(service, schedule, push, TimeProvider);
    }

    private void TrackNotifications()
    {
        StartRoutine(FirebaseInstances.Handler!.ReportToTracking());
        NotificationController.Instance?.Tracking = Tracking;
    }

    private static void ScheduleNotifications() => NotificationController.Instance?.ScheduleAtLaunch();

    private void CreateSingularReward()
    {
        var links = Machine.Links;
        var rewards = SingularReward.instance = new SingularReward(Persistence, Host, Config, links);
        World.Current.Watching += () =>
        {
            // Takes at most one link per call, and most calls find none. The window is raised only
            // after a link has been passed on.
            if (!links.TryTake(out string? link)) return;
            rewards.OnDeepLinkActivated(link);
            GameRun.Current?.Window?.Raise();
        };
    }
}
