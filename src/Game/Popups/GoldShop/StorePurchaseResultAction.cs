namespace Noxa.StateFlow;

/// <summary>Tells how a purchase for money went.</summary>
public sealed class StorePurchaseResultAction : InteractivePopup
{
    public GoldProductId GoldProductId;

    /// <summary>Whatever follows starts at once, over what is open.</summary>
    public bool RunInsteadOfQueue;
}
