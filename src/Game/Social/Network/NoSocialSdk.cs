/*
 * Stands in when the Facebook constructor is given no library, so its other code needs no null
 * checks. Calls that take an answer get the same refusal at once, before they return; Init alone
 * never calls back.
 */
namespace Noxa;

/// <summary>For builds without a social network: it never gets ready, and refuses whatever is asked all the same.</summary>
internal sealed class NoSocialSdk : ISocialSdk
{
    private static readonly SocialAnswer Refusal = new(Error: "not supported");

    public bool IsInitialized => false;

    public SocialToken? Token => null;

    public string GraphApiVersion { get; set; } = "";

    public ShareDialogMode ShareDialogMode { get; set; }

    /// <summary>
    /// False lets Facebook.Init clear its progress flag and end without waiting for the timeout.
    /// </summary>
    public bool Init(Action onComplete) => false;

    public void ActivateApp()
    {
    }

    /// <summary>
    /// The refusal has an error but isn't cancelled, so IsDone is false and Status reads "error".
    /// </summary>
    public void RetrieveLoginStatus(Action<SocialAnswer> callback) => callback(Refusal);

    public void LogIn(IReadOnlyList<string> permissions, Action<SocialAnswer?> callback) => callback(Refusal);

    public void LogOut()
    {
    }

    public void Graph(string path, GraphMethod method, IReadOnlyDictionary<string, string>? form, Action<SocialAnswer> callback) =>
        callback(Refusal);

    public void SendRequest(GameRequest request, Action<SocialAnswer> callback) => callback(Refusal);

    public void Share(string link, string? recipient, Action<SocialAnswer> callback) => callback(Refusal);

    public void Pay(string product, string action, int quantity, string requestId, Action<SocialAnswer> callback) => callback(Refusal);
}
