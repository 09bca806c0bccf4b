/*
 * Plugs the system's sign-in into the login flow of ConnectAction. It starts the login, turns the
 * result into an error text or null for success, and sends the reports of the attempt to a
 * tracking event of its own.
 */
using Noxa.Backend;

namespace Noxa.StateFlow;

/// <summary>Connects the player's account with the system's sign-in.</summary>
public sealed class AppleSignInConnect : ConnectAction
{
    protected override bool IsLoggedIn => AppleSignIn.instance!.IsLoggedIn;

    protected override void LogIn(Action<string?> done) => AppleSignIn.instance!.Login(result => done(result switch
    {
        AppleAuthResult.Success => null,
        AppleAuthResult.Cancelled => ErrorConst.APPLE_LOGIN_CANCELLED,
        _ => ErrorConst.APPLE_LOGIN_FAILED,
    }));

    protected override void ReportAttempt(string status, string? error) =>
        TrackingEvents.instance?.AppleSignInConnect(status, error, ActionName, null, null, -1, -1);

    protected override void FinishConnecting(bool success)
    {
        // The login's code works just once and a finished synchronization has used it up, so it is
        // dropped before the base class queues what follows.
        if (success) AppleSignIn.instance!.ResetAuthCode();
        base.FinishConnecting(success);
    }
}
