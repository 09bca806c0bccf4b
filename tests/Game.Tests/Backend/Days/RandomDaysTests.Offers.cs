using System.Text;
using Noxa.Backend;
using Noxa.Backend.Events;
using Noxa.GoldMineFeature;
using Noxa.Server;
using Noxa.Tests.Online;

namespace Noxa.Tests.Backend;

/// <summary>
/// What a day holds besides levels and wands: ads, payments that come late, the mine, the sale, and disks and servers that refuse.
/// </summary>
public sealed partial class RandomDaysTests : IPendingPurchases
{
    private const int AdGold = 2, PackageGold = 10;

    /// <summary>Frames for which somebody else may hold a file that the player waits for.</summary>
    private const int LongestHold = 300;

    private const string Offers = """
        "adPlaces":[{"name":"levelWinRewarded","reward":{"id":80,"amount":2}}],
        "goldMine":{"dynamiteAfter":[0],"mostGold":5,"secondsPerGold":1},
        "sale":{"seconds":9000000,"products":[{"productIds":[{"id":41,"amount":1}]},{"productIds":[{"id":42,"amount":1}]},
         {"productIds":[{"id":43,"amount":1}]},{"productIds":[{"id":44,"amount":1}]}]}
        """;

    private static readonly ProductId Wagon = new(450), Bonus = new(45);
    private static readonly ProductId[] SaleGifts = [new(41), new(42), new(43), new(44)];
    private static readonly GoldProductId Package = new(31);

    /// <summary>Gold that neither was there from the start nor was spent on wands: by whose it is, and by where it is from.</summary>
    private readonly Dictionary<long, int> otherGold = [];

    private readonly Dictionary<string, int> sources = new() { ["api/endGame"] = 0, ["api/buyItem"] = 0, ["api/buy"] = 0 };

    /// <summary>What the platform has taken and nobody has confirmed.</summary>
    private readonly List<(char Device, long Payer, string Receipt)> payments = [];

    private SpecialSaleService sale = null!;
    private SpecialSaleEvent? knownSale;
    private PendingPurchaseCallback? waiting;
    private int paidPackages, watchedAds, keptAds;
    private bool isBuyingWagon;

    /// <summary>Everybody has their wealth.</summary>
    private volatile bool isCounting;

    bool IPendingPurchases.HasPending => payments.Exists(IsOwn);

    protected override bool HasMine => true;

    protected override IPendingPurchases Payments => this;

    void IPendingPurchases.PurchasePending(PendingPurchaseCallback callback)
    {
        bool isSettling = waiting is not null;
        waiting += callback;
        if (!isSettling) SettlePayments();
    }

    SettledPayment? IPendingPurchases.TakeSettled(GoldProductId? package) => null;

    private bool IsOwn((char Device, long Payer, string Receipt) payment) => payment.Device == device && payment.Payer == Me;

    private void SettlePayments()
    {
        if (!payments.Exists(IsOwn))
        {
            Finish(PendingPurchaseResult.Success);
            return;
        }
        var payment = payments.Find(IsOwn);
        Session.BuyItem(Package, "0.99", "EUR", payment.Receipt, (_, result, _, _) =>
        {
            if (result != Result.Finished)
            {
                Finish(PendingPurchaseResult.Failed);
                return;
            }
            payments.Remove(payment);
            SettlePayments();
        });

        void Finish(PendingPurchaseResult result)
        {
            var callbacks = waiting;
            waiting = null;
            callbacks?.Invoke(result);
        }
    }

    private void FurnishOffers()
    {
        foreach (var product in (ProductId[])[Bonus, .. SaleGifts])
            Products.Set(product, ProductCategory.GameBooster, $"product{product}", WandPrice, 1, Level.Invalid, true);
        Products.Set(Wagon, ProductCategory.UnlockItem, "wagon", 19, 1, Level.Invalid, true);
    }

    private void OpenOffers()
    {
        Services.GoldProducts.Set(Package, new GoldProduct { Id = Package, Name = "gold", Items = [[new GoldProductItem(Bonus, 1)]] });
        PlayerInventory.instance = new PlayerInventory(Session, Inventory);
        (sale, knownSale, isBuyingWagon, waiting) = (new SpecialSaleService(Session), null, false, null);
        LocalSession.CanBuyOffline = () => !isBuyingWagon;
    }

    private void TakeOffer()
    {
        switch (random.Next(100))
        {
            case < 20:
                Session.Poll(null);
                break;
            case < 30:
                wire.IsOut = true;
                break;
            case < 40:
                wire.IsOut = false;
                break;
            case < 55:
                HoldFiles();
                break;
            case < 65:
                devices[device].Held.Clear();
                break;
            case < 80:
                VisitMine();
                break;
            case < 88:
                TakeFromSale();
                break;
            default:
                payments.Add((device, Me, random.Next(3) == 0 ? "a false one" : $"sandbox:{++paidPackages}"));
                // The player goes on meanwhile.
                if (IsOnline && random.Next(3) > 0) ((IPendingPurchases)this).PurchasePending(_ => { });
                break;
        }
    }

