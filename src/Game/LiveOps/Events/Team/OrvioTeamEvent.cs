/*
 * Holds a team's weekly standing: levels won, totals, the finished week's results, prizes and the
 * time left. LoadDataFromJson replaces the tables through the Read helpers, and SaveDataToJson
 * writes them back under the same keys through the Write helpers. The time left is stored as a
 * pair, the seconds told and the moment of telling, from which WeekEndsIn is worked out at each
 * call. Both halves must therefore change together, which SetWeekEndsIn does.
 */
using System.Globalization;

namespace Noxa.Backend.Events;

/// <summary>How the team's week stands. Of a player who is named twice, what is said first holds.</summary>
public sealed class OrvioTeamEvent(EventId id, ShowOn show = ShowOn.Map) : ShowPopupBase(id, show)
{
    private const string ChangeKey = "show_position_change", SecondsKey = "weekEndsIn", EndKey = "weekEndsInEndTime";
    private const string LevelsKey = "since_login", NightmaresKey = "since_login_nm", TotalsKey = "this_week";
    private const string ResultsKey = "rewarded_players", RewardsKey = "tournament_rewards";

    /// <summary>
    /// Never counted down itself: with 100 told and 30.6 seconds gone, WeekEndsIn takes off the
    /// floor, 30, and gives 70. Nothing stops it at zero, so it turns negative after the end.
    /// </summary>
    private decimal secondsTold;
    private DateTime toldAt = Machine.Clock.UtcNow;

    /// <summary>Won since the player was here last.</summary>
    public OrderedDictionary<PlayerId, List<Level>> WonLevelsListByPlayer { get; private set; } = [];

    public OrderedDictionary<PlayerId, List<Level>> WonNightmareLevelsListByPlayer { get; private set; } = [];

    /// <summary>The week that has just ended; empty when none has.</summary>
    public OrderedDictionary<PlayerId, TournamentResult> FinishedTournament { get; private set; } = [];

    /// <summary>In this week; who has won nothing is left out.</summary>
    public OrderedDictionary<PlayerId, int> TotalWonLevelsByPlayer { get; private set; } = [];

    /// <summary>What the first places bring.</summary>
    public List<RewardItem> TournamentRewards { get; private set; } = [];

    /// <summary>Seconds. They go on counting while the news waits for the map.</summary>
    public decimal WeekEndsIn => secondsTold - (decimal)Math.Floor((Machine.Clock.UtcNow - toldAt).TotalSeconds);

    /// <summary>The player has another place in the list.</summary>
    public bool ShowPositionChange { get; private set; }

    public override bool IsSaidOnce => true;

    /// <summary>
    /// Only the present player's own prize is given, though the results name others too. No player,
    /// no result or a place without a reward gives an empty list.
    /// </summary>
    protected override IEnumerable<RewardItem> Given =>
        Player.instance is { } player && FinishedTournament.GetValueOrDefault(player.Id)?.Reward is { } prize ? [prize] : [];

    public void SetWeekEndsIn(decimal seconds) => (secondsTold, toldAt) = (seconds, Machine.Clock.UtcNow);

    public void ChangeReward(PlayerId playerId, ProductId itemId, int amount)
    {
        // The place is kept and only the reward changes; a player without a result is passed over,
        // not added.
        if (FinishedTournament.TryGetValue(playerId, out var result))
            FinishedTournament[playerId] = result with { Reward = new RewardItem(itemId, amount) };
    }

    public override void LoadDataFromJson(JsonNode data)
    {
        Show = StringToShowOn(data[ShowKey].TextOrNone, Show);
        // A message without this key keeps the former flag, as the line above keeps Show, while
        // the tables below are replaced whole.
        if (!data[ChangeKey].IsNothing) ShowPositionChange = data[ChangeKey].AsBool;
        // A player with an empty array stays in the table with an empty list; only a value that is
        // no array leaves the player out.
        WonLevelsListByPlayer = ReadByPlayer(data[LevelsKey], levels => levels.IsArray, ReadLevels);
        WonNightmareLevelsListByPlayer = ReadByPlayer(data[NightmaresKey], levels => levels.IsArray, ReadLevels);
        TotalWonLevelsByPlayer = ReadByPlayer(data[TotalsKey], wins => wins.AsInt != 0, wins => wins.AsInt);
        FinishedTournament = ReadResults(data);
        // Entries that ReadReward can't read come back as null and are dropped here, so later
        // rewards move up a place.
        TournamentRewards = [.. data[RewardsKey].Items.Select(ReadReward).OfType<RewardItem>()];
        // A readable end time wins over the plain seconds, and its fraction is cut off: 90.7
        // seconds become 90.
        double seconds = EndTime.Read(data[EndKey]) is { } left ? Math.Truncate(left.TotalSeconds) : data[SecondsKey].AsDouble;
        // The cast to decimal throws for NaN and for doubles outside its range, so the number
        // passes through EndTime.Limit first.
        SetWeekEndsIn((decimal)EndTime.Limit(seconds));
    }

