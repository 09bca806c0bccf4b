namespace Noxa;

/// <summary>How the player gets what was bought, won or given.</summary>
public abstract partial class Session
{
    /// <summary>Where a product comes from.</summary>
    public enum ProductSource
    {
        Event = 0,
        ProductPurchase = 1,
        GoldProductPurchase = 2,
        OrvioTeam = 3,
    }

    public void ProcessFallbackProduct(ProductId id, int amount) => Grant(id, amount, 1, ProductSource.Event);

    public void AddProductLocally(ProductId id, int amount)
    {
        if (services.Products.Get(id) is { } product) AddProductLocallyInternal(product, amount, 1);
    }

    /// <param name="product">What it is.</param>
    /// <param name="customAmount">How much one piece holds; 0 for the catalogue's amount. Immortality counts minutes.</param>
    /// <param name="boughtAmount">How many pieces.</param>
    /// <param name="source">Where it comes from.</param>
    protected abstract void ProcessProduct(Product product, int customAmount, int boughtAmount, ProductSource source);

    protected void AddProductLocallyInternal(Product product, int customAmount, int boughtAmount)
    {
        if (GrantBoosterMachine(product, customAmount, boughtAmount)) return;
        var id = product.Id;
        int pieces = CountPieces(product, customAmount, boughtAmount);
        if (id == ProductId.FullLives) services.Player.AddLives(services.Player.MaxLives, false);
        else if (ProductHelper.IsExtraLifeProduct(id)) services.Player.AddLives(pieces, true);
        else if (ProductHelper.IsImmortalityId(id)) services.Player.AddImmortality(pieces * TimePeriod.Minute);
        else if (id == ProductId.LevelUnlock) services.Progress.RemoveTimeLock(services.Progress.CurrentLevel);
        else if (services.Amulets.IsSpecial(id)) services.Amulets.AddItem(id, pieces);
        else services.Inventory.AddItem(product, pieces);
    }

    /// <returns>Whether the product has to do with the booster machine.</returns>
    protected bool GrantBoosterMachine(Product product, int customAmount, int boughtAmount)
    {
        var machine = services.SpecialBoosters;
        if (ProductHelper.IsBoosterMachineProduct(product.Id)) machine.JustBoughtBM = boughtAmount;
        else if (ProductHelper.IsRestoreBoosterMachineProduct(product.Id)) machine.JustRestored = true;
        else if (ProductHelper.IsTimeBoosterMachineProduct(product.Id))
            machine.SetupTimeBM(CountPieces(product, customAmount, boughtAmount) * TimePeriod.Minute);
        else return false;
        return true;
    }

    /// <summary>What this version's catalogue lacks is not given.</summary>
    /// <returns>Whether there is such a product.</returns>
    protected bool Grant(ProductId id, int customAmount, int boughtAmount, ProductSource source)
    {
        if (services.Products.Get(id) is not { } product) return false;
        ProcessProduct(product, customAmount, boughtAmount, source);
        return true;
    }

    private static int CountPieces(Product product, int customAmount, int boughtAmount) =>
        boughtAmount * (customAmount == 0 ? product.Amount : customAmount);
}
