/*
 * Keeps the callbacks it is given and runs them only when told to, so that a test decides when an
 * answer comes and can let it come too late. Note writes the call down and queues its callback;
 * Answer takes the oldest one out and runs it with the given text or error. Init stands apart, as
 * its callback waits for GetReady.
 */
namespace Noxa.Tests.Social;

/// <summary>A network's library that answers each call when, and as, the test says.</summary>
internal sealed class ScriptedSdk : ISocialSdk
{
    /// <summary>
    /// First in, first out; answering when nothing waits throws, which fails the test.
    /// </summary>
    private readonly Queue<Action<SocialAnswer>> waiting = [];
    private Action? onInit;

    /// <summary>What was asked, oldest first.</summary>
    public List<string> Calls { get; } = [];

    public List<GameRequest> Requests { get; } = [];

    public int Unanswered => waiting.Count;

    public bool IsInitialized { get; private set; }

    public SocialToken? Token { get; set; }

    public string GraphApiVersion { get; set; } = "";

    public ShareDialogMode ShareDialogMode { get; set; }

    public static SocialToken TokenWith(params string[] permissions) => new("secret-token", "70", permissions);

    public void GetReady()
    {
        // Set first, so that the callback already finds the library initialized.
        IsInitialized = true;
        onInit?.Invoke();
    }

    /// <summary>Answers the oldest call.</summary>
    public void Answer(SocialAnswer answer) => waiting.Dequeue()(answer);

    public void Answer(string text = "{}", string? error = null) => Answer(new SocialAnswer(text, error));

    public void LetIn(params string[] permissions)
    {
        // The token has to be there before the login's callback runs, and the login must be the
        // oldest call waiting.
        Token = TokenWith(permissions);
        Answer();
    }

    public bool Init(Action onComplete)
    {
        onInit = onComplete;
        return true;
    }

    public void ActivateApp()
    {
    }

    public void RetrieveLoginStatus(Action<SocialAnswer> callback) => Note("status", callback);

    public void LogIn(IReadOnlyList<string> permissions, Action<SocialAnswer?> callback) =>
        Note("login " + string.Join(',', permissions), callback);

    /// <summary>
    /// Nothing waits for an answer here, and the token stays until the test takes it away.
    /// </summary>
    public void LogOut() => Calls.Add("logout");

    public void Graph(string path, GraphMethod method, IReadOnlyDictionary<string, string>? form, Action<SocialAnswer> callback) =>
        Note($"{method} {path} {string.Join(' ', form?.Select(it => $"{it.Key}={it.Value}") ?? [])}".TrimEnd(), callback);

    public void SendRequest(GameRequest request, Action<SocialAnswer> callback)
    {
        Requests.Add(request);
        Note("request", callback);
    }

    public void Share(string link, string? recipient, Action<SocialAnswer> callback) =>
        Note($"share {link} {recipient}".TrimEnd(), callback);

    public void Pay(string product, string action, int quantity, string requestId, Action<SocialAnswer> callback) =>
        Note("pay " + product, callback);

    private void Note(string call, Action<SocialAnswer> callback)
    {
        Calls.Add(call);
        waiting.Enqueue(callback);
    }
}
