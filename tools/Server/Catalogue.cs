using System.Text.Json;

namespace Noxa.Server;

/// <summary>What the server takes from the game's baked content: levels, products and settings.</summary>
public sealed class Catalogue
{
    private readonly string folder;
    private readonly LevelEntry[] levels;
    private readonly Dictionary<int, ProductEntry> products;
    private readonly Dictionary<int, GoldProductEntry> goldProducts;

    internal Catalogue(string contentFolder)
    {
        folder = contentFolder;
        InitialData = Read("texts", "InitialData.json");
        Config = Read("texts", "config.json");
        levels = [.. InitialData.GetProperty("universe").Deserialize<LevelEntry[][][]>(Formats.Wire)![0].SelectMany(episode => episode)];
        products = InitialData.GetProperty("products").Deserialize<ProductEntry[]>(Formats.Wire)!.ToDictionary(product => product.Id);
        goldProducts = InitialData.GetProperty("goldProducts").Deserialize<GoldProductEntry[]>(Formats.Wire)!.ToDictionary(pack => pack.Id);
    }

    public JsonElement InitialData { get; }

    public JsonElement Config { get; }

    public int LastLevel => levels.Length;

    public LevelEntry this[int level] => levels[Check(level) - 1];

    public int Check(int level) => level >= 1 && level <= LastLevel ? level : throw Refusal.Unacceptable($"There is no level {level}.");

    public ProductEntry Product(int id) => products.GetValueOrDefault(id) ?? throw Refusal.Unacceptable($"There is no product {id}.");

    public GoldProductEntry? GoldProduct(int id) => goldProducts.GetValueOrDefault(id);

    /// <summary>What the first win of the level gives away.</summary>
    public IEnumerable<Item> GiftsOf(int level)
    {
        var place = new Level(level);
        return products.Values.Where(product => (product.LevelId, product.EpisodeId) == (place.LevelId, place.EpisodeId))
            .Select(product => new Item(product.Id, product.Amount));
    }

    /// <summary>A number of the game's settings.</summary>
    public int Setting(string section, string key) => Config.GetProperty(section).GetProperty(key).GetInt32();

    public JsonElement Read(string subfolder, string file) =>
        JsonSerializer.Deserialize<JsonElement>(File.ReadAllText(Path.Combine(folder, subfolder, file)), Formats.Wire);

    /// <param name="Scores">What each star needs.</param>
    /// <param name="TimeLock">Seconds for which the gate behind the level stays shut.</param>
    public sealed record LevelEntry(int[] Scores, int TimeLock = 0)
    {
        public int Stars(int score) => Scores.Count(needed => score >= needed);
    }

    /// <param name="LevelId">With the episode, the level whose first win gives the product away.</param>
    public sealed record ProductEntry(int Id, ProductCategory Category, int Price, int Amount, int LevelId = 0, int EpisodeId = 0);

    /// <param name="Amount">Its gold; of several amounts one is drawn.</param>
    /// <param name="Items">What comes with it: one row, or rows of them.</param>
    public sealed record GoldProductEntry(int Id, int[] Amount, JsonElement[]? Items = null)
    {
        public IEnumerable<Item> Extras => (Items ?? []).SelectMany(entry => entry.ValueKind == JsonValueKind.Array
            ? entry.Deserialize<Item[]>(Formats.Wire)!
            : [entry.Deserialize<Item>(Formats.Wire)!]);
    }
}
