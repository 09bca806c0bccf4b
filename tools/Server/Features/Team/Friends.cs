namespace Noxa.Server;

/// <summary>The scenario's players, whom nobody plays: they win levels when a control call says so.</summary>
public sealed class Friends : Feature
{
    public IEnumerable<(Account Account, Entry Entry)> All =>
        Realm.Accounts.Join(Entries, account => account.Id, entry => entry.Id, (account, entry) => (account, entry));

    private Entry[] Entries => Scenario.Read<Entry[]>("friends") ?? [];

    public override void Map(Routes routes)
    {
        foreach (var friend in Entries)
            if (Realm.Accounts.All(account => account.Id != friend.Id)) Enrol(friend);
        routes.Control("play", call => Play(Realm.Account(call.Long("friend")), call["levels"] is null ? 1 : call.Int("levels", 1, 100)));
    }

    /// <summary>Wins the next levels, and after the last one nightmares.</summary>
    public void Play(Account friend, int levels)
    {
        for (int i = 0; i < levels; i++)
        {
            bool isNightmare = friend.Scores.Count == Catalogue.LastLevel;
            int level = Math.Min((isNightmare ? friend.Hats.Count : friend.Scores.Count) + 1, Catalogue.LastLevel);
            Realm.Feature<Progress>().Book(friend, level, ScoreOf(friend, level), isNightmare);
        }
    }

    private void Enrol(Entry entry)
    {
        var friend = new Account { Id = entry.Id, Name = entry.Name, Avatar = entry.Avatar, KnowsGold = true };
        if (entry.SocialId is not null) friend.Links[Identity.SocialNetwork] = entry.SocialId;
        for (int level = 1; level < entry.Level && level <= Catalogue.LastLevel; level++) friend.Scores[level] = ScoreOf(friend, level);
        friend.Hats.UnionWith(friend.Scores.Keys.Take(entry.Hats));
        Realm.Ledger.Accounts.Add(friend);
    }

    /// <summary>From one star to a little more than three, and the same in every run.</summary>
    private int ScoreOf(Account friend, int level)
    {
        int[] stars = Catalogue[level].Scores;
        return new System.Random((int)friend.Id * 7919 + level).Next(stars[0], stars[^1] * 6 / 5) / 10 * 10 + 10;
    }

    /// <param name="Id">Below those of the players, which begin at 1001.</param>
    /// <param name="Level">The first one that is not won.</param>
    /// <param name="Asks">The items that the friend keeps asking the team for.</param>
    public sealed record Entry(
        long Id, string Name, int Level, string? Avatar = null, string? SocialId = null, int Hats = 0, int WinsAWeek = 0,
        int[]? Asks = null);
}
