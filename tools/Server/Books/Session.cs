namespace Noxa.Server;

/// <summary>A login, known by its cookie.</summary>
/// <param name="IsConnected">It came with a token of the social network.</param>
public sealed record Session(long AccountId, string Device, bool IsConnected)
{
    public const string CookieName = "sessionid";

    /// <summary>Stands for the page of a browser build, which never logs in.</summary>
    public const string Browser = "browser";
}
