namespace Noxa;

public enum GraphMethod
{
    GET,
    POST,
    DELETE,
}

public enum ShareDialogMode
{
    Automatic,
    Native,
    Web,
    Feed,
}

/// <summary>Who is logged in at the network, and what they have allowed.</summary>
public sealed record SocialToken(string Text, string UserId, IReadOnlyList<string> Permissions)
{
    /// <summary>Whoever reads a log must not be able to play as this person.</summary>
    public override string ToString() => UserId;
}

/// <summary>What the network's dialog shall offer to send.</summary>
public sealed record GameRequest(string Title, string Message, string? Data)
{
    /// <summary>None lets the player choose.</summary>
    public IReadOnlyList<string>? Recipients { get; init; }

    /// <summary>None leaves the number open.</summary>
    public int? MaxRecipients { get; init; }

    /// <summary>None for a request that is about no thing.</summary>
    public FacebookRequestType? ActionType { get; init; }

    public string? ObjectId { get; init; }
}

/// <summary>The library through which a social network is reached. Every call answers once, on the main thread.</summary>
public interface ISocialSdk
{
    bool IsInitialized { get; }

    /// <summary>None while nobody is logged in.</summary>
    SocialToken? Token { get; }

    string GraphApiVersion { get; set; }

    ShareDialogMode ShareDialogMode { get; set; }

    /// <returns>False when this build has no network; the callback never comes then.</returns>
    bool Init(Action onComplete);

    void ActivateApp();

    /// <summary>Takes up the login of an earlier run, without a dialog.</summary>
    void RetrieveLoginStatus(Action<SocialAnswer> callback);

    void LogIn(IReadOnlyList<string> permissions, Action<SocialAnswer?> callback);

    void LogOut();

    void Graph(string path, GraphMethod method, IReadOnlyDictionary<string, string>? form, Action<SocialAnswer> callback);

    void SendRequest(GameRequest request, Action<SocialAnswer> callback);

    /// <param name="link">What is shared.</param>
    /// <param name="recipient">On whose page it appears; none for the player's own.</param>
    /// <param name="callback">Gets the outcome.</param>
    void Share(string link, string? recipient, Action<SocialAnswer> callback);

    void Pay(string product, string action, int quantity, string requestId, Action<SocialAnswer> callback);
}
