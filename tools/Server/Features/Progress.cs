/*
 * Keeps each account's scores, hats and level gate, and pays gold for certain first wins. A level
 * end comes through EndGame and a device's whole state through Synchronize; both record wins with
 * Book, which tells the other features, and then ask RewardFor what the win brings. A level counts
 * as won when Scores has an entry for it, so each stored score must be above zero.
 */
namespace Noxa.Server;

/// <summary>How far each player has come, and the gold that the way brings.</summary>
public sealed class Progress : Feature
{
    /// <summary>Marks a level that a device has passed without the server ever hearing its score.</summary>
    public const int SkippedScore = 1;

    /// <summary>Of the reasons for which a level ends.</summary>
    public const int Won = 0;

    private const int GoldLevel = 2, FirstGold = 30;
    /// <summary>
    /// GoldAhead counts whole rewards with these. Were the last level 200, a player there with 25
    /// hats could be ahead by (20 - 2) * 3 = 54, besides the first gold if that is still open.
    /// </summary>
    private const int HatsPerReward = 10, GoldForHats = 3;

    public override void Map(Routes routes)
    {
        routes.Api("api/sync", Synchronize);
        routes.Api("api/endGame", EndGame);
        routes.Api("api/currentLevel", call => call.Answer["level"] = Describe(call.Account, CurrentLevel(call.Account)));
        routes.Api("tools/resetProgress", ResetProgress);
        routes.Api("tools/resetNightmare", call =>
        {
            // Without any hat the game names the level before the first.
            int last = call.Int("levelId") == 0 ? 0 : call.Level();
            call.Account.Hats.Clear();
            call.Account.Hats.UnionWith(call.Account.Scores.Keys.Where(level => level <= last));
        });
    }

    public override void OnBought(Account account, Item item)
    {
        if (item.Id == ProductId.LevelUnlock) account.Gate = null;
    }

    /// <summary>The first level that is not won, unless a shut gate or the end of the way comes before it.</summary>
    public int CurrentLevel(Account account)
    {
        // With levels 1 to 10 won and a shut gate at 10 the answer is 10, and 11 once the gate
        // opens. The last level is returned whether it is won or not.
        int level = 1;
        while (level < Catalogue.LastLevel && account.Scores.ContainsKey(level) && SecondsToUnlock(account, level) == 0) level++;
        return level;
    }

    /// <summary>The most that a device can have earned by wins of which the server has not heard yet.</summary>
    public int GoldAhead(Account account) => (account.Scores.ContainsKey(GoldLevel) ? 0 : FirstGold)
        + (CurrentLevel(account) < Catalogue.LastLevel ? 0 : Catalogue.LastLevel / HatsPerReward - account.Hats.Count / HatsPerReward)
        * GoldForHats;

    /// <summary>The player has won all levels before this one with a star, and no other.</summary>
    public void PutAt(Account account, int level)
    {
        account.Scores.Clear();
        account.Hats.Clear();
        account.Gate = null;
        // Level 4 fills in 1, 2 and 3; level 1 leaves the account without any score.
        for (int passed = 1; passed < level; passed++) account.Scores[passed] = Catalogue[passed].Scores[0];
    }

    public Win Book(Account account, int level, int score, bool isNightmare)
    {
        int former = account.Scores.GetValueOrDefault(Catalogue.Check(level));
        if (!isNightmare) account.Scores[level] = Math.Max(former, score);
        // A nightmare win is first when its hat is new, any other when there was no score. A level
        // marked with SkippedScore has a former score of 1, so winning it later is no first win
        // and brings no first gold.
        var win = new Win(level, isNightmare, score, former, isNightmare ? account.Hats.Add(level) : former == 0);
        foreach (var feature in Realm.Features) feature.OnWon(account, win);
        return win;
    }

    public void AddAccount(PlayerCall call, Occasion occasion)
    {
        call.Answer["progress"] = call.Account.Scores.Keys.Select(level => Describe(call.Account, level));
        Greeting.AddTutorials(call);
        Realm.Feature<Profiles>().AddAll(call);
        call.AddNews(occasion);
    }

    /// <summary>A record without its seconds would open the gate on the device.</summary>
    public object Describe(Account account, int level)
    {
        var place = new Level(level);
        int score = account.Scores.GetValueOrDefault(level);
        // The record says true with a hat, false without one only once the last level has a score,
        // and null before that.
        bool hasHat = account.Hats.Contains(level);
        return new
        {
            place.LevelId, place.EpisodeId, place.WorldId, score,
            stars = Catalogue[level].Stars(score),
            nightmare = hasHat || account.Scores.ContainsKey(Catalogue.LastLevel) ? hasHat : (bool?)null,
            secondsToUnlock = SecondsToUnlock(account, level),
        };
    }

