/*
 * Lets a tester edit the friends' wins and hand them to the team as an event. Furnish makes two
 * rows for each friend, prefilled from the team manager, and keeps them in news and total.
 * MakeEvent reads the rows when a button is pressed, so it takes what is typed at that moment.
 */
using Noxa.Assets;
using Noxa.Backend.Events;
using Noxa.Ui;
using static Noxa.DebugWidgets;
using static Noxa.Engine.UiBuilder;

namespace Noxa;

/// <summary>Makes up what the team has won since the last visit and in this week.</summary>
public sealed class DebugOrvioTeam : Component, IDebugSection
{
    /// <summary>
    /// 5 hours, 33 minutes and 20 seconds.
    /// </summary>
    private const int SecondsLeftOfWeek = 20000;

    private readonly List<TeamEntry> news = [], total = [];

    public Node[] Furnish()
    {
        if (OrvioTeamManager.instance is not { } team || PlayerProfiles.instance is not { } profiles) return [];
        foreach (var id in profiles.AllProfiles.Where(id => id != Player.instance?.Id))
        {
            // No news and an empty list are treated alike: the row then offers "1,2" as an
            // example, with its switch off.
            var levels = team.GetNewsForPlayer(new NewsIndex(0, id))?.Select(level => level.ToInt()).ToArray() ?? [];
            int wins = team.GetTotalWonLevelsForPlayer(id);
            news.Add(new TeamEntry(id, Entry(levels.Length > 0 ? string.Join(',', levels) : "1,2"), Widgets.Switch(levels.Length > 0)));
            total.Add(new TeamEntry(id, Entry($"{wins}"), Widgets.Switch(wins > 0)));
        }
        return
        [
            Note(news.Count == 0 ? "The player has no friends." : "Levels won since the last visit"), .. news.Select(Line),
            Note(news.Count == 0 ? "" : "Wins of this week"), .. total.Select(Line),
            Deeds(Deed("Hand it to the team", Mock), Deed("Write it to the log", DumpToJson)),
        ];
    }

    public void Mock()
    {
        Need(OrvioTeamManager.instance).HandleEvent(MakeEvent());
        Report("The team has heard the news.");
    }

    public void DumpToJson() => Logger.LogWarning(MakeEvent().SaveToJson());

    private static Node Line(TeamEntry entry) => Row(10,
        Picture(PlayerAvatars.instance?.Get(entry.Id) ?? Art.Find(Pictures.Interface.Team), 56),
        Note(PlayerProfiles.instance!.GetNameForId(entry.Id) ?? $"{entry.Id}"), entry.Levels.Width(200), entry.Enabled.Size(114, 64));

    private OrvioTeamEvent MakeEvent()
    {
        var made = new OrvioTeamEvent(EventId.OrvioTeam);
        // A row that is switched off leaves the friend out of the event altogether, rather than
        // adding an empty list.
        foreach (var entry in news.Where(entry => entry.Enabled.IsOn))
            made.WonLevelsListByPlayer[entry.Id] = [.. entry.Levels.Value.Split(',').Select(number => new Level(Number(number)))];
        foreach (var entry in total.Where(entry => entry.Enabled.IsOn)) made.TotalWonLevelsByPlayer[entry.Id] = Number(entry.Levels);
        made.SetWeekEndsIn(SecondsLeftOfWeek);
        return made;
    }

    /// <summary>
    /// In news, Levels holds level numbers parted by commas; in total it holds a single count of
    /// wins.
    /// </summary>
    private sealed record TeamEntry(PlayerId Id, InputField Levels, Toggle Enabled);
}
