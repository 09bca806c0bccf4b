using System.Globalization;
using Noxa.Backend.Internal;

namespace Noxa.Backend;

/// <summary>How the server comes to know who plays.</summary>
public sealed partial class ApiSession
{
    private const string LoginPath = "api/login";
    private const int SecondsAfterFailedLogin = 5;

    private PlayerId player;

    /// <summary>A login has told what time it is at the server.</summary>
    public event Action<DateTime>? OnServerTime;

    public long Login(
        FacebookLoginData fbData, AppleLoginData? appleData, bool immediately, ResponseDelegate? responseDelegate,
        RequestInfoDelegate? requestInfoDelegate)
    {
        (string, string?)[] fields =
        [
            ("token", LoginTokenGenerator.GetForGuid(LocalGuid, ApiKey)),
            .. string.IsNullOrEmpty(fbData.ClassicToken)
                ? Given("limited_token", fbData.LimitedToken)
                : Given("access_token", fbData.ClassicToken),
            .. Given("apple_id_token", appleData?.IdentityToken),
            .. Given("apple_auth_code", appleData?.AuthorizationCode),
            .. Given("apple_name", appleData?.Name),
        ];
        return Send(LoginPath, fields, new Call(responseDelegate)
        {
            IsBlocking = !immediately,
            IsImmediate = immediately,
            Info = requestInfoDelegate,
            IsLogin = true,
            Subject = LoginPath,
            OnAnswer = GreetPlayer,
            OnFailure = KeepNextLoginShort,
        });
    }

    private void TakeSession(IReadOnlyDictionary<string, string>? headers)
    {
        CookieStore.ExtractFromResponseHeaders(headers);
        IsLoggedIn = CookieStore.Cookie.Contains(SessionCookie);
        session++;
        // Only the server's own answer opens a session.
        if (IsLoggedIn && DateTimeOffset.TryParse(headers?.GetValueOrDefault("Date"), CultureInfo.InvariantCulture, out var time))
            OnServerTime?.Invoke(time.UtcDateTime);
    }

    private Result GreetPlayer(JsonNode answer)
    {
        if (!IsLoggedIn) return Result.Finished;
        Sender.ClearOverride(LoginPath);
        if (!answer.IsObject) return Result.Finished;
        player = new PlayerId(answer["id"].AsLong);
        EndCallsOfFormerPlayer();
        // What has waited for the first login speaks for whom it brought.
        foreach (var call in ActiveRequests.Values.Where(call => !call.Player.IsValid)) call.Player = player;
        Handler.HandleLogin(player);
        return Result.Finished;
    }

    /// <summary>
    /// What somebody else has asked for is not this player's, neither the answer nor a call that would only now go out, or once more. What
    /// the server books has a book of its own.
    /// </summary>
    private void EndCallsOfFormerPlayer()
    {
        foreach (var call in ActiveRequests.Values.Where(call => call.Player.IsValid && call.Player != player).ToArray())
            if (!call.IsBooked && !call.IsLogin) GiveUp(call.Id);
    }

    /// <summary>While the server is away, nobody shall wait long for the next try.</summary>
    private Result KeepNextLoginShort()
    {
        Sender.SetOverride(LoginPath, SecondsAfterFailedLogin, 1);
        return Result.Failed;
    }
}
