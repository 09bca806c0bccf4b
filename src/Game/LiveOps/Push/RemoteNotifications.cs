/*
 * Connects two events of the remote API to the game: a received message with a reward code starts
 * the reward routine, and an opened notification is tracked. Both run as routines on the host;
 * tracking waits there until TrackingEvents is initialized.
 */
using System.Collections;
using Noxa.Backend;

namespace Noxa;

/// <summary>Takes the messages that come through the service of reports, where that brings any.</summary>
public sealed class RemoteNotifications(IRoutineHost host)
{
    public void Initialize(IRemoteApi api)
    {
        api.RemoteMessageRecived += RemoteMessageRecived;
        api.NotificationOpened += NotificationOpened;
    }

    private static IEnumerator TrackNotificationOpened()
    {
        while (TrackingEvents.instance is not { Initialized: true }) yield return null;
        Logger.Log("NotificationOpened invoking PushNotificationClicked tracking.");
        TrackingEvents.instance.PushNotificationClicked();
    }

    private void RemoteMessageRecived(object? sender, IReadOnlyDictionary<string, string>? data)
    {
        // No data, no code or an empty code ends it here.
        if (data?.GetValueOrDefault(RewardCodes.Key) is not { Length: > 0 } code) return;
        Logger.Log("Sending reward.");
        host.HostRoutine(RewardCodes.SetupReward(code, data.GetValueOrDefault("id", "")));
    }

    private void NotificationOpened() => host.HostRoutine(TrackNotificationOpened());
}
