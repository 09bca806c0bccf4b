/*
 * Builds one panel of three icon grids: the names in IconData.Products, the SpecialBoosterType
 * values above zero and the OrvioTeamIconToTemplateMap types. Each entry looks up its template and
 * passes through Icon, which makes it and writes the name below, so a new name or enum value
 * appears without an edit here.
 */
using Noxa.Engine;
using Noxa.Ui;
using static Noxa.Engine.UiBuilder;

namespace Noxa.Gallery;

/// <summary>All icons that data names.</summary>
public static class IconSheet
{
    [Template("IconSheet")]
    public static Component Build() => Area(Palette.Panel).Containing(Column(16,
        Grid(8, 8, [.. IconData.Products.Names.Select(name => Icon(IconData.Products.GetIcon(name)!, name))]),
        Grid(8, 8, [.. Enum.GetValues<SpecialBoosterType>().Where(type => type > 0)
            .Select(type => Icon(SpecialBoostersToIconsMap.Shipped.GetIcon(type)!, type.ToString()))]),
        Grid(8, 8, [.. Enum.GetValues<OrvioTeamIconToTemplateMap.IconType>()
            .Select(type => Icon(OrvioTeamIconToTemplateMap.Shipped.Get(type)!, type.ToString()))])).Padding(24).Fill());

    private static Stack Icon(Template template, string name)
    {
        var icon = template.Make();
        // A template without an ItemIcon is shown just as it was made.
        icon.GetComponent<ItemIcon>()?.SetAmount(3);
        return Column(2, Layers(icon).Size(64, 64), Write(name, Lettering.Caption with { Size = 14 }).Width(78));
    }
}
