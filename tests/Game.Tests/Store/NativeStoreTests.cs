/*
 * Tests NativeIAPStore against a scripted payment service, for failures and orders of events that
 * a test has to force. Service only records what the store asks of it; the tests play the payment
 * side themselves by calling ProcessPurchase and OnDeferred. Results reach the answers list
 * through the callback in Buy, and confirmations reach service.Confirmed. Except where the service
 * is to fail, a test first saves the catalogue, after which the store can sell.
 */
namespace Noxa.Tests.Shopping;

/// <summary>What the sandbox's store never does: fail to start, lack a product, or deliver two payments of one.</summary>
public sealed class NativeStoreTests : WorldTest
{
    /// <summary>
    /// Both are put in the catalogue, but Service.Find knows only the first one's name.
    /// </summary>
    private static readonly GoldProductId Sold = new(1), Unsold = new(2);
    private static readonly StoreProduct Product = new("sold", 2.5m, "CHF");

    private readonly GoldProducts catalogue = new(new InMemoryStatePersistence());
    private readonly Service service = new();
    private readonly NativeIAPStore store;
    private readonly Respondent player;
    private readonly List<(NativeStoreResult Result, string? Price, string? Receipt)> answers = [];

    public NativeStoreTests()
    {
        var (reachability, network) = Respondent.Of<IReachability>();
        network.Answers["InternetReachable"] = true;
        (var buyer, player) = Respondent.Of<IPlayer>();
        store = new NativeIAPStore(service, catalogue, buyer, reachability);
        catalogue.Set(Sold, new GoldProduct { Id = Sold, Name = Product.Id });
        catalogue.Set(Unsold, new GoldProduct { Id = Unsold, Name = "unsold" });
    }

    [Fact]
    public void AServiceThatFailsIsTriedThreeTimesAndSellsNothing()
    {
        service.Starts = false;
        catalogue.Save();
        catalogue.Save();
        Buy(retry: false);
        // Two saves and one purchase make three attempts in all, and the purchase still gets
        // exactly one answer.
        Assert.Equal((3, NativeStoreResult.Failed), (service.Attempts, Assert.Single(answers).Result));
    }

    [Fact]
    public void TheServiceHasTheLastWordOnPricesAndProducts()
    {
        catalogue.Save();
        // The price text is made from the service's 2.5 and CHF, and the product that the service
        // can't find is gone from the catalogue.
        Assert.Equal(("2.50 CHF", null), (catalogue.Get(Sold)!.Price, catalogue.Get(Unsold)));
    }

    [Fact]
    public void OfSeveralPaymentsTheOneThatWasReportedIsConfirmed()
    {
        catalogue.Save();
        // Comes before anybody has asked, so no callback is there to take it. It has to be kept
        // until a purchase with retry fetches it.
        store.ProcessPurchase(new Payment(Product, "old", "old receipt"));
        Buy(retry: false);
        store.ProcessPurchase(new Payment(Product, "new", "new receipt"));
        store.ProcessPurchase(new Payment(Product, "new", "new receipt"));
        store.ProcessPurchase(new Payment(Product, "late", "late receipt"));
        store.ConfirmPurchase(Sold);
        Buy(retry: true);
        store.ConfirmPurchase(Sold);

        // The first purchase is answered by "new", not by the older payment, and the repeated
        // "new" adds no answer. Once "new" is confirmed, the retry gets "old". "late" is never
        // confirmed, which is why Sold is still pending at the end.
        Assert.Equal([(NativeStoreResult.Success, "2.5", "new receipt"), (NativeStoreResult.Success, "2.5", "old receipt")], answers);
        Assert.Equal(["new", "old"], service.Confirmed);
        Assert.Equal([Sold], store.Pending);
    }

    /// <summary>Approved days later, when somebody else plays.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void APaymentWaitsForWhoHasPaidUnlessTheyCantComeBack(bool canComeBack)
    {
        catalogue.Save();
        var (payer, next) = (new PlayerId(7), new PlayerId(8));
        if (canComeBack) SignedInPlayers.Add(payer);
        player.Answers["Id"] = payer;
        Buy(retry: false);
        store.OnDeferred(Product.Id);
        answers.Clear();
        // Taken now because the next purchase overwrites Service.Payload. It is what ties the late
        // payment to player 7.
        string payload = service.Payload;

        player.Answers["Id"] = next;
        Buy(retry: false);
        store.ProcessPurchase(new Payment(Product, "late", "late receipt") { Payload = payload });
        // If player 7 can come back, player 8 gets no answer and sees nothing pending. Otherwise
        // the payment answers player 8's own purchase.
        Assert.Equal((canComeBack ? 0 : 1, canComeBack ? 0 : 1), (answers.Count, store.Pending.Count()));
        player.Answers["Id"] = payer;
        Assert.Equal([Sold], store.Pending);
    }

    private void Buy(bool retry) => store.Purchase(Sold, retry, (result, _, _, price, _, blob, _) => answers.Add((result, price, blob)));

    private sealed class Service : IPaymentService
    {
        public bool Starts { get; set; } = true;

        public int Attempts { get; private set; }

        public List<string> Confirmed { get; } = [];

        public void Initialize(IReadOnlyList<string> productIds, IPaymentListener listener)
        {
            Attempts++;
            if (Starts) listener.OnInitialized();
            else listener.OnInitializeFailed("Offline");
        }

        public StoreProduct? Find(string productId) => productId == Product.Id ? Product : null;

        public string Payload { get; private set; } = "";

        public void Purchase(string productId, string payload) => Payload = payload;

        public void Confirm(Payment payment) => Confirmed.Add(payment.TransactionId);

        public void RestoreTransactions(Action done) => done();
    }
}
