using Noxa.StateFlow;

namespace Noxa;

/// <summary>Hears how an offer's purchase ends, when the popup that began it is long gone. Only one purchase runs at a time.</summary>
internal static class PurchaseWatch
{
    [PerRun] private static GoldProductId awaited;
    [PerRun] private static System.Action? whenBought;
    [PerRun] private static System.Action? whenFailed;

    public static void Await(GoldProductId product, System.Action bought, System.Action? failed = null)
    {
        (awaited, whenBought, whenFailed) = (product, bought, failed);
        Purchase.OnBuyResult -= Hear;
        Purchase.OnBuyResult += Hear;
    }

    private static void Hear(GoldProductId product, Store.BuyResult result)
    {
        if (product != awaited) return;
        Purchase.OnBuyResult -= Hear;
        (result == Store.BuyResult.Success ? whenBought : whenFailed)?.Invoke();
        whenBought = whenFailed = null;
    }
}
