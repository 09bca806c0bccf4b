/*
 * Looks up the sprite of a special item by the icon name listed for its kind in the shipped data.
 */
namespace Noxa;

/// <summary>Pictures of what events let the player collect in levels.</summary>
public sealed class InGameIcons
{
    private readonly Dictionary<SpecialItems.ItemIcon, string> Icons;

    private InGameIcons(JsonNode data) => Icons = Ui.DataFile.ByKind<SpecialItems.ItemIcon, string>(data, item => item["icon"].AsText);

    public static InGameIcons Shipped { get; } = new(Ui.IconData.Section("specialItems"));

    /// <summary>
    /// GoldCoin must be in the data, as it stands in for missing kinds.
    /// </summary>
    public Sprite GetIcon(SpecialItems.ItemIcon iconType) =>
        Ui.Art.Find(Icons.GetValueOrDefault(iconType) ?? Icons[SpecialItems.ItemIcon.GoldCoin]);
}
