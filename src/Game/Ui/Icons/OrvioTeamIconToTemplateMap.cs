/*
 * Turns data into a Template for each kind of badge, named after the last part of the picture's
 * path; the picture itself is looked up only when the template's maker runs.
 */
using static Noxa.Engine.UiBuilder;

namespace Noxa;

/// <summary>The badges of the friends' team.</summary>
public sealed class OrvioTeamIconToTemplateMap
{
    private readonly Dictionary<IconType, Template> Map;

    internal OrvioTeamIconToTemplateMap(JsonNode data) => Map = Ui.DataFile.ByKind<IconType, Template>(
        data, picture => new Template(picture.AsText.Split('/')[^1], () => Picture(Ui.Art.Find(picture.AsText)).Fill().SceneObject));

    public enum IconType
    {
        GoldTrophy = 1,
        SilverTrophy = 2,
        BronzeTrophy = 3,
        Medal = 4,
        LevelPoint = 10,
        LevelPointNM = 20,
    }

    /// <summary>
    /// Null for a kind that the map lacks.
    /// </summary>
    public Template? Get(IconType type) => Map.GetValueOrDefault(type);
}
