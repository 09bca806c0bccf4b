/*
 * Puts an icon spawner into a configurator of the same size, takes the icon's object as the
 * landing place and sets OnLevel, so only an amulet active in this level appears.
 */
using Noxa.Design;
using static Noxa.Engine.UiBuilder;

namespace Noxa.Ui;

/// <summary>Where the level's amulet hangs, once it has flown there.</summary>
public static class AmuletPlace
{
    public static AmuletBoosterConfigurator Build(float size)
    {
        var icon = Make<ItemSpawner>("Icon").Size(size, size).At(Corner.Middle).ExplainedAsAmulet(TooltipConfigurator.Orientation.Bottom);
        var place = Make<AmuletBoosterConfigurator>("Amulet").Size(size, size).Containing(icon);
        (place.Image, place.OnLevel) = (icon.SceneObject, true);
        return place;
    }
}
