using System.Text;
using Noxa.Backend.Internal;

namespace Noxa.Backend;

/// <summary>
/// Turns each call into a form, and each answer into what it says: first the call's own members, then the sections that any answer may
/// bring, last the callback.
/// </summary>
public sealed partial class ApiSession : IApiSession
{
    public enum ApiVariant
    {
        /// <summary>The page around the game has logged the player in, and the browser keeps the session.</summary>
        Web = 0,
        Mobile = 1,
    }

    private const string SaltPrefix = "QuillmereT";
    private const string SessionCookie = "sessionid=";
    private const int LoggedOut = 403;

    private readonly IRequestSender Sender;
    private readonly CookieStore CookieStore;
    private readonly ITrackingEvents Tracking;
    private readonly ApiVariant Variant;
    private readonly string ApiKey;
    private readonly string AppVersion;
    private readonly string AppPlatform;
    private readonly HashGenerator HashGenerator = HashGenerator.CreateWithPrefix(SaltPrefix);
    private readonly StringBuilder ParameterBuilder = new();
    private readonly Dictionary<long, Call> ActiveRequests = [];
    private string LocalGuid;
    private long NextRequestId = 1;
    private IResponseHandler? ResponseHandler;
    private IResponseManipulator? ResponseManipulator;

    public ApiSession(
        IRequestSender sender, CookieStore cookieStore, ITrackingEvents tracking, string apiKey, string localGuid, ApiVariant apiVariant,
        string appVersion, string platform)
    {
        (Sender, CookieStore, Tracking, Variant) = (sender, cookieStore, tracking, apiVariant);
        IsLoggedIn = apiVariant == ApiVariant.Web;
        (ApiKey, LocalGuid, AppVersion, AppPlatform) = (apiKey, localGuid, appVersion, platform.ToLowerInvariant());
    }

    public bool IsLoggedIn { get; private set; }

    private IResponseHandler Handler => ResponseHandler ?? throw new InvalidOperationException("Nobody takes the answers.");

    public void SetResponseHandler(IResponseHandler handler) =>
        ResponseHandler =
            ResponseHandler is null ? handler : throw new InvalidOperationException("ApiSession already has a handler assigned.");

    public void SetResponseManipulator(IResponseManipulator manipulator) => ResponseManipulator = ResponseManipulator is null
        ? manipulator
        : throw new InvalidOperationException("ApiSession already has a manipulator assigned.");

    public void ParseAndTriggerResponse(JsonNode data) => ProcessCommonResponses("", data);

    public void ChangeGuid(string newGuid) => LocalGuid = newGuid;

    public void OnFBLoggedIn() => Sender.ClearOverride(LoginPath);

    private long Send(string path, IEnumerable<(string Name, string? Value)> fields, Call call)
    {
        if (call.Hash == "") call.Hash = HashGenerator.GetNextHash();
        return Dispatch(path, call.HasForm ? Encode(call.Hash, fields) : null, call);
    }

    private long Dispatch(string path, byte[]? form, Call call)
    {
        (call.Id, call.Player, call.Path, call.Form) = (NextRequestId++, player, path, form);
        call.Endpoint = path[(path.LastIndexOf('/') + 1)..];
        ActiveRequests.Add(call.Id, call);
        if (call.IsBooked) call.Sent = new SentCall(path, call.Hash, Encoding.UTF8.GetString(form!));
        // What the server books goes out only when a later start will know of it.
        if (call.IsBooked && ResponseHandler is { } handler) handler.WhenKept(() => HandOver(call));
        else HandOver(call);
        return call.Id;
    }

    private void HandOver(Call call)
    {
        if (!ActiveRequests.ContainsKey(call.Id)) return;
        (call.IsHandedOver, call.Session) = (true, session);
        // What goes out again after a login may get the answer that was written the first time.
        if (call.Turn == 0) call.Turn = ++turn;
        isAccountGone = !call.IsLogin && (isAccountGone || call.EndsAccount);
        Sender.Send(call.Id, call.Path, call.HasForm ? call.Hash : null, call.Form, call.IsBlocking, call.IsImmediate, Complete);
    }

    private byte[] Encode(string hash, IEnumerable<(string Name, string? Value)> fields)
    {
        ParameterBuilder.Clear();
        foreach (var (name, value) in fields.Prepend(("version", AppVersion)).Prepend(("platform", AppPlatform)).Prepend(("hash", hash)))
        {
            if (ParameterBuilder.Length > 0) ParameterBuilder.Append('&');
            ParameterBuilder.Append(URLUtils.EncodeURL(name)).Append('=').Append(URLUtils.EncodeURL(value));
        }
        return Encoding.UTF8.GetBytes(ParameterBuilder.ToString());
    }