    /// <summary>
    /// Expects that Book has added the hat already: the tenth makes the count 10 and pays 3.
    /// Winning a nightmare again leaves the count at 10 but is no first win, so it pays nothing.
    /// </summary>
    private static (int Gold, int EventId)? RewardFor(Account account, Win win) => win switch
    {
        { IsFirst: true, IsNightmare: false, Level: GoldLevel } => (FirstGold, Events.FirstGold),
        { IsFirst: true, IsNightmare: true } when account.Hats.Count % HatsPerReward == 0 => (GoldForHats, Events.HatsReward),
        _ => null,
    };

    /// <summary>
    /// Zero means that the level is open: no gate, a gate at another level, or one whose time is
    /// over.
    /// </summary>
    private int SecondsToUnlock(Account account, int level) => account.Gate?.Level == level ? Realm.SecondsUntil(account.Gate.OpensAt) : 0;

    private void Synchronize(PlayerCall call)
    {
        var account = call.Account;
        var device = call.Json<DeviceState>("user");
        call.RequireOwnId(device.Id);
        if (device.Gold < 0) throw Refusal.Unacceptable("'user' has less than no gold.");
        // Has to be read before the bookings below, which can add this very level.
        bool knewLevel = account.Scores.ContainsKey(device.CurrentLevel);

        foreach (int[]? result in call.Json<int[]?[]>("progress"))
        {
            if (result is not [var level, > 0 and var score]) throw Refusal.Unacceptable("'progress' holds no pairs of level and score.");
            BookSilently(level, score, isNightmare: false);
        }
        foreach (int level in call.Json<int[]>("nightmare")) BookSilently(level, 0, isNightmare: true);
        // Fills gaps only: at level 6 with scores for 1 to 3, levels 4 and 5 get the mark. Done
        // before the bookings, it would turn real first wins into repeated ones.
        for (int level = 1; level < Catalogue.Check(device.CurrentLevel); level++) account.Scores.TryAdd(level, SkippedScore);

        int seconds = call.Int("secondsToUnlock");
        // The device can shut a gate only at a level that had no score here before this call.
        // Otherwise a gate that the device has already passed is dropped, and one at its level or
        // beyond stays.
        if (seconds > 0 && !knewLevel) account.Gate = new Gate(device.CurrentLevel, Now.AddSeconds(seconds));
        else if (account.Gate?.Level < device.CurrentLevel) account.Gate = null;

        // Only the first synchronization adds the device's gold to the account's; later its number
        // is ignored. The sum is made as a long and stops at the largest int instead of
        // overflowing.
        if (!account.KnowsGold) (account.Gold, account.KnowsGold) = (int.CreateSaturating((long)account.Gold + device.Gold), true);
        foreach (var feature in Realm.Features) feature.OnPlayed(call);
        AddAccount(call, call.Flag("events") ? Occasion.Everything : Occasion.Other);

        // The device has shown the reward already; the gold that comes with a first synchronization even contains it.
        void BookSilently(int level, int score, bool isNightmare)
        {
            // Book runs as an argument, so the win is recorded whether or not gold follows, and
            // before RewardFor counts the hats.
            if (RewardFor(account, Book(account, level, score, isNightmare)) is var (gold, _) && account.KnowsGold) account.Gold += gold;
        }
    }

    private void EndGame(PlayerCall call)
    {
        var (account, level) = (call.Account, call.Level());
        bool isWin = call.Int("reason") == Won;
        // Must precede Book, as Pace spends the turn in OnWon when the game has a popup of its own
        // for the win.
        Realm.Feature<Pace>().BeginVisit(account, isWin);
        if (isWin)
        {
            bool isNightmare = call.Flag("nightmare");
            // A normal win needs at least 1, as a stored 0 would pass for a first win again next
            // time.
            var win = call.Win = Book(account, level, call.Int("score", min: isNightmare ? 0 : 1), isNightmare);
            // The gate stands at the level just won, so CurrentLevel stays there until it opens.
            if (win is { IsFirst: true, IsNightmare: false } && Catalogue[level].TimeLock > 0 && level < Catalogue.LastLevel)
                account.Gate = new Gate(level, Now.AddSeconds(Catalogue[level].TimeLock));
            if (RewardFor(account, win) is var (gold, eventId))
            {
                Realm.Give(account, new Item(ProductId.GoldBar, gold));
                account.Queue(eventId, new { amount = gold });
            }
        }
        foreach (var feature in Realm.Features) feature.OnPlayed(call);
        call.Answer["win"] = isWin;
        call.Answer["profile"] = Realm.Feature<Profiles>().Describe(account, isExtra: false);
        Realm.Feature<Toplists>().Add(call, level);
        call.AddNews(Occasion.LevelEnd);
        Realm.Feature<Pace>().EndVisit(account);
    }

    private void ResetProgress(PlayerCall call)
    {
        // Read before PutAt overwrites the scores that it is worked out from.
        int begin = CurrentLevel(call.Account);
        PutAt(call.Account, call.Level());
        if (call.Flag("rocket")) call.Answer["events"] = (GameEvent[])[new(Events.RocketJourney, new { begin })];
    }

    private sealed record DeviceState(int CurrentLevel, long Id, int Gold);
}
