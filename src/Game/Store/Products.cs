/*
 * Loads the cached products into an ordered map when it is built, serves and changes them there,
 * and writes the whole list back on Save.
 */
namespace Noxa;

/// <summary>The catalogue keeps a copy of what the server sent, so that the game sells offline too.</summary>
public sealed class Products : IProductsState
{
    public const string CacheName = "Noxa.Products.dat";
    private const string ListKey = "Products";

    public static IProducts? instance;

    private readonly StateDocument Document;
    private readonly OrderedDictionary<ProductId, Product> State = [];
    private bool Locked;

    public Products(IStatePersistence persistence)
    {
        Document = new StateDocument(CacheName, persistence);
        foreach (var item in Document.Load("Failed to load products cache.")[ListKey])
        {
            var product = new Product(item);
            // Entries without a valid id are skipped. If an id occurs twice, the later entry
            // replaces the earlier one but keeps its place in the order.
            if (product.Id != ProductId.Invalid) State[product.Id] = product;
        }
    }

    public IEnumerable<ProductId> AllProducts => State.Keys;

    public int Count => State.Count;

    public Product? Get(ProductId id) => State.GetValueOrDefault(id);

    public void Set(ProductId id, ProductCategory category, string name, int price, int amount, Level unlockLevel, bool saveImmediately)
    {
        // Once locked, an unknown id is dropped without a word to the caller.
        if (Locked && !State.ContainsKey(id)) return;
        State[id] = new Product(id, category, name, price, amount, unlockLevel);
        // Without this flag the change lives only in memory until Save is called, which lets a
        // caller set many products and write once.
        if (saveImmediately) Save();
    }

    public void Save() =>
        Document.Save(JsonNode.NewObject((ListKey, JsonNode.NewArray(State.Values.Select(product => product.ToJson())))));

    /// <summary>From now on known products change, but none is added.</summary>
    public void Lock() => Locked = true;
}
