using System.Text.Json;

namespace Noxa.Server;

/// <summary>What the server takes from the game's baked content: levels, products and settings.</summary>
public sealed class Catalogue
{
    private readonly string folder;
    private readonly LevelEntry[] levels;
    private readonly Dictionary<int, ProductEntry> products;

    internal Catalogue(string contentFolder)
    {
        folder = contentFolder;
        InitialData = Read("texts", "InitialData.json");
        Config = Read("texts", "config.json");
        levels = [.. InitialData.GetProperty("universe").Deserialize<LevelEntry[][][]>(Formats.Wire)![0].SelectMany(episode => episode)];
        products = InitialData.GetProperty("products").Deserialize<ProductEntry[]>(Formats.Wire)!.ToDictionary(product => product.Id);
    }

    public JsonElement InitialData { get; }

    public JsonElement Config { get; }

    public int LastLevel => levels.Length;

    public IEnumerable<ProductEntry> Products => products.Values;

    public LevelEntry this[int level] => levels[Check(level) - 1];

    public int Check(int level) => level >= 1 && level <= LastLevel ? level : throw Refusal.Unacceptable($"There is no level {level}.");

    public ProductEntry Product(int id) => products.GetValueOrDefault(id) ?? throw Refusal.Unacceptable($"There is no product {id}.");

    public JsonElement Read(string subfolder, string file) =>
        JsonElement.Parse(File.ReadAllText(Path.Combine(folder, subfolder, file)), Formats.HandWritten);

    /// <param name="Scores">What each star needs.</param>
    /// <param name="TimeLock">Seconds for which the gate behind the level stays shut.</param>
    public sealed record LevelEntry(int[] Scores, int TimeLock = 0)
    {
        public int Stars(int score) => Scores.Count(needed => score >= needed);
    }

    /// <param name="LevelId">With the episode, the level whose first win gives the product away.</param>
    public sealed record ProductEntry(int Id, int Price, int Amount, int LevelId = 0, int EpisodeId = 0);
}
