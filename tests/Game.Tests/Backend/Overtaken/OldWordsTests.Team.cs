/*
 * Plays both sides of the team: friends ask and help straight on the server, while the player
 * asks, helps and takes through the session. The steps fill helped and emptied, from which Watch
 * tells that a settled request has come back. As a friend may act while an answer is on its way, a
 * callback settles something only if friendsDeeds is what it was when the call went out.
 */
using Noxa.Backend;

namespace Noxa.Tests.Backend;

/// <summary>What friends ask for and send.</summary>
public sealed partial class OldWordsTests
{
    private const int HelpsForGift = 2;

    /// <summary>Whose request the player has met, for which item. It comes back only when the friend asks anew.</summary>
    private readonly HashSet<(PlayerId Friend, ProductId Item)> helped = [];

    /// <summary>The player has taken all that friends had sent.</summary>
    private readonly HashSet<ProductId> emptied = [];

    private int friendsDeeds, sentLives, sentGifts;

    private void LetFriendsAct()
    {
        friendsDeeds++;
        int friend = Friends[random.Next(Friends.Length)];
        var item = random.Next(2) == 0 ? TeamGift : ProductId.ExtraEnergy;
        Note($"{friend} asks for {item} and helps");
        // Forgotten before the friend asks, since the request may rightly appear from now on.
        helped.Remove((new PlayerId(friend), item));
        backend.Control("ask", $"friend={friend}&item={item}");
        CountHelps(() =>
        {
            backend.Control("help", $"player={Me}&friend={friend}");
            return true;
        });
        // The new help may make any of the player's requests ready again.
        emptied.Clear();
    }

    /// <summary>Lives come one by one, and all else when enough friends have helped.</summary>
    private T CountHelps<T>(Func<T> help)
    {
        // Counts what the call adds. If the helpers of a wish go from 1 to 2, that is one more
        // life, or for a gift the step to HelpsForGift and so one gift; a third helper adds no
        // gift.
        var (lives, gifts) = Count();
        var result = help();
        var (livesNow, giftsNow) = Count();
        (sentLives, sentGifts) = (sentLives + livesNow - lives, sentGifts + giftsNow - gifts);
        return result;

        (int, int) Count()
        {
            // The friends have the ids 1 to 3, so higher ids are the people who share the device.
            var wishes = backend.Use(realm => realm.Accounts.Where(player => player.Id > Friends.Length)
                .SelectMany(player => ReadNotes(player)["Wishes"]["open"].Items)
                .ToLookup(wish => wish["item"]["id"].AsInt, wish => wish["helpers"].Count));
            return (wishes[ProductId.ExtraEnergy.Id].Sum(), wishes[TeamGift.Id].Count(helpers => helpers >= HelpsForGift));
        }
    }

    private void AskForRequests() => Session.RequestCenter(get: false, ProductId.Invalid, 0, null);

    private void AskTeam()
    {
        if (team.GetAnyReadyItemToAsk() is not { } item) return;
        Note($"Ask for {item.Item}");
        Session.AskForItem(item.Item, (_, result) =>
        {
            if (result == Result.Finished) AskForRequests();
        });
    }

    private void HelpFriend()
    {
        if (team.GetAllFriendsRequests() is not [var request, ..]) return;
        var (friend, item, before) = (request.FriendId, request.Item, friendsDeeds);
        Note($"Help {friend} {item.Item}");
        team.SetHelpUnderWay(friend, item, true);
        team.FriendRequestSent(friend, item);
        Session.HelpFriend(item.Item, friend, (_, result) =>
        {
            Note($"Help {friend} {item.Item}: {result}");
            team.SetHelpUnderWay(friend, item, false);
            if (result == Result.Finished && friendsDeeds == before) helped.Add((friend, item.Item));
        });
    }

    private void TakeFromTeam()
    {
        if (team.GetAllPlayerRequests().FirstOrDefault(own => own.IsReady()) is not { } found) return;
        // A copy, so that the callback works with the numbers the call was made with.
        var request = found with { };
        var (item, before) = (request.Item.Item, friendsDeeds);
        // Lives may be taken in parts: with 3 helpers and 1 life received, 2 are left.
        int amount = ProductHelper.IsLifeProduct(item) ? request.Friends - request.Received : request.Item.Amount;
        Note($"Take {amount} of {item}");
        bool isOver = false;
        Session.RequestCenter(get: true, item, amount, (_, result, _, _) =>
        {
            Note($"Take {item}: {result}");
            isOver = true;
            // A request for lives that still lacks helpers stays open.
            team.ItemReceived(request.Item, remove: request.Friends >= request.Required, request.Friends);
            if (result == Result.Finished && friendsDeeds == before && team.GetPlayerRequest(item)?.IsReady() != true) emptied.Add(item);
        });
        Await(() => isOver);
    }
}
