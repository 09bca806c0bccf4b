/*
 * Logs each push event that PushService reports. For an opened message it also searches the data
 * for a reward code and raises the static OnNotificationRewardReceived with it, so subscribers
 * need no instance of this class.
 */
namespace Noxa;

/// <summary>Hears what becomes of push messages, and finds the reward in one that the player has opened.</summary>
public sealed class NoxaPushListener
{
    public delegate void NotificationRewardReceivedCallback(string rewardCode);

    public NoxaPushListener() => Log("Created");

    public static event NotificationRewardReceivedCallback? OnNotificationRewardReceived;

    public void OnPushServiceRegistrationSuccessful(string deviceId) => Log("Push registration successful. DeviceId: " + deviceId);

    public void OnPushServiceRegistrationFailed(string error) => Log("Push registration failed. Error: " + error);

    public void OnPushNotificationReceived(PushMessage message) => Log($"Push notification received: {message}");

    public void OnInvisibleNotificationReceived() => Log("Invisible notification received (iOS only).");

    public void OnPushNotificationOpened(PushMessage message)
    {
        Log("Push notification opened.");
        // The key is compared without regard to case, and the first match wins. Without a match
        // FirstOrDefault gives a default pair, whose Value is null, and the method ends below.
        string? code = message.Data.FirstOrDefault(pair => pair.Key.Equals(RewardCodes.Key, StringComparison.OrdinalIgnoreCase)).Value;
        if (string.IsNullOrEmpty(code)) return;
        Log("Found reward in notification data.");
        OnNotificationRewardReceived?.Invoke(code);
    }

    private static void Log(string text) => Logger.Log("[NoxaPushListener] " + text);
}