    private void Complete(
        long id, Result result, byte[]? sentData, long responseCode, string? response, IReadOnlyDictionary<string, string>? responseHeaders)
    {
        if (!ActiveRequests.TryGetValue(id, out var call) || (responseCode == LoggedOut && HoldBack(call))) return;
        ActiveRequests.Remove(id);
        // A game that is killed in the middle of an answer must not keep half of it.
        Handler.Together(Take);

        void Take()
        {
            result = result == Result.Finished ? Read(call, response, responseHeaders) : call.Fail();
            if (call.IsLogin) SendHeldBack();
            else if (call.EndsAccount) isAccountGone = result == Result.Finished;
            call.Info.Guarded(() => call.Info!(call.Hash, sentData, responseCode, id));
            call.Callback.Guarded(() => call.Report!(id, result));
        }
    }

    /// <summary>An answer that is not what it should be counts as a failed call: whoever waits for it must hear of it.</summary>
    private Result Read(Call call, string? response, IReadOnlyDictionary<string, string>? responseHeaders)
    {
        var answer = DtoParser.TryParseResponse(response);
        if (!answer.IsObject && (call.IsBooked || !string.IsNullOrEmpty(response)))
        {
            Logger.LogError($"The answer to {call.Endpoint} is no object: {response}");
            return call.Fail();
        }
        var result = Result.Finished;
        bool isOvertaken = answer.IsObject && IsOvertaken(call);
        if (answer.IsObject) NoteTurn(call);
        // Who has signed in since stays.
        if (isOvertaken && call.IsLogin) return result;
        try
        {
            if (call.IsLogin) TakeSession(responseHeaders);
            if (call.OnAnswer is not null && !isOvertaken) result = call.OnAnswer(answer);
        }
        catch (Exception error)
        {
            Logger.LogException(error);
            result = Result.Failed;
        }
        bool isWhole = !call.HasCommonSections || ProcessCommonResponses(call.Endpoint, answer, isOvertaken);
        return isWhole || call.IsBooked ? result : Result.Failed;
    }

    /// <summary>A call that is under way.</summary>
    /// <param name="callback">The caller's own, which tells whether they still are there.</param>
    /// <param name="report">Calls it.</param>
    private sealed class Call(Delegate? callback, Action<long, Result>? report)
    {
        public Call(ResponseDelegate? callback) : this(callback, callback is null ? null : new Action<long, Result>(callback))
        {
        }

        public long Id { get; set; }

        /// <summary>Who was logged in when it was made, or first after that.</summary>
        public PlayerId Player { get; set; }

        /// <summary>In which it went out.</summary>
        public int Session { get; set; }

        /// <summary>The higher, the later it first went out.</summary>
        public long Turn { get; set; }

        public string Path { get; set; } = "";

        public byte[]? Form { get; set; }

        public string Hash { get; set; } = "";

        /// <summary>The last part of the path.</summary>
        public string Endpoint { get; set; } = "";

        public Delegate? Callback => callback;

        public Action<long, Result>? Report => report;

        public RequestInfoDelegate? Info { get; init; }

        public bool IsBlocking { get; init; } = true;

        public bool IsImmediate { get; init; }

        /// <summary>
        /// The server books what it is told, and the device then forgets it. Only the server's own answer proves that, not the page of a
        /// hotel's network; and once it has come, a bad section in it must not make the device tell the same again.
        /// </summary>
        public bool IsBooked { get; init; }

        /// <summary>Only of a call that is booked.</summary>
        public SentCall? Sent { get; set; }

        public bool HasForm { get; init; } = true;

        public bool IsLogin { get; init; }

        /// <summary>The server forgets the player, or at least this installation.</summary>
        public bool EndsAccount { get; init; }

        /// <summary>The queue of calls has it.</summary>
        public bool IsHandedOver { get; set; }

        /// <summary>It waits for a login.</summary>
        public bool IsHeldBack { get; set; }

        /// <summary>A refusal is meant for the call itself.</summary>
        public bool IsSentAgain { get; set; }

        public bool HasCommonSections { get; init; } = true;

        /// <summary>Of calls whose answers tell how one thing stands as a whole.</summary>
        public string? Subject { get; init; }

        /// <summary>The answer's own members also tell what the player has got by it, and nobody says that again.</summary>
        public bool BringsGoods { get; init; }

        /// <summary>Reads the call's own members and decides how it went.</summary>
        public Func<JsonNode, Result>? OnAnswer { get; init; }

        public Func<Result>? OnFailure { get; init; }

        public Result Fail() => OnFailure?.Invoke() ?? Result.Failed;
    }
}
