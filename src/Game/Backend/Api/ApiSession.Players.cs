/*
 * Sends requests between players, fetches avatars, changes the profile and removes accounts.
 * Invitations, asking and helping go to one path, where only the number in "code" tells them
 * apart. Asking, helping and the request center share a subject, so an answer that a later one of
 * them has overtaken no longer changes the list of requests.
 */
using Noxa.Backend.Internal;

namespace Noxa.Backend;

/// <summary>Friends, the team, and the player's own profile.</summary>
public sealed partial class ApiSession
{
    private const string RequestPath = "api/request", CenterPath = "api/requestCenter";

    /// <summary>What a request between players is about.</summary>
    private enum RequestCode
    {
        /// <summary>
        /// Code writes these numbers into the form, so a changed value would be another request to
        /// the server.
        /// </summary>
        Invitation = 1,
        AcceptedInvitation = 2,
        AskForItem = 3,
        Help = 4,
    }

    /// <summary>
    /// All friends go into one field as the text of a JSON array, so many invitations cost one
    /// call.
    /// </summary>
    public long Request(PlayerId senderId, IEnumerable<FacebookId> targetFbIds, ResponseDelegate? responseDelegate)
    {
        string friends = JsonNode.NewArray(targetFbIds.Select(friend => (JsonNode)friend.Id)).ToString();
        return Send(RequestPath, [("sender_id", senderId.ToString()), ("fbIds", friends), Code(RequestCode.Invitation)],
            new Call(responseDelegate));
    }

    public long InviteRequest(PlayerId inviterId, PlayerId invitedId, ResponseDelegate? responseDelegate) => Send(
        RequestPath, [("sender_id", inviterId.ToString()), ("invitedUser", invitedId.ToString()), Code(RequestCode.AcceptedInvitation)],
        new Call(responseDelegate));

    /// <summary>
    /// If this goes out as turn 5 and a center call with turn 6 is answered first, the answer to
    /// this one is overtaken and its "requests" section is left out.
    /// </summary>
    public long AskForItem(ProductId itemId, ResponseDelegate? responseDelegate) =>
        Send(RequestPath, [("itemId", itemId.ToString()), Code(RequestCode.AskForItem)],
            new Call(responseDelegate) { IsBlocking = false, Subject = CenterPath });

    /// <summary>
    /// Being booked, its answer outdates all that went out before it came. With turn 9 as the last
    /// one out, the subject moves to 10, and plain answers to turns up to 9 are old news.
    /// </summary>
    public long HelpFriend(ProductId itemId, PlayerId friendId, ResponseDelegate? responseDelegate) => Send(
        RequestPath, [("userId", friendId.ToString()), ("itemId", itemId.ToString()), Code(RequestCode.Help)],
        new Call(responseDelegate) { IsBlocking = false, IsBooked = true, Subject = CenterPath });

    /// <summary>
    /// Without get it is a plain question with no fields of its own. With get it collects: it is
    /// booked, and its answer is read even when overtaken, because it brings goods. The amount is
    /// not sent, only handed back to the callback.
    /// </summary>
    public long RequestCenter(bool get, ProductId itemId, int itemAmount, RequestCenterResponseDelegate? responseDelegate) => Send(
        CenterPath, get ? [("itemId", itemId.ToString()), ("get", "1")] : [],
        new Call(responseDelegate, (id, result) => responseDelegate!(id, result, itemId, itemAmount))
        {
            IsBlocking = false,
            IsBooked = get,
            Subject = CenterPath,
            BringsGoods = get,
            OnAnswer = answer =>
            {
                if (DtoParser.ReadArray(answer, "next_requests", NextRequestDto.FromJson) is { } requests)
                    Handler.HandleNextRequests(requests);
                return Result.Finished;
            },
        });

    public long Avatars(ResponseDelegate? responseDelegate) => Send("api/avatars", [], new Call(responseDelegate)
    {
        IsBlocking = false,
        HasCommonSections = false,
        OnAnswer = answer =>
        {
            // The answer itself is the collection, without a member around it, so its own count
            // tells whether there is anything to hand on.
            if (answer.Count > 0) Handler.HandleAvatars(AvatarsDto.FromJson(answer));
            return Result.Finished;
        },
    });

    /// <summary>
    /// There is no callback; the caller learns the outcome only from the status code given to
    /// requestInfoDelegate.
    /// </summary>
    public long Profile(string? name, string? avatar, RequestInfoDelegate? requestInfoDelegate) =>
        Send("api/profile", [.. Given("name", name), .. Given("avatar", avatar)], new Call(null)
        {
            IsBlocking = false,
            HasCommonSections = false,
            Info = requestInfoDelegate,
        });

    public long RemoveAccount(AccountRemovalType removalType, RemoveAccountResponseDelegate? responseDelegate)
    {
        // An unknown type throws before Send, so no call is left registered.
        string source = removalType switch
        {
            AccountRemovalType.Apple => "apple",
            AccountRemovalType.Devices => "devices",
            _ => throw new ArgumentOutOfRangeException(nameof(removalType), "Unknown account removal type!"),
        };
        bool revoked = false;
        // Only removing by devices ends the account. From its handover on, a refused call no
        // longer asks for a new login; Complete lifts that again if the removal fails.
        return Send("api/removeAccount", [("source", source)],
            new Call(responseDelegate, (id, result) => responseDelegate!(id, result, revoked))
            {
                IsImmediate = true,
                EndsAccount = removalType == AccountRemovalType.Devices,
                OnAnswer = answer =>
                {
                    // Read before the callback runs; after a failure it stays false.
                    revoked = answer["revoked"].AsBool;
                    return Result.Finished;
                },
            });
    }

    private static (string, string?) Code(RequestCode code) => ("code", ((int)code).ToString());
}
