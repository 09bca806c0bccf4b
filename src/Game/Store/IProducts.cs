namespace Noxa;

/// <summary>The catalogue of everything that is sold for gold or given as a reward.</summary>
public interface IProducts
{
    Product? Get(ProductId id);

    IEnumerable<ProductId> AllProducts { get; }

    int Count { get; }
}
