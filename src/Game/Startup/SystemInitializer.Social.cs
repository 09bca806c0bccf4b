/*
 * Creates the services for social networks, sharing, requests and invites, and connects their
 * events to the tracking. CreateSharePlaces must run before CreateNativeShare and CreateFacebook,
 * which both take its result, and CreateFacebook before InitFacebook, whose routine the start-up
 * waits for.
 */
using System.Collections;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>Logins, and what friends do for each other. A build whose host brings no network has all of it, and shows none.</summary>
public sealed partial class SystemInitializer
{
    private ShareLinkPlaces ShareLinkPlaces { get; set; } = null!;

    private void CreateSharePlaces() => ShareLinkPlaces = new ShareLinkPlaces(Config);

    private void CreateNativeShare() =>
        NativeShare.instance = new NativeShare(ShareLinkPlaces, new ClipboardShare(ActionTemplates.ShowLinkCopied));

    private void CreateFacebook()
    {
        // An instance that already exists is kept, and the handlers below are added to whichever
        // one is in place. Identity must exist by now.
        var network = Facebook.instance ??=
            new Facebook(Facebook.MakeSdk?.Invoke(Config, Persistence), TimeProvider, Config, IsHosted, Persistence, ShareLinkPlaces);
        network.OnFBInitialized += OnFBInitialized;
        network.OnLoggedIn += OnFBLoggedIn;
        network.OnLoggedOut += Identity.UpdateTrackingId;
    }

    private void CreateAppleSignIn()
    {
        // Without a factory, or when it returns null, AppleSignIn.instance is left as it was, so
        // its users must expect null.
        if (AppleSignIn.MakeAuthManager?.Invoke(Config) is not { } system) return;
        AppleSignIn.instance = new AppleSignIn(Persistence, system);
        Host.HostRoutine(AppleSignIn.instance.Init());
    }

    private static IEnumerator InitFacebook() => Facebook.instance!.Init();

    private void CreateRequests() => Requests.instance =
        new Requests(Facebook.instance!, Persistence, Player!, !Platform.IsWeb && !IsLevelEditor, RewardTracker.instance!);

    private void CreateInviteController() => InviteController.instance = new InviteController(Persistence, GameSession!);

    private void CreateNativeAppStore()
    {
        // A store that is not listed is dropped, and NativeAppStore.instance stays unchanged.
        if (new GooglePlayAppStore(Config) is { IsListed: true } store) NativeAppStore.instance = store;
    }
}
