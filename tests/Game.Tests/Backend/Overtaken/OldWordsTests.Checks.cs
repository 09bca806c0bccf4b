/*
 * Finds out whether the device has lost or regained something against the player's deeds. Watch
 * runs at the end of a frame and compares counts with those it saw last, and the state of team and
 * mine with what the player's steps have noted. CompareAccounts and CompareGoods set the device
 * against the server's accounts once the calls have come to rest. Faults go through Blame, which
 * only writes them down so that the run goes on; AssertAllIsWell fails the test later, with the
 * diary beneath them.
 */
using System.Text;
using Noxa.GoldMineFeature;
using Noxa.Server;
using Noxa.Tests.Online;

namespace Noxa.Tests.Backend;

/// <summary>What the player would notice.</summary>
public sealed partial class OldWordsTests
{
    private const int CoinsPerMedal = 5;
    private const string NewName = "Player ";
    private const double LongestWait = 600;

    private readonly Dictionary<string, int> highest = [];
    private readonly HashSet<(long Player, string Name)> names = [];
    private readonly Dictionary<ProductId, int> paid = [];
    private readonly HashSet<string> blamed = [];
    private readonly List<string> faults = [];
    private int moves, lostMoves;
    private long watched, nextGoldAt;
    private string? ownName;

    /// <summary>Answers for the server, whose clock goes with the game's, and notes what it takes for what it sells.</summary>
    private Reply Answer(TestCall call)
    {
        // The server reckons from the machine's clock, so the shift is set anew before a call is
        // answered.
        backend.Use(realm => realm.Ledger.ClockShift = UtcNow - DateTime.UtcNow);
        if (call.Path == "api/request") return CountHelps(() => backend.Answer(call));
        if (call.Path != "api/buy") return backend.Answer(call);
        int before = CountGold();
        var reply = backend.Answer(call);
        var item = new ProductId(int.Parse(call["itemId"]));
        // Measured by the balance, so a refusal adds 0, while 2000 before and 1991 after add 9. It
        // counts even if the answer is then lost.
        paid[item] = paid.GetValueOrDefault(item) + before - CountGold();
        return reply;

        int CountGold() => backend.Use(realm => realm.Accounts.Sum(account => account.Gold));
    }

    private void Watch()
    {
        // Counts belong to an account; kept over a change of person they would seem to fall.
        if (watched != Me)
        {
            Note($"It is {Me}");
            highest.Clear();
            helped.Clear();
            emptied.Clear();
            (watched, nextGoldAt, ownName) = (Me, 0, null);
        }
        // What the last run has left for the map may be older than its last count.
        if (isUpToDate && Services.Coins.HasCurrentEvent) Rises("coins", Services.Coins.TotalAmount);
        if (isUpToDate && Services.SpecialItems.HasCurrentEvent) Rises("special items", Services.SpecialItems.TotalAmount);
        Rises("nightcaps", Profiles.GetHatCountForId(Player.Id) ?? 0);
        Rises("level", Progress.CurrentLevel.ToInt());
        if (sale.ProductsDefinitions.Count > 0) Rises("steps of the sale", sale.GetLastIndex());
        var mine = Services.GoldMine;
        // A producing mine counts as 1, so a return to an earlier state is a fall from 1 to 0.
        if (mine.CurrentState != GoldMineState.NotAvailable) Rises("wagons", mine.CurrentState == GoldMineState.Producing ? 1 : 0);
        // Gold fetched at second 10000 with 3600 to the next sets nextGoldAt to 13600. Gold seen
        // before 13540 is blamed; the last minute is let pass.
        if (mine is { CurrentState: GoldMineState.Producing, GoldAvailable: > 0 } && Time.UnixTimestamp < nextGoldAt - TimePeriod.Minute)
            Blame($"{mine.GoldAvailable} gold lies in the mine again.", "gold");
        if (team.GetAllFriendsRequests().Find(request => helped.Contains((request.FriendId, request.Item.Item))) is { } met)
            Blame($"{met.FriendId} asks again for {met.Item.Item}.", "help");
        if (team.GetAllPlayerRequests().FirstOrDefault(own => own.IsReady() && emptied.Contains(own.Item.Item)) is { } taken)
            Blame($"{taken.Item.Item} is there again.", "team");
        if (ownName is not null && profile.GetName() != ownName) Blame($"{ownName} is called {profile.GetName()}.", "name");
    }

