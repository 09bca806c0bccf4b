namespace Noxa.Switcher;

/// <summary>Something that an element waits for before it leaves the board or does its work.</summary>
/// <param name="Color">None where it doesn't matter; of keys it always does.</param>
internal readonly record struct Need(NeedKind Kind, ElementType Type, ElementColor Color, int Amount = 1)
{
    /// <summary>Whoever sets off a kind that does nothing by itself.</summary>
    private static readonly Lazy<ILookup<ElementType, ElementType>> Triggers = new(() => Enum.GetValues<ElementType>().Distinct()
        .Where(ElementCatalog.Knows)
        .ToLookup(kind => (Element.Create(kind, ElementColor.None) as ITriggerOther)?.GetTriggeringType() ?? ElementType.None));

    private bool HasColor => Color > ElementColor.None && LevelEditorMetadata.HasColors(Type);

    public static IEnumerable<Need> Of(LevelEntry entry)
    {
        var element = entry.Make();
        // A chain eats for each of its parts.
        int appetite = element is ChainElement ? entry.Entry.AdditionalParam * entry.Parts : Appetite.LeftOf(element);
        if (element is IDependencyLocker locker)
        {
            locker.SetNumberOfDependencyLockers(0);
            if (locker.WasNotified()) yield break;
            if (!element.CanBeRemoved())
                yield return new(NeedKind.Keys, locker.GetDependencyKeyType(), locker.GetDependencyKeyColor());
        }
        (element as IExtendedOnBoardDependant)?.DependantElementsCount(0);
        // A lone part of a chain may leave at once.
        bool stays = element is ChainElement || !element.CanBeRemoved();
        // A group that starts with one full member feeds itself.
        if (stays && element is ICollector collector and not IActivatedByRandom)
            yield return new(NeedKind.Food, collector.GetCollectingType(), collector.GetCollectingColor(), Math.Max(1, appetite));
        if (element is IElementOnBoardDependant dependant)
        {
            dependant.ElementOnBoard(false);
            if (!element.CanBeRemoved()) yield return new(NeedKind.Company, dependant.GetDependantType(), dependant.GetDependantColor());
        }
        foreach (var trigger in Triggers.Value[element.Type]) yield return new(NeedKind.Company, trigger, element.Color);
    }

    public bool Fits(LevelEntry entry) =>
        entry.Type == Type
        && (entry.Entry.Color == Color || !LevelEditorMetadata.HasColors(Type) || (Kind != NeedKind.Keys && !HasColor));

    public override string ToString() => HasColor ? $"{Color} {Type}" : $"{Type}";
}
