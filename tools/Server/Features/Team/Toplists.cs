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

    public void TellOfOvertaken(Account account, Win win)
    {
        if (win.IsNightmare) return;
        Tell(Events.FriendsBeaten, friend => friend.Scores.GetValueOrDefault(win.Level) is > Progress.SkippedScore and var score
            && score >= win.FormerScore && score < win.Score);
        if (win.IsFirst && win.Level < Catalogue.LastLevel) Tell(Events.FriendsPassed, friend => LevelOf(friend) == win.Level);

        void Tell(int eventId, Func<Account, bool> isOvertaken)
        {
            long[] ids = [.. Realm.Feature<Profiles>().FriendsOf(account).Where(isOvertaken).Select(friend => friend.Id)];
            if (ids.Length > 0) account.Queue(eventId, new { ids });
        }
    }
}
