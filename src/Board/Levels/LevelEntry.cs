/*
 * Flattens a preset into one list of entries that know their cells and their layer, so that others
 * can ask what lies over what. AllOf is the way in, as the constructor is private. An element is
 * made once per entry to read its kind, its shape and whether it travels. Make returns a new one
 * at each call, which the caller may change freely.
 */
namespace Noxa.Switcher;

/// <summary>One element that a level places, floors included, as it stands before the first move.</summary>
internal sealed class LevelEntry
{
    /// <summary>
    /// The numbers are the order of stacking, which LiesOver compares; entries of one layer never
    /// lie over each other.
    /// </summary>
    private const int Floor = 0, Pieces = 1, Cages = 2, Switchers = 3;

    private readonly int layer;
    private readonly bool travels;

    /// <param name="entry">The head of a chain that counts as one.</param>
    /// <param name="layer">Higher ones lie over the others.</param>
    /// <param name="chain">All parts of that chain.</param>
    private LevelEntry(PresetElement entry, int layer, List<PresetElement>? chain = null)
    {
        var element = Make(entry);
        (Entry, Type, Parts, travels) = (entry, element.Type, chain?.Count ?? 1, LevelCheck.Travels(element));
        this.layer = layer;
        // A chain taken whole covers the cells of all its parts; anything else covers the cells of
        // its shape.
        Cells = [.. chain?.Select(part => part.Position) ?? LevelCheck.CellsOf(element, entry.Position)];
    }

    public PresetElement Entry { get; }

    /// <summary>
    /// Read from the made element and not from the entry.
    /// </summary>
    public ElementType Type { get; }

    public int Parts { get; }

    public IReadOnlyList<Position> Cells { get; }

    public static List<LevelEntry> AllOf(Preset preset)
    {
        List<LevelEntry> all = [];
        // Cell states without a floor element get no entry.
        for (int i = 0; i < preset.Tiles.Count; i++)
            if (LevelNumbers.Floors.TryGetValue(preset.Tiles[i].CellState, out var floor))
                all.Add(new(new(new(i % preset.Columns, i / preset.Columns), floor, ElementColor.None), Floor));
        foreach (var list in new[] { preset.Elements, preset.Collectors, preset.Milks, preset.Experiments }) Add(list, Pieces);
        foreach (var chain in preset.Chains)
        {
            // The head decides whether the chain is one entry or one per link. An empty chain goes
            // to Add, which then adds nothing.
            if (chain.Count > 0 && CountsAsOne(chain[0])) all.Add(new(chain[0], Pieces, chain));
            else Add(chain, Pieces);
        }
        Add(preset.Cages, Cages);
        Add(preset.Switchers, Switchers);
        return all;

        void Add(List<PresetElement> entries, int layer) =>
            all.AddRange(entries.Where(entry => entry.Type != ElementType.None).Select(entry => new LevelEntry(entry, layer)));
    }

    public Element Make() => Make(Entry);

    /// <summary>
    /// One shared cell is enough.
    /// </summary>
    public bool LiesOver(LevelEntry other) => layer > other.layer && Cells.Any(other.Cells.Contains);

    /// <summary>What moves on by itself hides nothing for long.</summary>
    public bool Covers(LevelEntry other) => !travels && LiesOver(other);

    private static bool CountsAsOne(PresetElement part) => Make(part) is TriggerableChainElement and ITypeChanger and not LoosePartChain;

    private static Element Make(PresetElement entry) => Element.Create(
        entry.Type, entry.Color, 0, entry.AdditionalParam, entry.Direction, entry.DynamicElementType, entry.DynamicElementColor);
}
