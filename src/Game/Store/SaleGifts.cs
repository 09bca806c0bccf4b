using Noxa.Backend;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>The server only agrees to a sale's free step; what it holds the game hands out by itself.</summary>
internal static class SaleGifts
{
    /// <summary>What the open step at that place of the sale holds.</summary>
    public static IEnumerable<GoldProductItem> At(int position) =>
        SpecialSaleService.Instance?.ProductsDefinitions.ElementAtOrDefault(position).Products ?? [];

    /// <summary>The gift of the open step has come later than anybody waited for it.</summary>
    public static void TakeStep(Goods[] gift)
    {
        if (SpecialSaleService.Instance is { ProductsDefinitions: [{ Products: { } items } step, ..] } sale
            && gift.Select(item => (item.Product, item.Amount)).SequenceEqual(items.Select(item => (item.Id, item.Amount))))
            sale.Remove(step);
    }

    public static void HandOut(ProductId id, int amount)
    {
        if (Products.instance!.Get(id) is not { } product || Player.instance is not IPlayerState player) return;
        if (ProductHelper.IsGameBooster(id))
            TrackingEvents.instance?.BoostersObtained(product.Name, product.PricePerItem * amount, RewardSource.PROGRESSIVE_SALE, id);

        if (ProductHelper.IsLifeProduct(id)) player.AddLives(amount, asExtraLives: true);
        else if (ProductHelper.IsImmortalityProduct(id)) player.AddImmortality(amount * TimePeriod.Minute);
        else if (ProductHelper.IsSpecialProduct(id)) AmuletBoosterManager.Instance!.AddItem(id, amount);
        else if (ProductHelper.IsTimeBoosterMachineProduct(id)) RunMachine(amount);
        else if (ProductHelper.IsGoldProduct(id))
        {
            player.AddGold(amount);
            TrackingEvents.instance?.GoldObtained(amount, RewardSource.PROGRESSIVE_SALE, id);
        }
        else if (!ProductHelper.IsSpecialBooster(id)) PlayerInventory.instance!.AddItem(product, amount);
    }

    private static void RunMachine(int minutes)
    {
        SpecialBoosters.instance!.SetupTimeBM(minutes * TimePeriod.Minute);
        if (Platform.IsWeb) Flow.instance!.StartAction(DataAsset.Copy(ActionTemplates.CollectDiamonds));
    }
}
