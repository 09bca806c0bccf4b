using Noxa.Engine;
using Noxa.Switcher;

namespace Noxa.Content;

/// <summary>
/// Sorts the drawings of content/art/elements into bundles: cages, switchers and floors have one each, all others go by their role. A new
/// drawing needs no other entry than its line in elements.tsv.
/// </summary>
internal sealed class ElementFamilies
{
    private const string Lockers = "gameLockers", Switchers = "gameSwitchers", Tiles = "gameTiles";
    private const string Folder = "elements/";

    private readonly ILookup<string, ElementType> families;

    /// <param name="drawings">The names of all that are baked.</param>
    public ElementFamilies(IReadOnlySet<string> drawings) => families = File.ReadLines(Path.Combine(Place.Sources, "art", "elements.tsv"))
        .Select(line => line.Split('\t'))
        .Where(row => row.Length > 2 && drawings.Contains(Folder + row[1]))
        .Select(row => (Type: Enum.Parse<ElementType>(row[1]), Role: row[2].Split('/', ' ')[0]))
        .ToLookup(kind => FamilyOf(kind.Type, kind.Role), kind => kind.Type);

    public IEnumerable<(string Name, AssetBundle Bundle)> Bundles => families.Select(family => (
        family.Key.ToLowerInvariant(), new AssetBundle(family.Select(type => new BundleEntry(Folder + type, "drawing", Folder + type)))));

    /// <summary>Tells the game which of them a level needs, by the numbers in its file.</summary>
    public JsonNode MakeMap()
    {
        var map = JsonNode.NewObject();
        foreach (var family in families) map[family.Key] = JsonNode.NewObject(("entities", Numbers(family)));
        map[Lockers]["lockers"] = Numbers(LevelNumbers.LockerTypeToElementType.Keys);
        map[Switchers]["switchers"] = Numbers(LevelNumbers.SwitcherTypeToElementType.Keys);
        map[Tiles]["tiles"] = Numbers(GameBoard.CellStateToElementTypeMapping.Keys);
        return map;
    }

    private static string FamilyOf(ElementType type, string role) =>
        LevelNumbers.LockerTypeToElementType.Values.Contains(type) ? Lockers
        : LevelNumbers.SwitcherTypeToElementType.Values.Contains(type) ? Switchers
        : GameBoard.CellStateToElementTypeMapping.Values.Contains(type) ? Tiles
        : "game-elements-" + role;

    private static JsonNode Numbers<T>(IEnumerable<T> kinds) where T : Enum =>
        JsonNode.NewArray(kinds.Select(kind => (JsonNode)Convert.ToInt32(kind)));
}
