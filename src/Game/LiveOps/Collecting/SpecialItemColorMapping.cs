/*
 * Looks up the sparkle colour of a special item, parsed once from the shipped data when the
 * mapping is built.
 */
namespace Noxa;

/// <summary>The colours in which collected event items sparkle.</summary>
public sealed class SpecialItemColorMapping
{
    private readonly Dictionary<SpecialItems.ItemIcon, Color> Mapping;

    private SpecialItemColorMapping(JsonNode data) =>
        Mapping = Ui.DataFile.ByKind<SpecialItems.ItemIcon, Color>(data, item => Color.Parse(item["color"].AsText));

    public static SpecialItemColorMapping Shipped { get; } = new(Ui.IconData.Section("specialItems"));

    /// <summary>
    /// Kinds without an entry get the palette's gold.
    /// </summary>
    public Color Get(SpecialItems.ItemIcon type) => Mapping.GetValueOrDefault(type, Ui.Palette.Gold);
}
