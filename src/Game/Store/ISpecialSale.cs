using Noxa.Backend.Events;

namespace Noxa;

/// <summary>Keeps the packages of a sale for its popup.</summary>
public interface ISpecialSale
{
    void SetPopupTheme(string theme);

    void UpdateProductsDefinitions(int totalCount, IReadOnlyList<SpecialSaleEvent.SpecialSaleProductDefinition> products);
}

/// <summary>Holds the sale of the run. A game that takes no money has none.</summary>
public static class SpecialSaleService
{
    [PerRun] public static ISpecialSale? instance;
}
