/*
 * Turns the icon data's picture paths into badge templates, one for each kind listed there.
 * Building the scene object is left to a callback that runs MakeBadge.
 */
using Noxa.Assets;
using Noxa.Ui;
using static Noxa.Engine.UiBuilder;

namespace Noxa;

/// <summary>The badges of the friends' team.</summary>
public sealed class OrvioTeamIconToTemplateMap
{
    private readonly Dictionary<IconType, Template> Map;

    /// <summary>
    /// The template is named after the last part of the path: "a/b/c" gives "c".
    /// </summary>
    private OrvioTeamIconToTemplateMap(JsonNode data) => Map = DataFile.ByKind<IconType, Template>(
        data, picture => new Template(picture.AsText.Split('/')[^1], () => MakeBadge(picture.AsText)));

    public enum IconType
    {
        GoldTrophy = 1,
        SilverTrophy = 2,
        BronzeTrophy = 3,
        Medal = 4,
        LevelPoint = 10,
        LevelPointNM = 20,
    }

    public static OrvioTeamIconToTemplateMap Shipped { get; } = new(IconData.Section("team"));

    /// <summary>
    /// Null for a kind that the data doesn't list.
    /// </summary>
    public Template? Get(IconType type) => Map.GetValueOrDefault(type);

    private static SceneObject MakeBadge(string picture)
    {
        var number = Write("", Lettering.Plain with { Size = 26 });
        // Starts asleep; the configurator wakes it when it gets a count above zero.
        var place = Widgets.Badge(number, Pictures.Interface.BadgeViolet).At(Corner.BottomRight, -14, -16).Asleep();
        return Picture(Art.Find(picture)).Fill().Containing(place)
            .With(new OrvioTeamCounterConfigurator { Counter = place.SceneObject, CounterText = number }).SceneObject;
    }
}
