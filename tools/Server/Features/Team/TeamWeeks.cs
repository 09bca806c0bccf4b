namespace Noxa.Server;

/// <summary>What the team's members have won lately, and their contest for the most new levels from Monday to Monday.</summary>
public sealed class TeamWeeks : Feature
{
    private const string Section = "team";
    private const int NewsKept = 200;

    /// <summary>The most levels of each friend that a new server tells as news.</summary>
    private const int FirstNews = 3;

    /// <summary>The prize for a member's week comes before all news.</summary>
    public override Turn TurnOf(Account account) =>
        account.Notes.Of<Member>().WeekEndsAt is { } heardOf && heardOf != CurrentWeek().EndsAt ? Turn.Earned : Turn.Company;

    public override void OnWon(Account account, Win win)
    {
        if (!win.IsFirst) return;
        // With this win the game opens the team, and says so.
        if (Scenario.Read<TeamPlan>(Section)?.FromLevel == win.Level && !win.IsNightmare) TakeTurn(account);
        var week = CurrentWeek();
        week.Wins[account.Id] = week.Wins.GetValueOrDefault(account.Id) + 1;
        week.Tell(account.Id, win.Level, win.IsNightmare);
    }

    public override IEnumerable<GameEvent> Report(PlayerCall call, Occasion occasion)
    {
        if (occasion is not (Occasion.Everything or Occasion.LevelEnd) || PlanFor<TeamPlan>(call.Account, Section) is not { } plan)
            yield break;
        var (week, member) = (CurrentWeek(), call.Account.Notes.Of<Member>());
        News[] news = [.. week.News.Where(entry => entry.Number > member.LastNews && entry.Player != call.Account.Id)];
        member.LastNews = week.News.LastOrDefault()?.Number ?? 0;
        long[] ranking = TakeFinishedWeek(call.Account, plan, week, member);
        yield return new GameEvent(Events.Team, new
        {
            show = ranking.Length > 0 ? "all" : "map",
            show_position_change = HasRisen(week, member, call.Account) && TakeTurn(call.Account),
            since_login = ByPlayer(news.Where(entry => !entry.IsNightmare)),
            since_login_nm = ByPlayer(news.Where(entry => entry.IsNightmare)),
            this_week = week.Wins,
            weekEndsIn = Realm.SecondsUntil(week.EndsAt),
            tournament_rewards = plan.Rewards.Select(AsPair),
            rewarded_players = ranking.Length == 0 ? null : ranking.Select((playerId, index) =>
                new { playerId, place = index + 1, reward = AsPair(plan.Rewards.ElementAtOrDefault(index)) }),
        });
    }

    private static bool HasRisen(Week week, Member member, Account account)
    {
        int own = week.Wins.GetValueOrDefault(account.Id), former = member.Place;
        member.Place = 1 + week.Wins.Values.Count(wins => wins > own);
        return member.Place < former && account.Name is not null;
    }

    private static int[]? AsPair(Item? item) => item is null ? null : [item.Id, item.Amount];

    private static Dictionary<long, int[]> ByPlayer(IEnumerable<News> news) =>
        news.GroupBy(entry => entry.Player, entry => entry.Level).ToDictionary(levels => levels.Key, levels => levels.ToArray());

    /// <summary>Each member hears of a finished week once, and is paid then. Who has no name yet is not on the list.</summary>
    private long[] TakeFinishedWeek(Account account, TeamPlan plan, Week week, Member member)
    {
        if (member.WeekEndsAt == week.EndsAt || account.Name is null) return [];
        List<long> ranking = [.. week.LastRanking];
        if (member.WeekEndsAt is null && !ranking.Contains(account.Id))
        {
            if (plan.NewcomersPlace is not { } place) ranking.Clear();
            else if (TakeTurn(account)) ranking.Insert(Math.Min(place - 1, ranking.Count), account.Id);
            else return [];
        }
        member.WeekEndsAt = week.EndsAt;
        if (ranking.Count > 0) TakeTurn(account);
        if (plan.Rewards.ElementAtOrDefault(ranking.IndexOf(account.Id)) is { } reward) Realm.Give(account, reward);
        return [.. ranking];
    }

    private Week CurrentWeek()
    {
        var week = Realm.Ledger.Notes.Of<Week>();
        if (Now < week.EndsAt) return week;
        var friends = Realm.Feature<Friends>().All.ToArray();
        var usualWins = friends.ToDictionary(friend => friend.Account.Id, friend => friend.Entry.WinsAWeek);
        if (week.EndsAt == default)
        {
            week.Wins = usualWins;
            foreach (var (friend, entry) in friends)
            {
                bool isNightmare = friend.Hats.Count > 0;
                IEnumerable<int> won = isNightmare ? friend.Hats : friend.Scores.Keys;
                foreach (int level in won.TakeLast(Math.Min(entry.WinsAWeek, FirstNews))) week.Tell(friend.Id, level, isNightmare);
            }
        }
        // The order that the game shows, also among equals.
        week.LastRanking =
        [
            .. week.Wins.Where(wins => wins.Value > 0).OrderByDescending(wins => wins.Value)
                .ThenBy(wins => Realm.Account(wins.Key).Name, NameOrder.Instance).Select(wins => wins.Key),
        ];
        week.Wins = usualWins;
        week.EndsAt = Now.Date.AddDays(7 - ((int)Now.DayOfWeek + 6) % 7);
        return week;
    }

    /// <param name="Rewards">For the first place, the second and so on.</param>
    /// <param name="NewcomersPlace">Gives a new member this place in the last week, so that a week's end can be seen at once.</param>
    private sealed record TeamPlan(Item[] Rewards, int? NewcomersPlace = null) : Plan;

    private sealed record News(long Number, long Player, int Level, bool IsNightmare);

    private sealed class Week
    {
        public DateTime EndsAt { get; set; }

        public Dictionary<long, int> Wins { get; set; } = [];

        public long[] LastRanking { get; set; } = [];

        public List<News> News { get; init; } = [];

        public void Tell(long player, int level, bool isNightmare)
        {
            News.Add(new News((News.LastOrDefault()?.Number ?? 0) + 1, player, level, isNightmare));
            if (News.Count > NewsKept) News.RemoveAt(0);
        }
    }

    private sealed class Member
    {
        public long LastNews { get; set; }

        public int Place { get; set; }

        /// <summary>Of the week that the member has heard of last.</summary>
        public DateTime? WeekEndsAt { get; set; }
    }
}
