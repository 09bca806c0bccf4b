namespace Noxa;

/// <summary>A story on its way to the player's page in the social network.</summary>
public interface IOpenGraphCall
{
    /// <summary>How often it was posted again.</summary>
    int Counter { get; set; }

    string GraphCall { get; }

    GraphMethod HttpMethod { get; }

    IReadOnlyDictionary<string, string>? FormData { get; }

    void Post();

    void BasicCallback(FacebookResult result);
}