    public override JsonNode SaveDataToJson()
    {
        var data = base.SaveDataToJson();
        data.Add(ChangeKey, ShowPositionChange);
        data.Add(LevelsKey, WriteByPlayer(WonLevelsListByPlayer, WriteLevels));
        data.Add(NightmaresKey, WriteByPlayer(WonNightmareLevelsListByPlayer, WriteLevels));
        // Results known only from the bare order are saved here as well, without a reward, so
        // "week_finished" needs no writing of its own.
        if (FinishedTournament.Count > 0) data.Add(ResultsKey, JsonNode.NewArray(FinishedTournament.Select(WriteResult)));
        if (TournamentRewards.Count > 0) data.Add(RewardsKey, JsonNode.NewArray(TournamentRewards.Select(WriteReward)));
        data.Add(TotalsKey, WriteByPlayer(TotalWonLevelsByPlayer, wins => wins));
        // What is left now is saved, not what was told, so that a later load starts counting from
        // the right number.
        data.Add(SecondsKey, (double)WeekEndsIn);
        data.Add(EndKey, EndTime.Write((double)WeekEndsIn));
        return data;
    }

    /// <summary>
    /// Compares the seconds as told, not the running WeekEndsIn, so the passing of time alone
    /// doesn't make two events differ.
    /// </summary>
    public override bool IsEqualTo(Event rhs) => rhs is OrvioTeamEvent other && other.secondsTold == secondsTold;

    private static OrderedDictionary<PlayerId, T> ReadByPlayer<T>(JsonNode table, Predicate<JsonNode> counts, Func<JsonNode, T> read)
    {
        var result = new OrderedDictionary<PlayerId, T>();
        // Keys that are no whole number are skipped. "7" and "07" both mean player 7, and TryAdd
        // keeps whichever comes first.
        foreach (var (key, value) in table.Members)
            if (long.TryParse(key, CultureInfo.InvariantCulture, out long player) && counts(value)) result.TryAdd(new(player), read(value));
        return result;
    }

    private static JsonNode WriteByPlayer<T>(OrderedDictionary<PlayerId, T> table, Func<T, JsonNode> write) =>
        JsonNode.NewObject([.. table.Select(entry => (entry.Key.ToString(), write(entry.Value)))]);

    /// <summary>
    /// Zero, as a level number, is dropped: [3, 0, 5] gives levels 3 and 5.
    /// </summary>
    private static List<Level> ReadLevels(JsonNode levels) =>
        [.. levels.Items.Where(number => number.AsInt != 0).Select(number => new Level(number.AsInt))];

    private static JsonNode WriteLevels(List<Level> levels) => JsonNode.NewArray(levels.Select(level => (JsonNode)level.ToInt()));

    /// <summary>The bare order of the week adds those of whom no more is said.</summary>
    private static OrderedDictionary<PlayerId, TournamentResult> ReadResults(JsonNode data)
    {
        var results = new OrderedDictionary<PlayerId, TournamentResult>();
        // The detailed entries must go in first, since TryAdd won't overwrite them. With player 5
        // rewarded here and a bare order of [5, 8], player 5 keeps the reward and player 8 is
        // added.
        foreach (var entry in data[ResultsKey].Items)
            results.TryAdd(new(entry["playerId"].AsLong), new TournamentResult(entry["place"].AsInt, ReadReward(entry["reward"])));
        // The index starts at 0 and places at 1, so the second player in the order gets place 2.
        foreach (var (i, player) in data["week_finished"].Items.Index())
            results.TryAdd(new(player.AsLong), new TournamentResult(i + 1, null));
        return results;
    }

    private static JsonNode WriteResult(KeyValuePair<PlayerId, TournamentResult> entry)
    {
        var json = JsonNode.NewObject(("playerId", entry.Key.Id), ("place", entry.Value.Place));
        if (entry.Value.Reward is { } reward) json.Add("reward", WriteReward(reward));
        return json;
    }

    /// <summary>
    /// A reward is an array of product and amount; further elements are ignored, and fewer than two
    /// give null.
    /// </summary>
    private static RewardItem? ReadReward(JsonNode pair) =>
        pair.Items is [var product, var amount, ..] ? new RewardItem(new ProductId(product.AsInt), amount.AsInt) : null;

    private static JsonNode WriteReward(RewardItem reward) => JsonNode.NewArray(reward.Item.Id, reward.Amount);
}
