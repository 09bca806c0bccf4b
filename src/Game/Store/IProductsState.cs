/*
 * Adds writing to the catalogue, apart from IProducts, which only reads.
 */
namespace Noxa;

public interface IProductsState : IProducts
{
    void Set(ProductId id, ProductCategory category, string name, int price, int amount, Level unlockLevel, bool saveImmediately);

    void Save();
}
