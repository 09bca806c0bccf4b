namespace Noxa;

/// <summary>Buys a package of gold that its screen has chosen, without showing anything of it.</summary>
public sealed class GoldProductButtonController : BaseButton
{
    /// <summary>An <see cref="IGoldPurchase"/>.</summary>
    public FlowAction? OnPurchase;

    public GoldProductId Product = GoldProductId.Invalid;

    public override void OnClick() => PurchaseGold();

    public void PurchaseGold()
    {
        if (OnPurchase is null) return;
        var action = DataAsset.Copy(OnPurchase);
        if (action is IGoldPurchase purchase) purchase.Product = Product;
        Actions.QueueAction(action);
    }
}
