/*
 * Gives events a place to be shown, with its reading and writing. Derived classes choose the
 * starting place and may override how missing data is treated.
 */
namespace Noxa.Backend.Events;

/// <summary>An event that says where it is shown.</summary>
public abstract class ShowPopupBase(EventId id, ShowOn show = ShowOn.Map) : Event(id)
{
    protected const string ShowKey = "show";

    public ShowOn Show { get; set; } = show;

    /// <summary>
    /// Null and unknown text give the caller's default, and letter case is ignored, so the "Map"
    /// that SaveDataToJson writes reads back as Map.
    /// </summary>
    public static ShowOn StringToShowOn(string? val, ShowOn defValue) => val?.ToLowerInvariant() switch
    {
        "map" => ShowOn.Map,
        "popup" => ShowOn.Popup,
        "all" => ShowOn.All,
        "none" => ShowOn.None,
        _ => defValue,
    };

    public bool ShowsPopup() => ShowUtil.ShowsPopup(Show);

    public override void LoadDataFromJson(JsonNode data) => Show = StringToShowOn(data[ShowKey].TextOrNone, ShowOn.All);

    public override JsonNode SaveDataToJson() => JsonNode.NewObject((ShowKey, Show.ToString()));
}
