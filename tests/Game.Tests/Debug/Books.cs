using Noxa.Backend;
using Noxa.GoldMineFeature;

namespace Noxa.Tests.Debug;

/// <summary>Watches a running game: gold may fall only by the catalogue's price of a purchase, and what was bought must arrive.</summary>
internal sealed class Books : ITrackingEvents
{
    /// <summary>Payment, receipt and goods may come in any order, but within so many seconds.</summary>
    private const double Term = 8;

    private readonly List<(double When, int Gold)> payments = [];
    private readonly List<Receipt> receipts = [];
    private Receipt? order;
    private PlayerId owner = Player.instance!.Id;
    private double ownedSince = double.NegativeInfinity;
    private int gold = Player.instance.Gold;

    public Books() => TrackingEvents.instance!.AddProvider(this);

    public List<string> Faults { get; } = [];

    public List<string> Bought { get; } = [];

    void ITrackingEvents.BuyItem(
        string hash, string gameHash, int itemId, int amount, int goldValue, Level level, string popupName, bool isNightmare,
        BuyItemStatus status, string? reason, bool offline)
    {
        var product = Products.instance!.Get(new ProductId(itemId))!;
        if (status == BuyItemStatus.Attempt) order = new Receipt(product) { Unpaid = product.Price * amount, Held = Holdings(product) };
        if (status != BuyItemStatus.Success) return;
        order!.When = Time.UnscaledNow;
        receipts.Add(order);
        Bought.Add(product.Name);
    }

    /// <summary>Called after each frame.</summary>
    public void Check()
    {
        double now = Time.UnscaledNow;
        if (Player.instance!.Id != owner) (owner, ownedSince) = (Player.instance.Id, now);
        // Whoever signs in as somebody else soon has their gold.
        bool isOwnGold = now > ownedSince + Term;
        if (Player.instance.Gold < gold && isOwnGold) payments.Add((now, gold - Player.instance.Gold));
        gold = Player.instance.Gold;
        foreach (var receipt in receipts)
        {
            long[] held = Holdings(receipt.Product);
            receipt.HasArrived |= held.Zip(receipt.Held).Any(pair => pair.First > pair.Second);
            receipt.Held = held;
            // Gold that comes with the same answer makes the fall smaller than the price.
            int paid = payments.FindIndex(payment => payment.Gold <= receipt.Unpaid);
            if (paid < 0) continue;
            payments.RemoveAt(paid);
            receipt.Unpaid = 0;
        }
        Faults.AddRange(payments.Where(it => now > it.When + Term).Select(it => $"{it.Gold} gold went for nothing."));
        Faults.AddRange(receipts.Where(it => now > it.When + Term && !it.HasArrived).Select(it => $"{it.Product.Name} never came."));
        payments.RemoveAll(it => now > it.When + Term);
        receipts.RemoveAll(it => now > it.When + Term);
    }

    /// <summary>Figures of which at least one grows when the product arrives.</summary>
    private static long[] Holdings(Product product)
    {
        var (player, machine, progress) = (Player.instance!, SpecialBoosters.instance!, PlayerProgress.instance!);
        return product.Category switch
        {
            ProductCategory.LifeItem => [player.Lives],
            ProductCategory.ImmortalityItem => [player.ImmortalityTimeLeftInSeconds],
            _ when product.Id == ProductId.LevelUnlock => [progress.CurrentLevel.ToInt()],
            _ =>
            [
                PlayerInventory.instance!.GetItemAmount(product.Id), GameBoardController.GameState?.Moves ?? int.MaxValue,
                machine.CollectedAmount, machine.UnlockedBoostersAmount, machine.SecondsToEndOfBM, machine.CanDrawBoosters() ? 1 : 0,
                machine.IsBMRestored ? 1 : 0, -machine.RestorableBoosters.Count, (int)GoldMine.instance!.CurrentState,
            ],
        };
    }

    private sealed class Receipt(Product product)
    {
        public Product Product => product;

        public required int Unpaid { get; set; }

        public required long[] Held { get; set; }

        public double When { get; set; }

        public bool HasArrived { get; set; }
    }
}
