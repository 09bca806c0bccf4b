/*
 * Logs the player in and out of the network and tells the rest of the game. The Sdk's token alone
 * decides whether someone is logged in. Login and OnExpressLogin both end in LoggedIn, which
 * records the login and raises OnLoggedIn. Logout just asks for it; Update has to keep running,
 * since it raises OnLoggedOut once the token is gone. Requests that fail pass their answer to
 * ReLoginIfExpired, which may start a new login.
 */
using Noxa.Backend;

namespace Noxa;

/// <summary>Logging in and out.</summary>
public sealed partial class Facebook
{
    private const int AccessTokenErrorCode = 190;

    private static readonly int[] ACCESS_TOKEN_ERROR_SUBCODES = [463, 460, 458];

    private readonly FacebookPermissions FacebookPermissions;
    /// <summary>
    /// Set by Logout and cleared by Update, so that one request leads to one announcement, even if
    /// nobody was logged in.
    /// </summary>
    private bool CheckForLogout;
    private bool PendingReLogin;
    private ulong LoginCall;

    public event FinishedCallback? OnLoggedIn;

    public event FinishedCallback? OnLoggedOut;

    public bool IsLoggedIn => Sdk.Token is not null;

    public string Id => Sdk.Token?.UserId ?? "";

    public string ClassicToken => Sdk.Token?.Text ?? "";

    public string LimitedToken => "";

    public bool IsLimitedLogin => false;

    public IReadOnlyList<string>? Permissions => Sdk.Token?.Permissions;

    public FacebookLoginData GetLoginData() => new(ClassicToken, LimitedToken);

    public void Login(ResultCallback callback)
    {
        var (callId, start) = (LoginCall++, Time.RealtimeSinceStartup);
        bool isAnswered = false;
        Guarded(() => Sdk.LogIn([FacebookPermissions.Read.Email, FacebookPermissions.Read.UserFriends], answer => Guarded(() =>
        {
            // An answer that is done is not enough, there must be a token too. LoggedIn runs
            // before the callback, so OnLoggedIn handlers hear of the login before the caller
            // does.
            bool isIn = answer is { IsDone: true } && ClassicToken != "";
            if (isIn) LoggedIn();
            Finish(isIn ? FacebookResult.Success : answer is { Cancelled: true } ? FacebookResult.Cancelled : FacebookResult.Failed,
                answer is null ? "unknown" : answer.Error);
        })));

        void Finish(FacebookResult result, string? error)
        {
            // Set before the callback runs: if that throws, Guarded lets the exception through
            // instead of answering a second time. An exception before this point becomes a Failed
            // answer.
            isAnswered = true;
            float now = Time.RealtimeSinceStartup;
            Dictionary<string, string> data = string.IsNullOrEmpty(error) ? [] : new() { ["error"] = error };
            TrackingEvents.instance?.CallStatus(now - start, now, "fblogin", null, result.ToString(), 1, data, callId);
            callback(result);
        }

        // Whoever waits for the login must hear of it, but only once.
        void Guarded(Action step)
        {
            try
            {
                step();
            }
            catch (Exception error) when (!isAnswered)
            {
                TrackingEvents.instance?.Error("fb_login_failed");
                Finish(FacebookResult.Failed, error.ToString());
            }
        }
    }

    public void LoginWithPublishPerm(ResultCallback callback, string permission) => Sdk.LogIn([permission], _ => callback(
        Permissions is null ? FacebookResult.Cancelled : Permissions.Count > 0 ? FacebookResult.Success : FacebookResult.Failed));

    public bool NextAskPermissionTimePassed(string permission) => FacebookPermissions.NextAskTimePassed(permission);

    public void ResetAskPermissionTime(string permission) => FacebookPermissions.ResetAskTime(permission, 0);

    public void Logout()
    {
        CheckForLogout = true;
        Sdk.LogOut();
    }

    public void Update()
    {
        if (!CheckForLogout || IsLoggedIn) return;
        CheckForLogout = false;
        // Friends checked for this player must not count for the next, and clearing them first
        // means that OnLoggedOut handlers see none of them.
        ResetValidation();
        OnLoggedOut?.Invoke();
        Options.instance?.EverLoggedOutFromFacebook = true;
    }

    private void OnExpressLogin(SocialAnswer answer)
    {
        if (answer.HasError) Logger.Log("FB Express Login Error: " + answer.Error);
        else if (!IsLoggedIn) Logger.Log("FB Express Login Failure: Access Token could not be retrieved");
        else
        {
            Logger.Log("FB Express Login Success: " + Id);
            LoggedIn();
        }
    }

    private void LoggedIn()
    {
        // Must come before the event: LoginListener.WasEverOnFacebook reads this cookie when
        // OnLoggedIn calls Refresh, which would otherwise show the old state.
        CookieManager.instance?.Set(Cookie.EVER_LOGGED_TO_FB, true, -1);
        OnLoggedIn?.Invoke();
        if (Options.instance is { } options) (options.EverLoggedToFacebook, options.EverLoggedOutFromFacebook) = (true, false);
    }

    private void ReLoginIfExpired(SocialAnswer answer)
    {
        // Both codes must match: 190 with subcode 463 starts a login, 190 with a subcode outside
        // the list does nothing.
        bool isExpired = answer.ErrorCode == AccessTokenErrorCode
            && ACCESS_TOKEN_ERROR_SUBCODES.Contains(answer.Json["error"]["error_subcode"].AsInt);
        // Several requests can fail on the same expired token; while one login is open, the others
        // start none.
        if (!isExpired || PendingReLogin) return;
        PendingReLogin = true;
        Login(result =>
        {
            PendingReLogin = false;
            // Who declines is logged out. The game's server lets nobody in with a login that the network has ended.
            if (result == FacebookResult.Cancelled) Logout();
        });
    }
}
