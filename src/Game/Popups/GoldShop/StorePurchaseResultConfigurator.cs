using Noxa.StateFlow;

namespace Noxa;

/// <summary>Celebrates a purchase with what was bought.</summary>
public sealed class StorePurchaseResultConfigurator : PopupConfigurator
{
    public GoldProductIcon? Icon;
    public Text? Amount;

    protected override bool CanConfigure => GoldProducts.instance is not null;

    protected override void Configure(object? action)
    {
        if (action is not StorePurchaseResultAction result || GoldProducts.instance!.Get(result.GoldProductId) is not { } product) return;
        if (Icon.IsAlive()) Icon.SetIcon(product.Id);
        if (Amount.IsAlive()) Amount.Value = "+" + ScoreCounter.FormatScore(product.Amount);
    }
}
