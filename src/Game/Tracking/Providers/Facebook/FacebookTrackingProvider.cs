/*
 * Passes events to the app event service, or keeps them until it can log. Every report ends in
 * Sum, which checks service.CanLog and either logs or adds to AwaitingEvents. Nothing in Sum
 * empties that queue, so SendAwaiting has to be called once logging becomes possible. Events
 * reported between those two moments are logged ahead of the older ones still waiting.
 */
using Noxa.Tracking;
using static Noxa.Backend.Internal.ReportFacts;

namespace Noxa.Backend.Internal;

/// <summary>Reports to the social network, as app events. A flag stays a flag here, and a time is in milliseconds.</summary>
public sealed partial class FacebookTrackingProvider(TrackingId trackingId, AppEventService service) : ITrackingEvents
{
    /// <summary>
    /// Upper limit of the waiting queue, so that a player who never logs in does not make it grow
    /// without end.
    /// </summary>
    public const int MostAwaiting = 200;

    /// <summary>
    /// The converter returns the flag unchanged, so the facts' flags stay true or false.
    /// </summary>
    private readonly ReportFacts facts = new(yes => yes);
    private readonly Queue<AppEvent> AwaitingEvents = new();
    private TrackingId TrackingId = trackingId;

    public void SetTrackingId(TrackingId id) => TrackingId = id;

    public void SetProgress(IPlayerProgressState progress) => facts.Progress = progress;

    /// <summary>Sends what had to wait for the network.</summary>
    public void SendAwaiting()
    {
        // CanLog is asked before each dequeue, so if logging stops midway the remaining events
        // stay queued in order.
        while (service.CanLog && AwaitingEvents.TryDequeue(out var next))
            service.LogAppEvent(next.LogEvent, next.ValueToSum, next.Parameters);
    }

    public void LaunchNoxa(string user) => Send("launch_noxa", [.. DescribeInstall(TrackingId, user), .. facts.LastLevels]);

    public void Install(string? source, string user) => Send("install_noxa", DescribeInstall(TrackingId, user));

    public void InstallChangedBackendId(string oldId, string newId) =>
        Send("install_changed_to_old_user", ("OldId", oldId), ("NewId", newId));

    public void InstallChangedBackendIdFB(string oldId, string newId) => InstallChangedBackendId(oldId, newId);

    public void Timing(TimingCategory category, float timeSeconds, float sleepSeconds, InventoryTrackingData? inventory)
    {
        // Boot has its own event; any other category is reported as the first interaction.
        if (category == TimingCategory.Boot) Sum("engine_boot_time", 0, Milliseconds("time", timeSeconds));
        else Sum("engine_first_interaction_time", 0, Milliseconds("time", timeSeconds), Milliseconds("sleep_time", sleepSeconds));
    }

    public void ABTest(string name, ABTest test)
    {
        // Nothing is sent when the facts return false. Stats go out as text whatever their type.
        if (facts.TakeABTest(name, test))
            Send("abtests_" + name, [("group", test.Group), .. test.Stats.Members.Select(stat => (stat.Key, (object?)stat.Value.AsText))]);
    }

    public void AbTestLevels60(string group) => Send("ab_test_levels_60", ("group", group));

    public void GameSpeed(float speed) => Send("game_speed", ("speed", speed));

    public void AppRating(string status) => Send("app_rating", ("status", status));

    public void PrivacyPolicy(string status, string terms) => Send("popup_privacy_policy", ("terms", terms), ("status", status));

    public void TestUser() => Send("test_user");

    public void Active2ndDay() => Send("active_2nd_day");

    public void SoundStatusEffects(SoundStatus status) => Send("sound_status_effects", ("status", status.Status));

    public void SoundStatusMusic(SoundStatus status) => Send("sound_status_music", ("status", status.Status));

    public void LivesHave(int lives) => Sum("lives_have", lives);

    public void WebPushNotificationRegister(WebPushNotificationRegisterStatus status) =>
        Send("web_push_notification_register", ("status", status.Status));

    private static ReportField Milliseconds(string key, float seconds) => (key, seconds * 1000);

    /// <summary>
    /// A null amount leaves _valueToSum out, which is not the same as summing 0.
    /// </summary>
    private void Send(string name, params ReportField[] parameters) => Sum(name, null, parameters);

    private void Sum(string name, float? value, params ReportField[] parameters)
    {
        if (service.CanLog)
        {
            service.LogAppEvent(name, value, parameters);
            return;
        }
        // Makes room before adding: with 200 waiting, the oldest is lost and the new one brings
        // the count back to 200.
        if (AwaitingEvents.Count == MostAwaiting) AwaitingEvents.Dequeue();
        AwaitingEvents.Enqueue(new AppEvent(name, value, parameters));
    }

    private sealed record AppEvent(string LogEvent, float? ValueToSum, ReportField[] Parameters);
}
