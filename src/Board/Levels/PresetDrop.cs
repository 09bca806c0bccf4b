namespace Noxa.Switcher;

/// <summary>Something that falls in from above, about once in <see cref="AdditionalParam"/> refills.</summary>
public sealed class PresetDrop(ElementType type, ElementColor color, int additionalParam, int maxDrops = 0)
{
    public ElementType Type { get; set; } = type;

    public ElementColor Color { get; set; } = color;

    public int AdditionalParam { get; set; } = additionalParam;

    /// <summary>The rule ends after so many refills; 0 for never.</summary>
    public int MaxDrops { get; set; } = maxDrops;
}
