/*
 * Carries the team's standings, the time left in the week and whether the player's place has
 * changed. The standings are kept as raw JSON and written back under their own keys at the top
 * level.
 */
namespace Noxa.Backend.Events;

/// <summary>How the team's week stands.</summary>
public sealed class OrvioTeamEvent(EventId id, ShowOn show = ShowOn.Map) : ShowPopupBase(id, show)
{
    private const string ChangeKey = "show_position_change", SecondsKey = "weekEndsIn", EndKey = "weekEndsInEndTime";

    private static readonly string[] StandingKeys = ["since_login", "since_login_nm", "week_finished", "this_week"];

    /// <summary>Who has won what, for the team to read.</summary>
    public JsonNode Standings { get; private set; } = JsonNode.NewObject();

    /// <summary>Seconds, from when this was read.</summary>
    public double WeekEndsIn { get; private set; }

    /// <summary>The player has another place in the list.</summary>
    public bool ShowPositionChange { get; private set; }

    public override void LoadDataFromJson(JsonNode data)
    {
        // Without a known place in the data, the one from the constructor stays.
        Show = StringToShowOn(data[ShowKey].TextOrNone, Show);
        ShowPositionChange = data[ChangeKey].AsBool;
        // Copies only the listed keys that are present; a new kind of standing must be added to
        // StandingKeys to get through.
        Standings = JsonNode.NewObject([.. StandingKeys.Where(data.Has).Select(key => (key, data[key]))]);
        // An end time wins over a count of seconds and is cut to whole seconds, so 90.7 left
        // becomes 90.
        WeekEndsIn = EndTime.Read(data[EndKey]) is { } left ? Math.Truncate(left.TotalSeconds) : data[SecondsKey].AsDouble;
    }

    public override JsonNode SaveDataToJson()
    {
        var data = base.SaveDataToJson();
        data.Add(ChangeKey, ShowPositionChange);
        foreach (var (key, value) in Standings.Members) data.Add(key, value);
        data.Add(SecondsKey, WeekEndsIn);
        data.Add(EndKey, EndTime.Write(WeekEndsIn));
        return data;
    }

    public override bool IsEqualTo(Event rhs) => rhs is OrvioTeamEvent other && other.WeekEndsIn == WeekEndsIn;
}
