using Noxa.Backend;

namespace Noxa.StateFlow;

/// <summary>
/// Removes the player's account: logs out, lets the server forget the player, and deletes everything on this device when no other login is
/// left.
/// </summary>
public sealed class PermanentlyRemove : LoadingPopup
{
    public AccountRemovalType RemovalType;

    /// <summary>Tells players what they have to do themselves where the account could not be given back.</summary>
    public Action? QueueOnFailedAppleRevoke;

    /// <summary>Tells players who are signed in twice what is still there.</summary>
    public Action? OnLoginLeft;

    private bool RemovalRevoked;

    private static bool IsOnFacebook => Facebook.instance?.IsLoggedIn == true;

    private static bool IsOnApple => AppleSignIn.instance?.IsLoggedIn == true;

    private static int LoginsLeft => (IsOnFacebook ? 1 : 0) + (IsOnApple ? 1 : 0);

    protected override void CustomizeLoadedPopupScene(PopupIdentifier identifier)
    {
    }

    /// <summary>Who is not logged in will never be told of a logout.</summary>
    protected override void LoadingStart()
    {
        switch (RemovalType)
        {
            case AccountRemovalType.Apple when IsOnApple:
                AppleSignIn.instance!.OnLoggedOut += OnLoggedOut;
                AppleSignIn.instance.Logout();
                break;
            case AccountRemovalType.Devices when IsOnFacebook:
                Facebook.instance!.OnLoggedOut += OnLoggedOut;
                Facebook.instance.Logout();
                break;
            case AccountRemovalType.Apple or AccountRemovalType.Devices:
                RemoveAccount();
                break;
            default:
                Logger.LogError($"Nobody knows how to remove an account of type {RemovalType}.");
                Close();
                break;
        }
    }

    private void OnLoggedOut()
    {
        if (AppleSignIn.instance is { } apple) apple.OnLoggedOut -= OnLoggedOut;
        if (Facebook.instance is { } facebook) facebook.OnLoggedOut -= OnLoggedOut;
        RemoveAccount();
    }

    private void RemoveAccount() => Session.instance!.RemoveAccount(RemovalType, (_, result, revoked) =>
    {
        RemovalRevoked = revoked;
        if (result != Result.Finished) Fail();
        else if (LoginsLeft > 0 || RemovalType != AccountRemovalType.Apple) Succeed();
        else RemoveDevices();
    });

    /// <summary>Nothing leads back to the account any more.</summary>
    private void RemoveDevices() => Session.instance!.RemoveAccount(AccountRemovalType.Devices, (_, result, _) =>
    {
        if (result == Result.Finished) Succeed();
        else Fail();
    });

    private void Succeed()
    {
        Report("removed");
        bool isGone = LoginsLeft == 0;
        if (isGone)
        {
            Session.instance!.ClearAllData();
            BackupApplicationDataCache.instance?.ClearAll();
        }
        else if (OnLoginLeft is not null) Flow.StartAction(Copy(OnLoginLeft));
        if (!RemovalRevoked && RemovalType == AccountRemovalType.Apple && QueueOnFailedAppleRevoke is not null)
        {
            Flow.QueueAction(Copy(QueueOnFailedAppleRevoke));
            // What it was opened from would keep it waiting.
            foreach (var popup in Flow.ActiveActions.OfType<PopupBase>().ToArray()) popup.Close();
        }
        else if (isGone) GameRun.Current?.End();
        else Close();
    }

    private void Fail()
    {
        Report("failed");
        if (OnFailure is not null) Flow.StartAction(Copy(OnFailure));
        Close();
    }

    private void Report(string status) =>
        TrackingEvents.instance?.NetworkSocialRemove(TrackingEvents.GetNetwork(RemovalType), status, LoginsLeft);
}
