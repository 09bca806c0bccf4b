namespace Noxa;

/// <summary>Gold, and perhaps more, that is sold for money. Prices change by making a new one.</summary>
public sealed record GoldProduct
{
    public required GoldProductId Id { get; init; }

    /// <summary>How the platform's store calls it.</summary>
    public required string Name { get; init; }

    public string Currency { get; init; } = "";

    /// <summary>As the player reads it. What a store asks is written in the language of the moment.</summary>
    public string Price { get => IsPricedByStore ? Text(Price2, Currency, "F2") : field; init; } = "";

    /// <summary>What it cost before the discount; may be empty.</summary>
    public string OldPrice
    {
        get => IsPricedByStore && Discount is > 0 and < 100 && field.Length > 0
            ? Text(Price2 * 100 / (100 - Discount), Currency, "F2")
            : field;
        init;
    } = "";

    public decimal Price2 { get; init; }

    /// <summary>Percent.</summary>
    public int Discount { get; init; }

    public int[] Amounts { get; init; } = [];

    public int Amount => Amounts is [var first, ..] ? first : 0;

    public bool MostPopular { get; init; }

    public bool BestOffer { get; init; }

    /// <summary>What the included items are worth, in percent of the price.</summary>
    public decimal ItemsDiscount { get; init; }

    public decimal ItemsWorthPrice => ItemsDiscount > 0 ? Price2 * ItemsDiscount / 100 : 0;

    public string? ItemsWorth => ItemsDiscount > 0 ? Text(ItemsWorthPrice, Currency, "F0") : null;

    /// <summary>Rows of included items; nothing when there are none.</summary>
    public GoldProductItem[][]? Items { get; init; }

    public IEnumerable<GoldProductItem> AllItems => Items?.SelectMany(row => row) ?? [];

    /// <summary>The same package at the price of the platform's store.</summary>
    public GoldProduct Update(string currency, decimal priceDecimal) => this with
    {
        Currency = currency,
        Price2 = priceDecimal,
        IsPricedByStore = true,
    };

    public GoldProduct UpdateName(string name) => this with { Name = name };

    private bool IsPricedByStore { get; init; }

    public int GetBundledImmortalityMinutes() =>
        AllItems.FirstOrDefault(item => item.Id == ProductId.Immortality || item.Id == ProductId.BundledImmortality)?.Amount ?? 0;

    public int GetBundledTimeBoosterMachineMinutes() => GetBundledProductAmount(ProductId.TimeSpecialBoostersMachine);

    public int GetBundledProductAmount(ProductId id) => AllItems.FirstOrDefault(item => item.Id == id)?.Amount ?? 0;

    public bool HasProduct(ProductId id) => id != ProductId.Invalid && AllItems.Any(item => item.Id == id);

    public override string ToString() =>
        $"GoldProduct(name:{Name}, price:{Price}, amount:{Amount}, discount:{Discount}, currency:{Currency})";

    private static string Text(decimal price, string currency, string format) =>
        $"{price.ToString(format, Numbers.Format)} {currency}";
}
