/*
 * Builds picture addresses for the social network and tells from an address which AvatarType it
 * has. Loading, merging and changing an avatar all pass through UpdateAvatarData, which keeps a
 * profile's address and type in step.
 */
using System.Globalization;

namespace Noxa;

/// <summary>Where the pictures of people come from.</summary>
public sealed partial class PlayerProfiles
{
    /// <summary>Leads nowhere, for builds without a network.</summary>
    private const string NoGraph = "https://graph.social.invalid/";

    private const string ClientTokenKey = "facebook.client_token";
    private const string ExternalPath = "/external/";

    /// <summary>Stands for the picture of the social network, whatever its address.</summary>
    private const string FromSocialNetwork = "fb";
    private const int DefaultResolution = 64;

    /// <summary>
    /// A configured address must end in a slash, as the id is put right behind it.
    /// </summary>
    private static string GraphEndpoint => Config.instance?.GetString("facebook.graph_url") is { Length: > 0 } url ? url : NoGraph;

    public string GetFBAvatarUrl(FacebookId facebookId, int resolution)
    {
        string size = resolution.ToString(CultureInfo.InvariantCulture);
        string url = $"{GraphEndpoint}{facebookId}/picture?type=square&width={size}&height={size}";
        string? token = Config.instance?.GetString(ClientTokenKey);
        return string.IsNullOrEmpty(token) ? url : $"{url}&access_token={token}";
    }

    /// <summary>
    /// Stored addresses are compared with the endpoint configured now, so changing that can turn an
    /// EXTERNAL picture into a CUSTOM one.
    /// </summary>
    public AvatarType GetAvatarTypeFromURL(string? url) =>
        url is not null && (url.Contains(ExternalPath) || url.StartsWith(GraphEndpoint, StringComparison.Ordinal))
            ? AvatarType.EXTERNAL
            : AvatarType.CUSTOM;

    private void UpdateAvatarData(FriendProfile profile)
    {
        // Both texts are tested before the id: "" and "fb" are replaced only when there is a valid
        // id to ask for.
        if (profile.AvatarUrl is "" or FromSocialNetwork && profile.FacebookId.IsValid)
            profile.AvatarUrl = GetFBAvatarUrl(profile.FacebookId, DefaultResolution);
        if (profile.AvatarUrl.Length > 0) profile.AvatarType = GetAvatarTypeFromURL(profile.AvatarUrl);
    }
}
