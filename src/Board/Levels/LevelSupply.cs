namespace Noxa.Switcher;

/// <summary>How many elements of each kind a level can give at most: what stands there, what falls in and what all that makes.</summary>
public sealed class LevelSupply
{
    private const float Endless = float.PositiveInfinity;

    private readonly Dictionary<ElementType, float> amounts = new() { [ElementType.Pillow] = Endless };
    private readonly Dictionary<ElementType, (float Amount, ElementType Taker)> taken = [];
    private readonly Dictionary<ElementType, (float Most, Func<float> Possible)> made = [];

    public LevelSupply(Preset preset) : this(preset, LevelEntry.AllOf(preset))
    {
    }

    /// <param name="preset">What falls in comes in any case.</param>
    /// <param name="entries">All that is asked about.</param>
    internal LevelSupply(Preset preset, IReadOnlyCollection<LevelEntry> entries)
    {
        foreach (var drop in preset.Drops) Add(drop.Type, Endless);
        foreach (var bonus in preset.Bonuses) Add(bonus.BonusType, 1);
        foreach (var entry in entries)
        {
            var element = entry.Make();
            Add(element, 1);
            if (element is not ICollector collector || element is IProceduralChainEater) continue;
            // Who can't take anything yet may come too late. But a hatchet waits for its log, and a frog fetches its candies itself.
            bool isReady = element is Log or IPartnered || (element is not Computer && !entries.Any(other => other.LiesOver(entry)));
            if (isReady) Take(collector, element, entries);
        }
        foreach (var (product, (most, possible)) in made) Add(product, Math.Min(most, possible()));
    }

    public IEnumerable<ElementType> Kinds => amounts.Keys;

    public float Of(ElementType type) => amounts.GetValueOrDefault(type);

    /// <summary>Who takes so much of a kind that the amount is not left for the goals.</summary>
    public ElementType? TakerOf(ElementType type, int amount) =>
        taken.TryGetValue(type, out var loss) && (loss.Amount == Endless || Of(type) - loss.Amount < amount) ? loss.Taker : null;

    /// <summary>Some take all that there is.</summary>
    private void Take(ICollector collector, Element element, IReadOnlyCollection<LevelEntry> entries)
    {
        var (type, color) = (collector.GetCollectingType(), collector.GetCollectingColor());
        int appetite = element is IDependencyLocker ? 0 : element is ISelectingCollector ? 1 : Appetite.LeftOf(element);
        float all = color == ElementColor.None ? Endless : entries.Count(entry => entry.Type == type && entry.Entry.Color == color);
        taken[type] = (taken.GetValueOrDefault(type).Amount + (appetite == 0 ? all : appetite), element.Type);
    }

    /// <summary>What is made of other things can be counted only when all of these are known.</summary>
    private void Make(ElementType type, float most, Func<float> possible) =>
        made[type] = (made.GetValueOrDefault(type).Most + most, possible);

    private void Add(ElementType type, float amount)
    {
        if (type != ElementType.None && Of(type) < Endless) Add(Element.Create(type, ElementColor.None), amount);
    }

    private void Add(Element element, float amount)
    {
        amounts[element.Type] = Of(element.Type) + amount * ((element as IClonable)?.TotalGiven ?? 1);
        switch (element)
        {
            case IStateGenerator { Generation: { } generation } and ICollector maker and not IActivatedByRandom:
                float portion = (element as IConverter)?.Ratio ?? generation.Hits.Needed;
                Make(
                    generation.Type,
                    amount * generation.Amount * generation.Made.Needed,
                    () => MathF.Floor(Of(maker.GetCollectingType()) / portion) * generation.Amount);
                break;
            case HoppingGenerator hopper:
                Make(hopper.Generation.Type, Endless, () => Of(hopper.GetElementType()) * hopper.Generation.Amount);
                break;
            case IStateGenerator { Generation: { } generation }:
                Add(generation.Type, generation.Amount > 0 ? amount * generation.Amount * generation.Made.Needed : Endless);
                break;
            case IGenerator generator: Add(generator.GetGeneratedElementType(), Endless); break;
            case ISwappableTileGenerator painter: Add(painter.GetGeneratedType(), Endless); break;
            case ISpawner spawner: Add(spawner.GetElementTypeToSpawn(), Endless); break;
            case LoosePartChain chain: Add(chain.LoosePart, amount); break;
        }
        if (element is IActivatedByRandom member && member.GetActiveType() is var full && full != element.Type) Add(full, amount);
        if (element is IFakeCollectorWithExposedAmount and IReplaceable { } later)
            Make(later.GetReplacementType(), amount, () => Of(((IFakeCollectorWithExposedAmount)element).GetCollectingType()));
        else if (element is IReplaceable replaceable) Add(replaceable.GetReplacementType(), amount);
        // Bowls and tubs share one guest, where every igloo has its own.
        if (element is CageElement cage && (cage is INonEmptyCage || (cage is ICageFillableByRandom && Of(cage.GetIntakeType()) == 0)))
            Add(cage.GetIntakeType(), 1);
    }
}
