namespace Noxa.Switcher;

public class PresetElement(
    Position position,
    ElementType type,
    ElementColor color,
    int additionalParam = 0,
    Direction direction = Direction.NotDefined,
    ElementType dynamicElementType = ElementType.None,
    ElementColor dynamicElementColor = ElementColor.None,
    bool isCageInDynamic = false,
    bool isSwitcherInDynamic = false,
    LockerType lockerType = LockerType.None,
    SwitcherType switcherType = SwitcherType.None)
{
    public Position Position { get; set; } = position;

    public ElementType Type { get; set; } = type;

    public ElementColor Color { get; set; } = color;

    /// <summary>Hits, uses, an amount: each kind has its own meaning.</summary>
    public int AdditionalParam { get; set; } = additionalParam;

    public Direction Direction { get; set; } = direction;

    /// <summary>What a collector of the level's choice collects.</summary>
    public ElementType DynamicElementType { get; set; } = dynamicElementType;

    public ElementColor DynamicElementColor { get; set; } = dynamicElementColor;

    /// <summary>The file names that kind by its cage number.</summary>
    public bool IsCageInDynamic { get; set; } = isCageInDynamic;

    /// <summary>The file names that kind by its switcher number.</summary>
    public bool IsSwitcherInDynamic { get; set; } = isSwitcherInDynamic;

    public LockerType LockerType { get; set; } = lockerType;

    public SwitcherType SwitcherType { get; set; } = switcherType;
}

/// <summary>One part of a chain.</summary>
public sealed class PresetChain(
    ChainElement.ChainLayout layout,
    ChainElement.ChainType chainType,
    Position position,
    ElementType type,
    ElementColor color,
    int additionalParam)
    : PresetElement(position, type, color, additionalParam)
{
    public ChainElement.ChainType Chain { get; set; } = chainType;

    public ChainElement.ChainLayout Layout { get; set; } = layout;
}
