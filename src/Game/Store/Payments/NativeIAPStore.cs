/*
 * Brings the payment service from Uninitialized through Initializing to Initialized and copies its
 * prices into the gold catalogue. A catalogue update or a returning connection starts Initialize,
 * which passes the product names to the service; the service answers through OnInitialized or
 * OnInitializeFailed. Success copies the prices, and failure tries again while the catalogue still
 * has changes that were not taken over. Retries limits those attempts until the reachability
 * changes again.
 */
namespace Noxa;

/// <summary>Sells gold through a payment service. Here: how it gets ready, and takes over the service's prices.</summary>
public sealed partial class NativeIAPStore : INativeStore, IPaymentListener
{
    public enum StoreState
    {
        Uninitialized,
        Initializing,
        Initialized,
    }

    private const int MAX_RETRIES = 3;

    private readonly IPaymentService Service;
    private readonly IGoldProductsState GoldProducts;
    private readonly IPlayer Player;
    private readonly IReachability Reachability;
    private StoreState State;

    /// <summary>The catalogue has changed since its prices were taken over.</summary>
    private bool ProductsUpdated;

    /// <summary>
    /// Counts down with each attempt and is refilled only by OnReachabilityChanged, not by a
    /// success or a catalogue update.
    /// </summary>
    private int Retries = MAX_RETRIES;

    public NativeIAPStore(IPaymentService service, IGoldProductsState goldProducts, IPlayer player, IReachability reachability)
    {
        (Service, GoldProducts, Player, Reachability) = (service, goldProducts, player, reachability);
        goldProducts.OnUpdated += OnProductsUpdated;
        reachability.OnReachabilityChanged += OnReachabilityChanged;
    }

    public bool IsInitialized => State == StoreState.Initialized;

    public void OnInitialized()
    {
        Logger.Log("NativeStore - Initialized!");
        State = StoreState.Initialized;
        UpdateLocalizedProductMetadata();
    }

    public void OnInitializeFailed(string reason, string? message = null)
    {
        string complaint = "NativeStore - Failed to initialize purchasing: " + reason;
        if (message is null) Logger.LogWarning(complaint);
        else Logger.LogError($"{complaint}, message: {message}");
        // The state has to go back before the new attempt, which sets it to Initializing itself.
        // If Service.Initialize throws each time, the two methods call each other until Retries
        // stops them.
        State = StoreState.Uninitialized;
        if (ProductsUpdated) Initialize();
    }

    private void Initialize()
    {
        string[] names = [.. GoldProducts.AllProducts.Select(id => GoldProducts.Get(id)!.Name)];
        // Checked before the counter, so an empty catalogue costs no attempt.
        if (names.Length == 0)
        {
            Logger.LogWarning("NativeStore - Initialization stopped - no products");
            return;
        }
        // Starting from 3, the attempts find 3, 2 and 1 and go ahead; the fourth finds 0 and
        // stops.
        if (Retries-- < 1)
        {
            Logger.LogWarning("NativeStore - Initialization stopped - max retries exceeded");
            return;
        }
        // Set before the call, since a service that answers from within Initialize would otherwise
        // have its result overwritten.
        State = StoreState.Initializing;
        Logger.Log("NativeStore - Initialization in progress...");
        try
        {
            Service.Initialize(names, this);
        }
        catch (Exception error)
        {
            OnInitializeFailed(nameof(PurchaseFailureReason.PurchasingUnavailable), error.Message);
        }
    }

    private void OnProductsUpdated()
    {
        ProductsUpdated = true;
        // While an attempt is under way nothing is started here; the flag set above is seen when
        // that attempt ends.
        if (IsInitialized) UpdateLocalizedProductMetadata();
        else if (State == StoreState.Uninitialized && Reachability.InternetReachable) Initialize();
    }

    private void OnReachabilityChanged(NetworkReachability reachability)
    {
        if (reachability == NetworkReachability.NotReachable || State != StoreState.Uninitialized) return;
        Retries = MAX_RETRIES;
        Initialize();
    }

    /// <summary>What the service doesn't sell leaves the catalogue.</summary>
    private void UpdateLocalizedProductMetadata()
    {
        // Walks a copy of the ids, so that updating the entries can't disturb the loop.
        foreach (var id in GoldProducts.AllProducts.ToArray())
        {
            var own = GoldProducts.Get(id)!;
            var sold = Service.Find(own.Name);
            if (sold is null) Logger.Log("NativeStore - Unavailable product " + own.Name);
            // A product the service doesn't know keeps its own price and currency but is marked
            // unavailable, because a missing product compares as not true.
            GoldProducts.Update(id, sold?.Price ?? own.Price2, sold?.Currency ?? own.Currency, sold?.IsAvailable == true);
        }
        ProductsUpdated = false;
    }
}
