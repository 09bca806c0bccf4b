/*
 * Reads, deletes and sends the network's requests between friends. Reading and deleting go through
 * Sdk.Graph, while invitations and gifts go through Sdk.SendRequest, the invitations by way of
 * Invite. The Sdk's answers are reduced to a FacebookResult or a list for the caller. Except when
 * deleting, a failure is also handed to ReLoginIfExpired after the callback, so that an expired
 * token leads to a new login; the failed request itself is not repeated.
 */
using Noxa.Backend;

namespace Noxa;

/// <summary>What friends send each other: lives, pleas for them, and invitations.</summary>
public sealed partial class Facebook
{
    /// <summary>
    /// The callback gets null on failure and an empty list when there are no requests, so callers
    /// must tell the two apart.
    /// </summary>
    public void GetAppRequests(RequestsCallback callback) => Sdk.Graph("/me/apprequests", GraphMethod.GET, null, answer =>
    {
        if (answer.IsDone && answer.Json["data"] is { IsArray: true } requests)
        {
            callback([.. requests.Select(request => new FacebookRequest(
                request["id"].AsText, new FacebookId(request["from"]["id"].AsText), request["message"].AsText,
                request["data"].TextOrNone))]);
            return;
        }
        Logger.LogError($"Facebook apprequests request failed! Cancelled: {answer.Cancelled} Error: {answer.Error}");
        callback(null);
        ReLoginIfExpired(answer);
    });

    public void RemoveAppRequests(IEnumerable<string> facebookRequestId, FinishedCallback? callback) =>
        Sdk.Graph("/?ids=" + string.Join(',', facebookRequestId), GraphMethod.DELETE, null, answer =>
        {
            // Failure is silent: the callback runs on success alone, so nothing should wait for it
            // without another way out.
            if (answer.IsDone) callback?.Invoke();
        });

    public void InviteFriends(string title, string message, string? data, ResultCallback callback) =>
        Invite(new GameRequest(title, message, data) { MaxRecipients = 0 }, callback);

    public void InviteSelectedFriends(string title, string message, string? data, IReadOnlyList<string> friends, ResultCallback callback) =>
        Invite(new GameRequest(title, message, data) { Recipients = friends }, callback);

    public void SendObjectRequest(
        IEnumerable<FacebookId> friends, string title, string message, string data, FacebookRequestType type,
        FacebookRequestObject objectId, ResultCallback callback)
    {
        // A friend without an id becomes an empty string and stays in the list, so recipients keep
        // the number and order of friends.
        string[] recipients = [.. friends.Select(friend => friend.Id ?? "")];
        string listed = string.Join(", ", recipients);
        // Sending lives is the one case that looks up an object. An empty setting, like the other
        // kinds, ends as a null ObjectId below.
        string thing = objectId == FacebookRequestObject.SendLives ? AppConfig.GetString("facebook.life_object_id") : "";
        Logger.Log($"Trying to send request type: {type}, friends: {listed}, object: {objectId}, title: {title}, "
            + $"message: {message}, data: {data}");
        var request = new GameRequest(title, message, data)
        {
            Recipients = recipients, ActionType = type, ObjectId = thing == "" ? null : thing,
        };
        Sdk.SendRequest(request, answer =>
        {
            if (!answer.HasError)
            {
                // An answer without an error is not yet a success: with no request id, nothing
                // counts as sent and the caller hears Cancelled.
                callback(answer.Cancelled || answer.RequestId == "" ? FacebookResult.Cancelled : FacebookResult.Success);
                return;
            }
            callback(FacebookResult.Failed);
            TrackingEvents.instance?.Warning(new Dictionary<string, string>
            {
                ["requestFriends"] = listed,
                ["requestTitle"] = title,
                ["requestMessage"] = message,
                ["requestData"] = data,
                ["requestType"] = type.ToString(),
                ["requestFBObject"] = objectId.ToString(),
                ["error"] = "Can't send request to friends",
                ["rawResult"] = answer.RawText,
            });
            // Comes last, so the caller has its result and the warning is tracked before a login
            // may open.
            ReLoginIfExpired(answer);
        });
    }

    private void Invite(GameRequest request, ResultCallback callback)
    {
        Logger.Log($"Trying to invite friends. Title: {request.Title}, message: {request.Message}, data: {request.Data}");
        Sdk.SendRequest(request, answer =>
        {
            // The error is tested first, so an answer that is both failed and cancelled counts as
            // Failed.
            callback(answer.HasError ? FacebookResult.Failed : answer.Cancelled ? FacebookResult.Cancelled : FacebookResult.Success);
            if (answer.HasError) ReLoginIfExpired(answer);
        });
    }
}
