namespace Noxa.Backend;

/// <summary>
/// The server ends a session whenever it likes, which no player should notice: a call that it refuses for want of a login waits for the
/// next one, and then goes out once more, to the letter.
/// </summary>
public sealed partial class ApiSession
{
    /// <summary>Counts the logins, so that a late word about a former session does not end the newest.</summary>
    private int session;

    /// <summary>It is removed, or about to be. Behind it a login would open a new one, which only a caller may want.</summary>
    private bool isAccountGone;

    private bool IsLoggingIn => ActiveRequests.Values.Any(call => call.IsLogin);

    /// <returns>Whether the call waits for a login. Then nobody hears of the refusal.</returns>
    private bool HoldBack(Call call)
    {
        if (Variant != ApiVariant.Mobile) return false;
        if (call.Session == session)
        {
            IsLoggedIn = false;
            CookieStore.Clear();
        }
        if (call.IsLogin || call.IsSentAgain || isAccountGone) return false;
        (call.IsSentAgain, call.IsHandedOver, call.IsHeldBack) = (true, false, true);
        if (!IsLoggedIn && !IsLoggingIn) Handler.LogInAgain();
        SendHeldBack();
        return true;
    }

    /// <summary>
    /// The login that they have waited for is over. Whoever else it may have brought can't speak for the former player, nor can whom
    /// another login may still bring: it would be over before they go out.
    /// </summary>
    private void SendHeldBack()
    {
        if (IsLoggingIn) return;
        foreach (var call in ActiveRequests.Values.Where(call => call.IsHeldBack).OrderBy(call => call.Id).ToArray())
        {
            call.IsHeldBack = false;
            if (IsLoggedIn && (!call.Player.IsValid || call.Player == player)) HandOver(call);
            // Who couldn't log in has heard nothing about the call itself.
            else Complete(call.Id, Result.Failed, call.Form, NoStatus, null, null);
        }
    }
}
