/*
 * Passes the player's stories and links on to the network library. PostToWall demands the publish
 * permission and turns the library's answer into a FacebookResult. The shares do nothing until
 * Complete has set IsInitialized; LinkShare goes through LinkShareUrl, while FeedShare names a
 * recipient.
 */
namespace Noxa;

/// <summary>What the player shows to others: stories and links.</summary>
public sealed partial class Facebook
{
    private const int MAX_OG_CALL = 3;

    private readonly IShareLinkPlaces ShareLinkPlaces;

    public void PostToWall(IOpenGraphCall ogCall, ResultCallback callback)
    {
        if (Permissions?.Contains(FacebookPermissions.Post.Publish) != true)
        {
            callback(FacebookResult.Failed);
            return;
        }
        // Counters 0 to 2 pass. The counter is only read here, so sending a story doesn't use up a
        // try by itself.
        if (ogCall.Counter >= MAX_OG_CALL) return;
        string data = string.Join(", ", ogCall.FormData?.Select(field => $"{field.Key}={field.Value}") ?? []);
        Logger.Log($"Trying to post OG: {ogCall.GraphCall}, data: {data}");
        // An answer without an error but with empty text still counts as Failed.
        Sdk.Graph(ogCall.GraphCall, ogCall.HttpMethod, ogCall.FormData, answer => callback(
            answer is { IsDone: true, RawText: not "" } ? FacebookResult.Success
            : answer.Cancelled ? FacebookResult.Cancelled : FacebookResult.Failed));
    }

    public void SetShareOptions(ShareDialogMode shareDialogMode) => Sdk.ShareDialogMode = shareDialogMode;

    public void FeedShare(string? id, string linkKey, Action<SocialAnswer> result)
    {
        if (IsInitialized) Sdk.Share(ShareLinkPlaces.Get(linkKey), id, result);
    }

    public void LinkShare(string linkKey, string param, Action<SocialAnswer> result)
    {
        if (IsInitialized) LinkShareUrl(ShareLinkPlaces.Get(linkKey) + param, result);
    }

    public void LinkShareUrl(string url, Action<SocialAnswer> result)
    {
        if (IsInitialized) Sdk.Share(url, null, result);
    }
}
