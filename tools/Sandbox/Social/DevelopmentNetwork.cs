using System.Globalization;
using System.Web;

namespace Noxa.Sandbox;

/// <summary>Stands in for a social network's library: it asks on a sheet, and calls the development server.</summary>
internal sealed class DevelopmentNetwork(NetworkWire wire, IStatePersistence persistence) : ISocialSdk
{
    private const string Document = "Sandbox.Network.dat";
    private const string BrowserAccount = "7003";

    public bool IsInitialized { get; private set; }

    public SocialToken? Token { get; private set; }

    public string GraphApiVersion { get; set; } = "";

    public ShareDialogMode ShareDialogMode { get; set; }

    /// <summary>A stored login holds until the network says otherwise, so it outlasts a start without a connection.</summary>
    public bool Init(Action onComplete)
    {
        Token = JsonNode.TryParse(persistence.Load(Document) ?? "", out var stored) ? Read(stored) : null;
        RetrieveLoginStatus(_ =>
        {
            IsInitialized = true;
            onComplete();
        });
        return true;
    }

    public void ActivateApp()
    {
    }

    public void RetrieveLoginStatus(Action<SocialAnswer> callback)
    {
        if (Token is null) callback(new SocialAnswer());
        else
        {
            Call(GraphMethod.GET, "me", answer =>
            {
                if (answer.ErrorCode != 0) Forget();
                callback(answer);
            });
        }
    }

    public void LogIn(IReadOnlyList<string> permissions, Action<SocialAnswer?> callback)
    {
        // The page around a browser's game knows its visitor already.
        if (Token is null && Platform.IsWeb) Enter(BrowserAccount);
        else if (Token is not { } token) wire.ChooseAccount("Sign in with a test account:", Enter, callback);
        else if (permissions.Except(token.Permissions).Any())
            NetworkSheet.Ask("May the game post stories on your page?", default, () => Enter(token.UserId), callback);
        else NetworkSheet.Ask("You are no longer signed in. Sign in again?", default, () => Enter(token.UserId), callback);

        void Enter(string account) => Call(GraphMethod.POST, "login", answer =>
        {
            if (answer.IsDone)
            {
                Token = Read(answer.Json);
                persistence.Save(Document, answer.RawText);
            }
            callback(answer);
        }, ("account", account), ("permissions", string.Join(',', permissions)));
    }

    public void LogOut()
    {
        if (Token is not null) Call(GraphMethod.POST, "logout", _ => { });
        Forget();
    }

    public void Graph(string path, GraphMethod method, IReadOnlyDictionary<string, string>? form, Action<SocialAnswer> callback) =>
        Call(method, path, callback, form?.Select(it => (it.Key, (string?)it.Value)) ?? []);

    public void SendRequest(GameRequest request, Action<SocialAnswer> callback) => NetworkSheet.Ask(
        $"{request.Title}\n{request.Message}", request.Recipients is { } friends ? NetworkSheet.Recipients(friends) : default,
        () => Call(GraphMethod.POST, "apprequests", callback,
            ("to", string.Join(',', request.Recipients ?? [])), ("title", request.Title), ("message", request.Message),
            ("data", request.Data),
            ("action_type", request.ActionType?.ToString().ToLowerInvariant())),
        callback);

    public void Share(string link, string? recipient, Action<SocialAnswer> callback) => NetworkSheet.Ask(
        $"Share this link?\n{link}", recipient is null ? default : NetworkSheet.Recipients([recipient]),
        () => Call(GraphMethod.POST, "share", callback, ("link", link), ("to", recipient)), callback);

    /// <summary>A real network reads the price from the product's page.</summary>
    public void Pay(string product, string action, int quantity, string requestId, Action<SocialAnswer> callback)
    {
        string id = HttpUtility.ParseQueryString(new Uri(product).Query)["id"]!;
        if (GoldProducts.instance!.Get(new GoldProductId(int.Parse(id, CultureInfo.InvariantCulture))) is not { } sold)
            callback(new SocialAnswer(Error: $"{product} is not for sale."));
        else
            NetworkSheet.Ask($"Test purchase, no money\n{sold.Name} for {sold.Price}", default, () => callback(new SocialAnswer(
                JsonNode.NewObject(("response", JsonNode.NewObject(
                    ("payment_id", requestId), ("amount", sold.Price2.ToString(CultureInfo.InvariantCulture)), ("currency", sold.Currency),
                    ("signed_request", Server.Payments.ReceiptPrefix + requestId)))).ToString())), callback);
    }

    private static SocialToken Read(JsonNode login) =>
        new(login["access_token"].AsText, login["user_id"].AsText, [.. login["permissions"].Select(permission => permission.AsText)]);

    private void Call(GraphMethod method, string path, Action<SocialAnswer> callback, params IEnumerable<(string, string?)> fields) =>
        wire.Call(method, path, callback, [("access_token", Token?.Text), .. fields]);

    private void Forget()
    {
        Token = null;
        persistence.Remove(Document);
    }
}
