/*
 * Finds a booster's picture, as a template or a sprite, in a table that is read once from the icon
 * data. A type without a picture gives null, not an exception.
 */
namespace Noxa;

/// <summary>Icons of what the booster machine makes.</summary>
public sealed class SpecialBoostersToIconsMap
{
    private readonly Dictionary<SpecialBoosterType, Ui.IconPicture> Map;

    private SpecialBoostersToIconsMap(JsonNode data) =>
        Map = Ui.DataFile.ByKind<SpecialBoosterType, Ui.IconPicture>(data, picture => new(picture));

    public static SpecialBoostersToIconsMap Shipped { get; } = new(Ui.IconData.Section("specialBoosters"));

    public Template? GetIcon(SpecialBoosterType type) => Map.GetValueOrDefault(type)?.Template;

    public Sprite? GetSprite(SpecialBoosterType type) => Map.GetValueOrDefault(type)?.Sprite;
}