    /// <summary>The wagon is sold on one device: the other hears only later of what the first has bought.</summary>
    private void VisitMine()
    {
        var mine = Services.GoldMine;
        if (mine.CurrentState == GoldMineState.Producing)
        {
            Session.GoldMine(true, (_, result) => Player.AddGold(result == Result.Finished ? mine.GoldCollected : 0));
        }
        else if (mine.CurrentState == GoldMineState.Uncovered && device == 'b' && deals.TrueForAll(deal => deal.IsDone is not null))
        {
            isBuyingWagon = true;
            Session.Buy(Wagon, 1, (_, result) =>
            {
                isBuyingWagon = false;
                if (result == Result.Finished) Session.GoldMine(false, null);
            });
            for (int frame = 0; isBuyingWagon && !devices[device].IsDead; frame++)
            {
                // The order goes out once it is kept, and nobody holds a file for ever.
                if (frame == LongestHold) FreeDisk();
                Live(1);
            }
        }
    }

    /// <summary>A call names no step, so only one device can take them.</summary>
    private void TakeFromSale()
    {
        if (device != 'a' || Events.RunningEvents.GetEvent(EventId.SpecialSaleEvent)?.Event is not SpecialSaleEvent news) return;
        if (news != knownSale) sale.UpdateProductsDefinitions(news.TotalProductsCount, news.ProductDefinitions);
        knownSale = news;
        if (!IsOnline || sale.ProductsDefinitions is not [var step, ..] list) return;
        bool isOver = false;
        sale.Claim(step, (_, result) =>
        {
            isOver = true;
            if (result != Result.NoResponse && list == sale.ProductsDefinitions) sale.Remove(step);
        });
        while (!isOver && !devices[device].IsDead) Live(1);
    }

    /// <summary>The game tries again while its disk refuses.</summary>
    private void WatchSaves()
    {
        if (Store.HasUnsaved && random.Next(4) == 0) Store.SaveAgain();
    }

    /// <summary>A virus scanner takes what was just saved, be it only the copy, and a backup program all that there is.</summary>
    private void HoldFiles()
    {
        string[] files = [.. devices[device].List()];
        if (random.Next(2) == 0) devices[device].Held.UnionWith(files);
        else devices[device].Held.Add(random.Next(3) switch
        {
            0 => "Together.dat",
            1 => files[random.Next(files.Length)] + SafeFile.UnfinishedEnding,
            _ => files[random.Next(files.Length)],
        });
    }

    private void FreeDisk()
    {
        devices[device].Held.Clear();
        Store.SaveAgain();
    }

    /// <summary>Answers for the server, and counts the gold that moves.</summary>
    private Reply Count(TestCall call)
    {
        bool isOther = (sources.ContainsKey(call.Path) || call.Path == "api/goldMine") && call["itemId"] != $"{Wand}";
        if (!isCounting || !isOther) return backend.Answer(call);
        var before = backend.Use(realm => realm.Accounts.ToDictionary(account => account.Id, account => account.Gold));
        var reply = backend.Answer(call);
        foreach (var (player, gold) in backend.Use(realm => realm.Accounts.ToDictionary(account => account.Id, account => account.Gold)))
        {
            int gain = gold - before[player];
            otherGold[player] = otherGold.GetValueOrDefault(player) + gain;
            sources[call.Path] = sources.GetValueOrDefault(call.Path) + gain;
        }
        return reply;
    }

    private void CompareOffers()
    {
        Assert.Equal(paidPackages * PackageGold, sources["api/buyItem"]);
        // Who is killed while an ad is noted may have its gold or not.
        Assert.InRange(sources["api/endGame"], keptAds * AdGold, watchedAds * AdGold);
        // Nobody needs two.
        Assert.InRange(sources["api/buy"], -19 * people.Length, 0);
        var taken = backend.Use(realm => realm.Accounts.Select(account =>
            JsonNode.Parse(Encoding.UTF8.GetString(Response.Json(account.Notes).Body))["Sale"]["taken"].AsInt).ToArray());
        int[] expected = [paidPackages, .. SaleGifts.Select((_, step) => taken.Count(count => count > step))];
        int[] owned = new int[expected.Length];
        foreach (char each in devices.Keys)
        {
            Open(each);
            foreach (var (i, item) in ((ProductId[])[Bonus, .. SaleGifts]).Index()) owned[i] += Inventory.GetItemAmount(item);
        }
        Assert.Equal(expected, owned);
    }
}
