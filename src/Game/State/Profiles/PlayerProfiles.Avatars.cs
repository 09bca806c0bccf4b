using System.Globalization;

namespace Noxa;

/// <summary>Where the pictures of people come from.</summary>
public sealed partial class PlayerProfiles
{
    private const string GraphHost = "graph.social.invalid";
    private const string GraphEndpoint = "https://" + GraphHost + "/";
    private const string ClientTokenKey = "facebook.client_token";
    private const string ExternalPath = "/external/";

    /// <summary>Stands for the picture of the social network, whatever its address.</summary>
    private const string FromSocialNetwork = "fb";
    private const int DefaultResolution = 64;

    public string GetFBAvatarUrl(FacebookId facebookId, int resolution)
    {
        string size = resolution.ToString(CultureInfo.InvariantCulture);
        string url = $"{GraphEndpoint}{facebookId}/picture?type=square&width={size}&height={size}";
        string? token = Config.instance?.GetString(ClientTokenKey);
        return string.IsNullOrEmpty(token) ? url : $"{url}&access_token={token}";
    }

    public AvatarType GetAvatarTypeFromURL(string? url) =>
        url is not null && (url.Contains(ExternalPath) || url.Contains(GraphHost)) ? AvatarType.EXTERNAL : AvatarType.CUSTOM;

    private void UpdateAvatarData(FriendProfile profile)
    {
        if (profile.AvatarUrl is "" or FromSocialNetwork && profile.FacebookId.IsValid)
            profile.AvatarUrl = GetFBAvatarUrl(profile.FacebookId, DefaultResolution);
        if (profile.AvatarUrl.Length > 0) profile.AvatarType = GetAvatarTypeFromURL(profile.AvatarUrl);
    }
}
