using System.Text;
using Noxa.Switcher;

namespace Noxa;

/// <summary>Knows in which bundle each kind of thing on the board lives, and which other bundles its doings need.</summary>
public sealed partial class BundleToElement : DataAsset
{
    private const string Lockers = "gameLockers";
    private const string Switchers = "gameSwitchers";
    private const string Tiles = "gameTiles";

    /// <summary>
    /// An object with a member for each bundle, whose "entities" list the numbers of element kinds. "gameLockers", "gameSwitchers" and
    /// "gameTiles" also list kinds of cages ("lockers"), "switchers" and "tiles".
    /// </summary>
    public string MappingJson = "";

    private readonly OrderedDictionary<string, HashSet<int>> BundleToElements = [];
    private readonly OrderedDictionary<string, HashSet<int>> BundleToCage = [];
    private readonly OrderedDictionary<string, HashSet<int>> BundleToSwitcher = [];
    private readonly OrderedDictionary<string, HashSet<int>> BundleToTiles = [];
    private bool WasInitialized;

    /// <summary>The map that was baked with the bundles.</summary>
    public static BundleToElement ReadShipped() => new()
    {
        MappingJson = Encoding.UTF8.GetString(
            ContentFile.ReadBytes(Path.Combine(ContentFolder.Root, "AssetBundles", "BundleToElement.json"))),
    };

    public void Initialize()
    {
        WasInitialized = true;
        foreach (var (name, kinds) in JsonNode.Parse(MappingJson).Members)
        {
            string bundle = name.ToLowerInvariant();
            Fill(BundleToElements, bundle, kinds["entities"]);
            if (name == Lockers) Fill(BundleToCage, bundle, kinds["lockers"]);
            else if (name == Switchers) Fill(BundleToSwitcher, bundle, kinds["switchers"]);
            else if (name == Tiles) Fill(BundleToTiles, bundle, kinds["tiles"]);
        }
    }

    /// <summary>All questions are answered with the name of a bundle, or with an empty text when there is none.</summary>
    public string GetBundleName(ElementType type) => Find(BundleToElements, (int)type);

    public string GetBundleName(LockerType type) => Find(BundleToCage, (int)type);

    public string GetBundleName(SwitcherType type) => Find(BundleToSwitcher, (int)type);

    public string GetBundleName(GameBoard.CellState type) => Find(BundleToTiles, (int)type);

    /// <summary>The bundles of everything that a level puts on the board, and of what that brings along.</summary>
    public IEnumerable<string> FindBundles(Preset preset)
    {
        var wanted = new HashSet<string>();
        foreach (var it in preset.Elements) Want(GetBundleName(it.Type), GetDependency(it.Type), GetIndirectDependency(it.Type));
        foreach (var it in preset.Cages)
            Want(GetBundleName(it.LockerType), GetDependency(it.LockerType), GetIndirectDependency(it.LockerType));
        foreach (var it in preset.Switchers)
            Want(GetBundleName(it.SwitcherType), GetDependency(it.SwitcherType), GetIndirectDependency(it.SwitcherType));
        foreach (var it in preset.Chains.SelectMany(chain => chain)) Want(GetBundleName(it.Type), GetDependency(it.Type));
        foreach (var it in preset.Tiles) Want(GetBundleName(it.CellState));
        foreach (var it in preset.Collectors.Concat(preset.Experiments)) Want(GetBundleName(it.Type), GetDependency(it.Type));
        foreach (var it in preset.Bonuses) Want(GetBundleName(it.BonusType), GetDependency(it.BonusType));
        foreach (var it in preset.Milks) Want(GetBundleName(it.Type), GetDependency(it.Type));
        foreach (var it in preset.Drops) Want(GetBundleName(it.Type), GetDropDependency(it.Type));
        // The tables name the usual company; the rules know all that can come of a level.
        foreach (var kind in new LevelSupply(preset).Kinds) Want(GetBundleName(kind));
        wanted.Remove("");
        return wanted;

        void Want(params ReadOnlySpan<string> names)
        {
            foreach (string name in names) wanted.Add(name);
        }
    }

    private static void Fill(OrderedDictionary<string, HashSet<int>> bundles, string name, JsonNode kinds)
    {
        foreach (var kind in kinds.Items)
        {
            if (!bundles.TryGetValue(name, out var set)) bundles[name] = set = [];
            set.Add(kind.AsInt);
        }
    }

    private string Find(OrderedDictionary<string, HashSet<int>> bundles, int kind)
    {
        if (!WasInitialized) Initialize();
        foreach (var (name, kinds) in bundles)
            if (kinds.Contains(kind)) return name;
        return "";
    }
}
