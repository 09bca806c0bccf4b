/*
 * Maps element types to the recipes that Element.Create follows. Build runs once, before the first
 * lookup: it passes one mutable catalog through the Enter method of each family and freezes the
 * result, which is only read from then on. A type that no family enters is unknown, so Find gives
 * null and Element.Create throws.
 */
using System.Collections.Frozen;

namespace Noxa.Switcher;

/// <summary>All kinds of elements. Each family enters its own in its folder.</summary>
public sealed class ElementCatalog
{
    /// <summary>
    /// An exception in Build surfaces as a TypeInitializationException at this and every later
    /// lookup.
    /// </summary>
    private static readonly FrozenDictionary<ElementType, ElementKind> Kinds = Build();

    /// <summary>
    /// The number is only a starting capacity; the dictionary grows past it.
    /// </summary>
    private readonly Dictionary<ElementType, ElementKind> kinds = new(420);

    private ElementCatalog()
    {
    }

    public static ElementKind? Find(ElementType type) => Kinds.GetValueOrDefault(type);

    public static bool Knows(ElementType type) => Kinds.ContainsKey(type);

    /// <summary>
    /// Entering a type twice throws. A null fixedColor or fixedType leaves the element what the
    /// caller of Create asked for.
    /// </summary>
    public void Add(
        ElementType type,
        Func<ElementOrder, Element> make,
        ElementTraits traits = ElementTraits.None,
        ElementColor? fixedColor = null,
        ElementType? fixedType = null) =>
        kinds.Add(type, new ElementKind(make, traits, fixedColor, fixedType));

    /// <summary>Several types that share one class and one way of making it.</summary>
    public void Add(ReadOnlySpan<ElementType> types, Func<ElementOrder, Element> make, ElementTraits traits = ElementTraits.None)
    {
        // No colour or type is fixed here, so each element keeps the type it was ordered as.
        foreach (var type in types) Add(type, make, traits);
    }

    private static FrozenDictionary<ElementType, ElementKind> Build()
    {
        var catalog = new ElementCatalog();
        PieceKinds.Enter(catalog);
        BlockerKinds.Enter(catalog);
        TileKinds.Enter(catalog);
        GoldTileKinds.Enter(catalog);
        BonusKinds.Enter(catalog);
        BoosterKinds.Enter(catalog);
        ColorChangerKinds.Enter(catalog);
        TileGeneratorKinds.Enter(catalog);
        BigBlockerKinds.Enter(catalog);
        GeneratorKinds.Enter(catalog);
        BigGeneratorKinds.Enter(catalog);
        FixedPositionGeneratorKinds.Enter(catalog);
        LineGeneratorKinds.Enter(catalog);
        CollectingGeneratorKinds.Enter(catalog);
        RoamingGeneratorKinds.Enter(catalog);
        CollectorKinds.Enter(catalog);
        CageKinds.Enter(catalog);
        SwitcherKinds.Enter(catalog);
        LockKinds.Enter(catalog);
        TimedKinds.Enter(catalog);
        TrackKinds.Enter(catalog);
        ChainKinds.Enter(catalog);
        ProceduralChainKinds.Enter(catalog);
        SwappableKinds.Enter(catalog);
        MoverKinds.Enter(catalog);
        return catalog.kinds.ToFrozenDictionary();
    }
}
