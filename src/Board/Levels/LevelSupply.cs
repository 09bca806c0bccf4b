namespace Noxa.Switcher;

/// <summary>How many elements of each kind a level can give at most: what stands there, what falls in and what all that makes.</summary>
public sealed class LevelSupply
{
    private const float Endless = float.PositiveInfinity;

    private readonly Dictionary<ElementType, float> amounts = new() { [ElementType.Pillow] = Endless };
    private readonly Dictionary<ElementType, (float Amount, ElementType Taker)> taken = [];

    public LevelSupply(Preset preset)
    {
        foreach (var tile in preset.Tiles)
            if (LevelNumbers.Floors.TryGetValue(tile.CellState, out var floor)) Add(floor, 1);
        PresetElement[] entries =
        [
            .. preset.Elements, .. preset.Collectors, .. preset.Milks, .. preset.Cages, .. preset.Switchers, .. preset.Experiments,
            .. preset.Chains.SelectMany(CountedPartsOf),
        ];
        foreach (var entry in entries)
        {
            var element = Sample(entry);
            Add(element, 1);
            if (element is ICollector collector and not IProceduralChainEater) Take(collector, element);
        }
        foreach (var drop in preset.Drops) Add(drop.Type, Endless);
        foreach (var bonus in preset.Bonuses) Add(bonus.BonusType, 1);
    }

    public IEnumerable<ElementType> Kinds => amounts.Keys;

    public float Of(ElementType type) => amounts.GetValueOrDefault(type);

    /// <summary>Who takes so much of a kind that the amount is not left for the goals.</summary>
    public ElementType? TakerOf(ElementType type, int amount) =>
        taken.TryGetValue(type, out var loss) && (loss.Amount == Endless || Of(type) - loss.Amount < amount) ? loss.Taker : null;

    internal static Element Sample(PresetElement entry) => Element.Create(
        entry.Type, entry.Color, 0, entry.AdditionalParam, entry.Direction, entry.DynamicElementType, entry.DynamicElementColor);

    /// <summary>Some chains count as one, however long they are.</summary>
    private static IEnumerable<PresetElement> CountedPartsOf(List<PresetElement> chain) =>
        chain.Count > 0 && Sample(chain[0]) is TriggerableChainElement and ITypeChanger and not LoosePartChain ? chain.Take(1) : chain;

    /// <summary>Some take all that there is.</summary>
    private void Take(ICollector collector, Element element)
    {
        int appetite = element is IDependencyLocker ? 0 : Appetite.LeftOf(element);
        var type = collector.GetCollectingType();
        taken[type] = (taken.GetValueOrDefault(type).Amount + (appetite == 0 ? Endless : appetite), element.Type);
    }

    private void Add(ElementType type, float amount)
    {
        if (type != ElementType.None && Of(type) < Endless) Add(Element.Create(type, ElementColor.None), amount);
    }

    private void Add(Element element, float amount)
    {
        amounts[element.Type] = Of(element.Type) + (element is IClonable ? Endless : amount);
        switch (element)
        {
            case IStateGenerator { Generation: { } generation }:
                Add(generation.Type, generation.Amount > 0 ? amount * generation.Amount * generation.Made.Needed : Endless);
                break;
            case IGenerator generator: Add(generator.GetGeneratedElementType(), Endless); break;
            case ISwappableTileGenerator painter: Add(painter.GetGeneratedType(), Endless); break;
            case ISpawner spawner: Add(spawner.GetElementTypeToSpawn(), Endless); break;
            case LoosePartChain chain: Add(chain.LoosePart, amount); break;
        }
        if (element is IActivatedByRandom member && member.GetActiveType() is var full && full != element.Type) Add(full, amount);
        if (element is IReplaceable replaceable) Add(replaceable.GetReplacementType(), amount);
        // Bowls and tubs share one guest, where every igloo has its own.
        if (element is CageElement cage && (cage is INonEmptyCage || (cage is ICageFillableByRandom && Of(cage.GetIntakeType()) == 0)))
            Add(cage.GetIntakeType(), 1);
    }
}
