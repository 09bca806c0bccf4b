/*
 * Carries one story through posting, asking for permission and posting again. Post hands the call
 * to the network with BasicCallback, which ends the matter, repeats the post or opens a login for
 * the publish permission. That login's callback repeats the post or resets the time for asking.
 */
namespace Noxa;

/// <summary>Posts a story, and asks for the permission to do so unless the player has lately refused it.</summary>
/// <param name="actionsName">What the player did.</param>
/// <param name="formData">What they did it to.</param>
public sealed class OpenGraphCall(string actionsName, IReadOnlyDictionary<string, string> formData) : IOpenGraphCall
{
    private const string ActionAppPrefix = "quillmeretales";
    private const string Publish = FacebookPermissions.Post.Publish;

    public int Counter { get; set; }

    public string GraphCall => $"me/{ActionAppPrefix}:{actionsName}";

    public GraphMethod HttpMethod => GraphMethod.POST;

    public IReadOnlyDictionary<string, string> FormData => formData;

    /// <summary>
    /// Must be set before Post or either callback runs; only CanPublish copes with null.
    /// </summary>
    private static IFacebook Network => Facebook.instance!;

    public static bool CanPublish() => Facebook.instance is { IsLoggedIn: true, Permissions: { } granted } && granted.Contains(Publish);

    public void Post() => Network.PostToWall(this, BasicCallback);

    public void BasicCallback(FacebookResult result)
    {
        bool mayAsk = Network.NextAskPermissionTimePassed(Publish);
        if (result == FacebookResult.Cancelled && !mayAsk) Network.ResetAskPermissionTime(Publish);
        if (result != FacebookResult.Failed || !mayAsk) return;
        // With the permission already granted a login would gain nothing, so the post is simply
        // repeated.
        if (CanPublish()) PostAgain();
        else Network.LoginWithPublishPerm(OnAskPermissionCallback, Publish);
    }

    public override string ToString() =>
        $"{HttpMethod}->{GraphCall} params: {string.Join(';', formData.Select(entry => $"{entry.Key}={entry.Value}"))}";

    private void OnAskPermissionCallback(FacebookResult result)
    {
        // Goes by the permissions now held, not by the login's result.
        if (CanPublish()) PostAgain();
        else Network.ResetAskPermissionTime(Publish);
    }

    private void PostAgain()
    {
        // Raised before posting, so the call handed over already carries the new count, 1 at the
        // first repeat.
        Counter++;
        Post();
    }
}
