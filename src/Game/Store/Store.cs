using Noxa.Backend;
using Noxa.Backend.Internal;

namespace Noxa;

/// <summary>Sells everything that the game sells, one purchase at a time. Each call answers exactly once.</summary>
public sealed partial class Store(
    string sourceName, ISession session, IPlayer player, IProducts products, IGoldProducts goldProducts, IReachability reachability,
    INativeStore nativeStore, ITrackingEvents tracking, IGame game, IFacebook facebook, IAppleSignIn? apple = null) : IStore
{
    public enum BuyResult
    {
        /// <summary>The server has not answered well.</summary>
        Error,

        /// <summary>The server does not accept the payment.</summary>
        Rejected,

        NoInternet,
        NotEnoughGold,

        /// <summary>Another purchase is under way.</summary>
        NotReady,

        InvalidProduct,
        InvalidAmount,
        Cancelled,
        Failed,
        Success,
    }

    /// <param name="result">How it ended.</param>
    /// <param name="goldMissing">What the player lacks when there is not enough gold.</param>
    public delegate void BuyCallback(BuyResult result, int goldMissing);

    public delegate void BuyGoldCallback(BuyResult result);

    public static Store? instance;

    private readonly HashGenerator HashGenerator = HashGenerator.CreateWithPrefix("Store");

    /// <summary>Names the purchase under way; null while there is none.</summary>
    private string? BuyHash;

    /// <summary>A payment is told once more, mostly in the background: a slow server must not keep the player from spending gold.</summary>
    private bool isRetrying;

    /// <summary>A game that takes no money shows no price in it, and offers nothing that has one.</summary>
    public static bool TakesMoney => instance is { HasPayments: true };

    public bool IsBusy => isRetrying || BuyHash is not null;

    public IEnumerable<GoldProductId> Pending => nativeStore.Pending;

    /// <summary>For testers: every purchase fails.</summary>
    public bool ForceErrors { get; set; }

    private bool HasPayments => nativeStore is not EmptyNativeStore;

    public void DebugResetGold(BuyGoldCallback callback)
    {
        Log("Resetting gold to 0");
        var check = SanityCheck(checkInternetReachable: true, IsBusy);
        if (check != BuyResult.Success) callback(check);
        else session.DebugResetGold((_, result) => callback(result == Result.Finished ? BuyResult.Success : BuyResult.Error));
    }

    /// <summary>The payment service delivers once more what it has not seen confirmed.</summary>
    public void DebugRestorePayments()
    {
        if (nativeStore is NativeIAPStore { IsInitialized: true } payments) payments.RestoreTransactions();
    }

    private static void Log(string message) => Logger.Log(Logger.Category.Store, message);

    private BuyResult SanityCheck(bool checkInternetReachable, bool isBusy)
    {
        if (ForceErrors)
        {
            Log("Forcing error due to debug option.");
            return BuyResult.Failed;
        }
        if (checkInternetReachable && !reachability.InternetReachable) return BuyResult.NoInternet;
        if (!isBusy) return BuyResult.Success;
        Logger.LogError("Failing purchase because another purchase is still in flight.");
        return BuyResult.NotReady;
    }

    /// <summary>The next purchase can start only after the answer to this one was heard.</summary>
    private void Finish(Action answer, bool isRetry = false)
    {
        try
        {
            answer();
        }
        finally
        {
            if (isRetry) isRetrying = false;
            else BuyHash = null;
        }
    }
}
