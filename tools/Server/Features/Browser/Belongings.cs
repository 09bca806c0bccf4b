/*
 * Counts lives, boosters and time without loss of lives in a Bag in the account's notes. BagOf is
 * the way to it and first adds the lives grown since the last look, so no timer is needed.
 * StakeLife takes a life when a level begins and OnWon returns it, so a level costs a life unless
 * it is won. Purchases are converted to single units and then booked like gifts.
 */
namespace Noxa.Server;

/// <summary>Lives and boosters. A device keeps its own; these count only for a player in a browser.</summary>
public sealed class Belongings : Feature
{
    private const int SecondsPerMinute = 60;

    /// <summary>As in the sandbox's settings; the game's own are for a player without a server.</summary>
    private const int SecondsPerLife = 1800;

    private int MaxLives => Catalogue.Setting("life", "max");

    public override void Map(Routes routes) => routes.Api("api/removeItems", call =>
    {
        var (items, id) = (BagOf(call.Account).Items, Catalogue.Product(call.Int("itemId")).Id);
        // The count held is passed as the upper bound, to keep the result from falling below zero.
        items[id] = items.GetValueOrDefault(id) - call.Int("amount", 0, items.GetValueOrDefault(id));
        call.AddUser();
    });

    public override void Describe(PlayerCall call, Dictionary<string, object?> user)
    {
        if (!call.Account.IsInBrowser) return;
        var bag = BagOf(call.Account);
        (user["lives"], user["maxLives"]) = (bag.Lives, MaxLives);
        user["nextRegeneration"] = bag.Lives < MaxLives ? Realm.SecondsUntil(bag.NextLifeAt) : 0;
        user["immortality"] = Realm.SecondsUntil(bag.ImmortalUntil);
        call.Answer["inventory"] = bag.Items.Select(item => new Item(item.Key, item.Value));
    }

    /// <summary>
    /// Two of a product whose own amount is 3 are passed on as 6.
    /// </summary>
    public override void OnBought(Account account, Item item) =>
        OnGiven(account, item with { Amount = item.Amount * Catalogue.Product(item.Id).Amount });

    public override void OnGiven(Account account, Item item)
    {
        if (!account.IsInBrowser || item.Id == ProductId.GoldBar) return;
        var bag = BagOf(account);
        // Lives above the maximum, which life items can bring, are kept.
        if (item.Id == ProductId.FullLives) bag.Lives = Math.Max(bag.Lives, MaxLives);
        else if (Catalogue.Product(item.Id).Category == ProductCategory.LifeItem) bag.Lives += item.Amount;
        else if (Catalogue.Product(item.Id).Category == ProductCategory.ImmortalityItem)
            bag.ImmortalUntil = Now.AddSeconds(Realm.SecondsUntil(bag.ImmortalUntil) + (double)item.Amount * SecondsPerMinute);
        else bag.Items[item.Id] = bag.Items.GetValueOrDefault(item.Id) + item.Amount;
    }

    public override void OnWon(Account account, Win win)
    {
        // The stake is cleared along with its return, so a second win without a new start brings
        // no further life.
        if (!account.IsInBrowser || BagOf(account) is not { IsLifeAtStake: true } bag) return;
        (bag.Lives, bag.IsLifeAtStake) = (bag.Lives + 1, false);
    }

    /// <returns>Whether the player can begin a level.</returns>
    internal bool StakeLife(Account account)
    {
        var bag = BagOf(account);
        // Set anew at each start, so the stake of a level that was not won is gone for good.
        bag.IsLifeAtStake = Now >= bag.ImmortalUntil && bag.Lives > 0;
        if (bag.IsLifeAtStake) bag.Lives--;
        return bag.IsLifeAtStake || Now < bag.ImmortalUntil;
    }

    /// <summary>With the lives that have grown meanwhile.</summary>
    private Bag BagOf(Account account)
    {
        var bag = account.Notes.Of<Bag>();
        // Counting on from the old time keeps the part already waited: 4000 seconds after regrowth
        // began, two lives have come and 400 seconds count towards the third. A new bag starts at
        // the earliest date and so fills at once.
        for (; bag.Lives < MaxLives && Now >= bag.NextLifeAt; bag.NextLifeAt = bag.NextLifeAt.AddSeconds(SecondsPerLife)) bag.Lives++;
        // While lives are full the wait is pushed ahead, so the first life spent takes the whole
        // time to grow back.
        if (bag.Lives >= MaxLives) bag.NextLifeAt = Now.AddSeconds(SecondsPerLife);
        return bag;
    }

    private sealed class Bag
    {
        public int Lives { get; set; }

        public bool IsLifeAtStake { get; set; }

        public DateTime NextLifeAt { get; set; }

        public DateTime ImmortalUntil { get; set; }

        public Dictionary<int, int> Items { get; init; } = [];
    }
}
