/*
 * Lets players and the scenario's friends ask for items, collects the help of others and hands the
 * items over. Wishes lie in the asker's notes, at most one for each kind of item, along with the
 * time of the next permitted ask. Take handles one request by its code, while the request center
 * first hands over, then lets the friends act, then lists. Time passes only through calls: the
 * friends' asking and helping is caught up whenever the center is opened.
 */
namespace Noxa.Server;

/// <summary>The team's members ask for items and help each other.</summary>
public sealed class Requests : Feature
{
    private const string Section = "requests";

    /// <summary>
    /// The numbers arrive in the call's "code". Sent and Help also serve as the bounds in Take, so
    /// a code added outside them needs the bounds changed as well.
    /// </summary>
    private enum Code
    {
        Sent = 1,
        Invited = 2,
        Ask = 3,
        Help = 4,
    }

    /// <summary>
    /// Without the section in the scenario the plan is empty, and Kind refuses every item.
    /// </summary>
    private RequestPlan Plan => Scenario.Read<RequestPlan>(Section) ?? new RequestPlan([]);

    public override void Map(Routes routes)
    {
        routes.Api("api/request", Take);
        routes.Api("api/requestCenter", call =>
        {
            // This has to come before List, which raises Seen: the player is given what the
            // previous list showed, not help that has come in since.
            if (call.Flag("get")) HandOver(call.Account, call.Int("itemId"));
            LetFriendsAct();
            List(call);
            call.Answer["next_requests"] = Plan.Items.Select(kind => new
            {
                itemId = kind.Id, itemAmount = kind.Amount, timeleft = Realm.SecondsUntil(NextAsk(call.Account, kind.Id)),
                waitTime = kind.WaitSeconds,
            });
        });
        routes.Control("ask", call => Open(Realm.Account(call.Long("friend")), Kind(call.Int("item"))));
        routes.Control("help", call =>
        {
            long friend = Realm.Account(call.Long("friend")).Id;
            foreach (var wish in Realm.Addressees(call).Where(account => account.Id != friend).SelectMany(WishesOf)) wish.Help(friend);
        });
    }

    private static List<Wish> WishesOf(Account account) => account.Notes.Of<Wishes>().Open;

    private static Wish? FindWish(Account account, int item) => WishesOf(account).Find(wish => wish.Item.Id == item);

    /// <summary>
    /// An item never asked for yields the earliest possible date, so a first ask is never too
    /// early.
    /// </summary>
    private static DateTime NextAsk(Account account, int item) => account.Notes.Of<Wishes>().NextAsk.GetValueOrDefault(item);

    private Askable Kind(int item) =>
        Plan.Items.FirstOrDefault(kind => kind.Id == item) ?? throw Refusal.Unknown("Nobody can ask for that.");

    private void Take(PlayerCall call)
    {
        switch ((Code)call.Int("code", (int)Code.Sent, (int)Code.Help))
        {
            case Code.Sent:
                Invitations.NoteSent(call);
                break;
            case Code.Invited:
                Realm.Feature<Invitations>().Accept(call);
                break;
            case Code.Ask:
                var kind = Kind(call.Int("itemId"));
                // An open wish blocks a new one even when the waiting time is over.
                if (FindWish(call.Account, kind.Id) is not null || Now < NextAsk(call.Account, kind.Id))
                    throw Refusal.Unacceptable("It is too early to ask again.");
                Open(call.Account, kind);
                break;
            case Code.Help:
                var friend = Realm.Account(call.Long("userId"));
                if (friend == call.Account) throw Refusal.Unacceptable("Nobody helps themselves.");

                // The others may have been quicker, which is no fault of this helper.
                FindWish(friend, call.Int("itemId"))?.Help(call.Account.Id);
                break;
        }
        List(call);
    }

    private void Open(Account account, Askable kind)
    {
        // An older wish for the same item is dropped together with its helpers. Players get here
        // only without one, but the friends and the "ask" control replace theirs.
        WishesOf(account).RemoveAll(wish => wish.Item.Id == kind.Id);
        WishesOf(account).Add(new Wish(new Item(kind.Id, kind.Amount), kind.Required, Now));
        account.Notes.Of<Wishes>().NextAsk[kind.Id] = Now.AddSeconds(kind.WaitSeconds);
    }

    /// <summary>The game grants the item on any answer but a refusal.</summary>
    private void HandOver(Account account, int item)
    {
        var wish = FindWish(account, item);
        // A wish that comes in pieces pays out what was seen but not yet received: with Seen 3 and
        // Received 1 it gives 2, and Received becomes 3. Other wishes pay the whole item, once
        // they are met.
        if (wish is null || !(wish.ComesInPieces ? wish.Received < wish.Seen : wish.IsMet)) throw Refusal.Unacceptable("Nothing is ready.");
        Realm.Give(account, wish.ComesInPieces ? wish.Item with { Amount = wish.Seen - wish.Received } : wish.Item);
        wish.Received = wish.ComesInPieces ? wish.Seen : wish.Required;
        // A wish in pieces stays open until all that it requires has been received.
        if (wish.Received >= wish.Required) WishesOf(account).Remove(wish);
    }

    /// <summary>The scenario's friends ask whenever they may, and help the players one after the other.</summary>
    private void LetFriendsAct()
    {
        var (plan, friends) = (Plan, Realm.Feature<Friends>().All.ToArray());
        foreach (var (friend, entry) in friends)
            foreach (var kind in plan.Items.Where(kind => entry.Asks?.Contains(kind.Id) == true && Now >= NextAsk(friend, kind.Id)))
                Open(friend, kind);
        if (plan.SecondsPerHelp is not { } pace) return;
        // The number of helpers follows from the wish's age: at 60 seconds per help, a wish 150
        // seconds old gets the first two friends. The same friends come up again on later calls,
        // since the count starts from AskedAt each time.
        foreach (var wish in Realm.Players.SelectMany(WishesOf))
            foreach (var (friend, _) in friends.Take((int)((Now - wish.AskedAt).TotalSeconds / pace)))
                wish.Help(friend.Id);
    }

    private void List(PlayerCall call)
    {
        var own = call.Account;
        // Only the player's own wishes are marked as seen, since this answer shows their helpers
        // to the one who may collect. Wishes of others are listed only while they are unmet and
        // this player has not helped.
        foreach (var wish in WishesOf(own)) wish.Seen = wish.Helpers.Count;
        call.Answer["requests"] =
            from asker in Realm.Feature<Profiles>().FriendsOf(own).Prepend(own)
            from wish in WishesOf(asker)
            where asker == own || !(wish.IsMet || wish.Helpers.Contains(own.Id))
            select new
            {
                userId = asker.Id, itemId = wish.Item.Id, itemAmount = wish.Item.Amount,
                wish.Required, wish.Received, friends = wish.Helpers,
            };
    }

    private sealed record Askable(int Id, int Amount, int Required, int WaitSeconds);

    /// <param name="SecondsPerHelp">Without it the scenario's friends help only when a control call says so.</param>
    private sealed record RequestPlan(Askable[] Items, int? SecondsPerHelp = null);

    private sealed class Wishes
    {
        public List<Wish> Open { get; init; } = [];

        /// <summary>
        /// Kept apart from the wishes, so that the waiting time still holds after a wish is
        /// fulfilled and removed.
        /// </summary>
        public Dictionary<int, DateTime> NextAsk { get; init; } = [];
    }
}
