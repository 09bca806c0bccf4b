/*
 * Keeps the service informed of who is playing and passes on custom events and user card values.
 * Reports end in Send, which calls service.CustomEvent; Sum adds an amount first, and SendNow and
 * SetCard also have the buffer sent. Initialize starts the service with the user id known so far,
 * and SetTrackingId later moves it to another user. The current TrackingId and the facts are state
 * shared by the event methods.
 */
using Noxa.Tracking;
using static Noxa.Backend.Internal.ReportFacts;

namespace Noxa.Backend.Internal;

/// <summary>Tells its service who plays, and how they get on. A flag is 0 or 1 here, and a time is in milliseconds.</summary>
public sealed partial class DevToDevTrackingProvider(TrackingId trackingId, DevToDevService service) : ITrackingEvents
{
    private const string Gold = "gold";

    /// <summary>
    /// The facts get Flag as their converter, so flags in the fields they build also become 0 or 1.
    /// </summary>
    private readonly ReportFacts facts = new(yes => Flag(yes));
    /// <summary>
    /// Starts as the constructor's value and is replaced by SetTrackingId, so methods must read
    /// this field and not the parameter.
    /// </summary>
    private TrackingId TrackingId = trackingId;

    public bool IsInitialized { get; private set; }

    /// <summary>
    /// The Android SDK level; on any other platform it is 0.
    /// </summary>
    private static int OsVersion => Machine.Application.Platform == PlatformKind.Android ? AndroidHelper.GetSDK() : 0;

    public void Initialize()
    {
        IsInitialized = true;
        service.Initialize(Machine.Application.Version, TrackingId.BackendUserId.ToString());
        // Follows service.Initialize, because the card value is handed to that service and its
        // buffer is sent at once.
        SetCard("os_version", OsVersion);
    }

    public void SetProgress(IPlayerProgressState progress) => facts.Progress = progress;

    /// <summary>The user that another account takes the place of is marked as left behind.</summary>
    public void SetTrackingId(TrackingId id)
    {
        string user = id.BackendUserId.ToString();
        // Worked out before the field changes. It is true when a valid user gives way to a
        // different id, even an invalid one; a first login or the same id again gives false.
        bool replaces = TrackingId.BackendUserId.IsValid && TrackingId.BackendUserId != id.BackendUserId;
        // The service already holds the new user, so marking now would put the orphan mark on the
        // wrong account.
        if (replaces && service.UserId == user) return;
        // Must come before the id changes. Going from user A to user B, "True" is set and sent
        // while the service still holds A, then the id is replaced, and "False" is set for B.
        if (replaces) SetCard("orphan_account", "True");
        TrackingId = id;
        // Without a valid id there is no user to switch to, so the service keeps its old one.
        if (!id.BackendUserId.IsValid) return;
        if (replaces) service.ReplaceUserId(service.UserId, user);
        else service.SetUserId(user);
        SetCard("orphan_account", "False");
    }

    public void Install(string? source, string user) => Send("install_noxa", DescribeInstall(TrackingId, user));

    public void InstallChangedBackendId(string oldId, string newId) =>
        Send("install_changed_to_old_user", ("OldId", oldId), ("NewId", newId));

    public void InstallChangedBackendIdFB(string oldId, string newId) => InstallChangedBackendId(oldId, newId);

    public void Timing(TimingCategory category, float timeSeconds, float sleepSeconds, InventoryTrackingData? inventory)
    {
        if (category != TimingCategory.FirstInteraction) return;
        // Seconds become milliseconds: 1.5 is sent as 1500.
        Send("first_interaction", ("time", timeSeconds * 1000.0), ("sleep_time", sleepSeconds * 1000.0), ("os_version", OsVersion));
    }

    public void ABTest(string name, ABTest test)
    {
        if (!facts.TakeABTest(name, test)) return;
        // Collections are turned into text by the converter, and Typed then deals with value types
        // that are not passed on as they are.
        var stats = test.Stats.Members.Select(stat => Typed(stat.Key, JSONUtil.ConvertNode(stat.Value, collectionAsString: true)));
        Send("ab_" + name, [("group", test.Group), .. stats]);
    }

    public void AbTestLevels60(string group) => Send("ab_test_levels_60", ("group", group));

    public void PrivacyPolicy(string status, string terms) => Send("popup_privacy_policy", ("terms", terms), ("status", status));

    public void SetUserPropertyCurrentLevel(Level level) => service.SetCurrentLevel(level.ToInt());

    public void LivesHave(int lives) => SetCard("Lives", lives);

    public void SetFirstSessionTime(int minutes) => SetCard("first_session_time", minutes);

    public void SetCustomUserProperty(string key, string value) => SetCard(key, value);

    public void NetworkStatus(bool networkAvailable, bool internetReachable) =>
        SendNow("network_status", ("network_connection", Flag(networkAvailable)), ("backend_connection", Flag(internetReachable)));

    public void NotificationOrdered(string reason) => Notification("order", reason);

    public void NotificationClicked(string reason) => Notification("click", reason);

    public void NotificationDisabled(string reason) => Notification("disabled", reason);

    public void PushNotificationClicked()
    {
        Logger.Log("NotificationOpened PushNotificationClicked should be sent to dev2dev.");
        SendNow("notification_push", ("status", "click"));
    }

    private static int Flag(bool yes) => yes ? 1 : 0;

    /// <summary>
    /// Null, text and the four listed number types pass unchanged; anything else becomes its text.
    /// A bool in a test's stats is therefore sent as "True", not as 1.
    /// </summary>
    private static ReportField Typed(string key, object? value) =>
        (key, value is null or int or long or float or double or string ? value : value.ToString());

    private void Notification(string status, string reason) => SendNow("notification_local", ("status", status), ("type", reason));

    private void Send(string name, params ReadOnlySpan<ReportField> parameters) => service.CustomEvent(name, parameters);

    /// <summary>
    /// The amount comes last, widened to double, under the key value_to_sum.
    /// </summary>
    private void Sum(string name, float value, params ReadOnlySpan<ReportField> parameters) =>
        Send(name, [.. parameters, ("value_to_sum", (double)value)]);

    private void SendNow(string name, params ReadOnlySpan<ReportField> parameters)
    {
        Send(name, parameters);
        // Comes after the event has been handed over, so that the event is in what gets sent.
        service.SendBufferedEvents();
    }

    private void SetCard(string key, object value)
    {
        service.SetUserCard(key, value);
        service.SendBufferedEvents();
    }
}
