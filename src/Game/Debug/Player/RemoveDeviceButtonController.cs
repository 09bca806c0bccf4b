/*
 * Sends two requests through Synchronization and shows their progress in Status. Both share the
 * callbacks for a failed login and a failed removal. When the device has been removed, the local
 * data are cleared and the run ends; a reset sign-in only logs out of Apple.
 */
using System.Collections;
using static Noxa.DebugWidgets;

namespace Noxa;

/// <summary>Has the server forget this device, or the player's second sign-in.</summary>
public sealed class RemoveDeviceButtonController : Component, IDebugSection
{
    private const string InProgress = "In progress...";

    private readonly Text Status = Note();

    public Node[] Furnish() => [Deeds(Drastic("Remove the device", RemoveDevice), Drastic("Reset the sign-in", ResetApple)), Status];

    public void RemoveDevice()
    {
        Status.Value = InProgress;
        Need(Synchronization.instance).DebugRemoveDevice(() =>
        {
            Status.Value = "OK, quitting...";
            // Waits for the server's success, so a failed request leaves the local data alone.
            SavedData.GiveUp();
            Cache.CreateStatePersistence().ClearAll();
            BackupApplicationDataCache.instance?.ClearAll();
            // Hosted outside this component, so the quit doesn't depend on the panel; the delay
            // leaves a second to read the status.
            RoutineHost.instance!.HostRoutine(Quit());
        }, LoginFailed, RemovalFailed);
    }

    public void ResetApple()
    {
        Status.Value = InProgress;
        Need(Synchronization.instance).DebugResetApple(() =>
        {
            Status.Value = "Apple reset OK";
            AppleSignIn.instance?.Logout();
        }, LoginFailed, RemovalFailed);
    }

    private static IEnumerator Quit()
    {
        yield return Wait.RealSeconds(1);
        GameRun.Current?.End();
    }

    private void LoginFailed() => Status.Value = "Login failed!";

    private void RemovalFailed() => Status.Value = "Removal failed!";
}