    private void Rises(string what, int amount)
    {
        int before = highest.GetValueOrDefault(what);
        if (amount < before) Blame($"The {what} fall from {before} to {amount}.", what);
        // Replaced even after a fall, so 5, 3, 4 is one fall and then a rise.
        highest[what] = amount;
    }

    private void CompareAccounts()
    {
        var account = backend.Use(realm => realm.Account(Me));
        Agree("gold", account.Gold, Player.Gold);
        Agree("coins", ReadNotes(account)["CoinRound"]["amount"].AsInt, Services.Coins.TotalAmount);
        Agree("special items", ReadNotes(account)["ItemRound"]["amount"].AsInt, Services.SpecialItems.TotalAmount);
        Agree("nightcaps", account.Hats.Count, Profiles.GetHatCountForId(Player.Id) ?? 0);
        if (account.Name != profile.GetName()) Blame($"{account.Name} is called {profile.GetName()}.");
        if (account.Name?.StartsWith(NewName) == true && !names.Contains((Me, account.Name))) Blame($"{account.Name} is another's name.");
    }

    private void CompareGoods()
    {
        var notes = backend.Use(realm => realm.Accounts.Select(ReadNotes).ToArray());
        // Divided per round and account, as the tiers are: 12 coins and 9 items make 2 + 1 medals,
        // not 21 / 5 = 4.
        Agree("medals", ((string[])["CoinRound", "ItemRound"]).Sum(round => notes.Sum(note => note[round]["amount"].AsInt / CoinsPerMedal)),
            Inventory.GetItemAmount(Medal));
        // Holds only while lost levels cost no life, which Furnish sees to.
        Agree("lives", Player.MaxLives + sentLives, Player.Lives);
        Agree("gifts of friends", sentGifts, Inventory.GetItemAmount(TeamGift));
        Agree("gold for wands", paid.GetValueOrDefault(Wand), Inventory.GetItemAmount(Wand) * PriceOf(Wand));
        Agree("gold for wagons", paid.GetValueOrDefault(Wagon), notes.Count(note => note["Mine"].Has("emptiedAt")) * PriceOf(Wagon));
        int paidMoves = paid.GetValueOrDefault(Moves) / PriceOf(Moves);
        // With 3 known moves and 2 lost ones, 3 to 5 paid moves pass unchanged; 6 is clamped to 5
        // and blamed.
        Agree("moves", paidMoves, Math.Clamp(paidMoves, moves, moves + lostMoves));
        // The step counts from 0 and "taken" from 1: accounts with 2 and 1 taken make two gifts of
        // step 0 and one of step 1.
        foreach (var (step, gift) in SaleGifts.Index())
            Agree($"gifts of step {step}", notes.Count(note => note["Sale"]["taken"].AsInt > step), Inventory.GetItemAmount(gift));
    }

    private static JsonNode ReadNotes(Account account) => JsonNode.Parse(Encoding.UTF8.GetString(Response.Json(account.Notes).Body));

    private int PriceOf(ProductId product) => Products.Get(product)!.Price;

    private void Agree(string what, int server, int device)
    {
        if (server != device) Blame($"The {what}: {server} on the server, {device} here.");
    }

    private void Note(string deed) => diary.Add($"{RealtimeSinceStartup:F1} {deed}");

    /// <summary>One thing may go wrong after the other, and each is told once.</summary>
    private void Blame(string fault, string? subject = null)
    {
        // Without a subject the text itself decides what counts as told.
        if (!blamed.Add(subject ?? fault)) return;
        Note("!! " + fault);
        faults.Add(fault);
    }

    private void GiveUp(string fault)
    {
        Blame(fault);
        AssertAllIsWell();
    }

    private void AssertAllIsWell() => Assert.True(faults.Count == 0, string.Join('\n', [.. faults, .. diary]));
}
