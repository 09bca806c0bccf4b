namespace Noxa.Server;

/// <summary>Who is best in each level.</summary>
public sealed class Toplists : Feature
{
    public override void Map(Routes routes) => routes.Api("api/toplist", call => Add(call, call.Level()));

    public void Add(PlayerCall call, int level)
    {
        call.Answer["level"] = Realm.Feature<Progress>().Describe(call.Account, level);
        call.Answer["toplist"] =
            from player in Realm.Feature<Profiles>().FriendsOf(call.Account).Append(call.Account)
            let score = player.Scores.GetValueOrDefault(level)
            where score > Progress.SkippedScore
            orderby score descending
            select new { player.Id, score, stars = Catalogue[level].Stars(score) };
    }

    public override Turn TurnOf(Account account) => Turn.Company;

    /// <summary>
    /// Whom a win has left behind: on the map, or else in the level. It is told at once or never, since the game speaks of the last level,
    /// and only to those on the social network.
    /// </summary>
    public override IEnumerable<GameEvent> Report(PlayerCall call, Occasion occasion)
    {
        if (call.Win is not { IsNightmare: false } win || !call.Session.IsConnected) return [];
        long[] passed = win.IsFirst && win.Level < Catalogue.LastLevel ? Find(friend => LevelOf(friend) == win.Level) : [];
        long[] ids = passed.Length > 0 ? passed : Find(friend =>
            friend.Scores.GetValueOrDefault(win.Level) is > Progress.SkippedScore and var score
            && score >= win.FormerScore && score < win.Score);
        if (ids.Length == 0 || !TakeTurn(call.Account)) return [];
        return [new GameEvent(passed.Length > 0 ? Events.FriendsPassed : Events.FriendsBeaten, new { ids })];

        // The game speaks of the first.
        long[] Find(Func<Account, bool> isOvertaken) =>
            [.. Realm.Feature<Profiles>().FriendsOf(call.Account).Where(isOvertaken)
                .OrderByDescending(friend => friend.Scores.GetValueOrDefault(win.Level)).Select(friend => friend.Id)];
    }
}
