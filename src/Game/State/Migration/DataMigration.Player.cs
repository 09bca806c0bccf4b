/*
 * Takes the account and the level results out of the earlier edition's user document.
 * MigratePlayer chooses the section to read, and MigratePlayerFromDict merges it into
 * Targets.Player and reports what the player holds afterwards. MigrateProgress walks the nested
 * arrays through ResultsOf, hands the results to Targets.Progress and saves once at the end. Both
 * run inside Step, which catches what they throw.
 */
using System.Globalization;
using AmfData;
using Findings = System.Collections.Generic.IEnumerable<(string Key, object? Value)>;

namespace Noxa;

/// <summary>The account, and the way through the levels.</summary>
public sealed partial class DataMigration
{
    private const string PlayerStep = "player_migration";
    private const string KEY_USER = "user", KEY_USER_UNIVERSE = "userUniverse", KEY_OFFLINE_WINS = "offlineWins";
    private const string KEY_LOCK_DATAS = "lockDatas";

    /// <summary>Some versions have kept the account in a section of its own, others at the top.</summary>
    private Findings MigratePlayer(CNameObjDict user)
    {
        if (Section<CNameObjDict>(user, KEY_USER) is not { } account) return MigratePlayerFromDict(user);
        try
        {
            return MigratePlayerFromDict(account);
        }
        catch (Exception error)
        {
            LogDump($"Player dump - '{KEY_USER}' dict: ", account);
            Logger.LogWarning($"Can't migrate player from user dict. Will try from root dict. Error: {error.Message}");
            return MigratePlayerFromDict(user);
        }
    }

    private Findings MigratePlayerFromDict(CNameObjDict data)
    {
        var player = Targets.Player;
        // Text that is no positive int, such as "0", "abc" or "4000000000", leaves the player the
        // id they already have.
        var id =
            int.TryParse(data.Str("id"), CultureInfo.InvariantCulture, out int number) && number > 0 ? new PlayerId(number) : player.Id;
        // Null when the key is missing or its time is below 1. Otherwise it counts from now and
        // may be negative: a time of 1000 at a clock of 1060 gives -60.
        int? regeneration = SecondsUntil(data, "nextRegenerationEpochTime");
        // The arguments are read before Merge runs, so a value that cannot be read throws while
        // the player is still unchanged, and the second attempt from the root starts clean.
        player.Merge(
            id, Number(data, "lives", player.Lives), Number(data, "maxLives", player.MaxLives), data.Int("gold"),
            SecondsUntil(data, "immortalityEpochTime") ?? 0, regeneration ?? 0, Flag(data, "paying", player.IsPaying),
            Flag(data, "isFan", player.IsFan));
        // Also a time that has passed: the lives that came since are the player's.
        if (regeneration is { } seconds) player.SetNextRegenerationSeconds(seconds);
        return
        [
            ("id", player.Id), ("lives", player.Lives), ("maxLives", player.MaxLives), ("gold", player.Gold),
            ("immortality", player.ImmortalityTimeLeftInSeconds), ("nextRegeneration", player.NextLifeRegenerationInSeconds),
            ("paying", player.IsPaying), ("isFan", player.IsFan),
        ];
    }

    /// <summary>Nothing when no time is named there.</summary>
    private int? SecondsUntil(CNameObjDict? data, string key) =>
        data is not null && Number(data, key, -1) != -1 && Convert.ToInt64(data[key], CultureInfo.InvariantCulture) is >= 1 and var time
            ? (int)(time - TimeProvider.UnixTimestamp)
            : null;

    private Findings MigrateProgress(CNameObjDict user)
    {
        // The set is filled before the loop, so a wrong entry among the wins fails the step before
        // any result is handed over.
        HashSet<Level> offlineWins = Section<CMixArray>(user, KEY_OFFLINE_WINS) is { } wins
            ? [.. Entries(wins).Select(win => new Level(win.Int("globalId")))]
            : [];
        var universe = Section<CMixArray>(user, KEY_USER_UNIVERSE);
        int count = 0;
        // Only the first world is read. Without a universe the loop has no rounds, yet the save
        // and the success report with a count of 0 still follow.
        foreach (var (level, result, isLast) in ResultsOf((CMixArray?)universe?[0] ?? new CMixArray(0)))
        {
            // Only the last place of the last episode can carry a wait. A lock that ran out 30
            // seconds ago gives -30, which becomes 0.
            int wait = isLast ? Math.Max(0, SecondsUntil(Section<CNameObjDict>(user, KEY_LOCK_DATAS), "lockExpireEpochTime") ?? 0) : 0;
            bool nightmareWon = (bool?)result.GetValueOrDefault("nightmare") ?? false;
            Targets.Progress.MigrateProgress(level, result.Int("score"), result.Int("stars"), nightmareWon, wait,
                offlineWins.Contains(level));
            count++;
        }
        // A wrong entry throws before this line, so neither the save nor the success report
        // happens, and MigrateUser reports the failure.
        Targets.Progress.Save();
        Tracking.MigrationProgress("success", "", count);
        return universe is null ? NoDataFound : [("level", count)];
    }

    /// <summary>An entry's place in its episode, and that one's in the world, tell its level.</summary>
    private IEnumerable<(Level Level, CNameObjDict Result, bool IsLast)> ResultsOf(CMixArray world)
    {
        int places = 0;
        foreach (var (e, entry) in world.Fixed.Index())
        {
            // An empty episode is skipped but still counts in e, so later episodes keep their
            // numbers. A value of another kind throws.
            if ((CMixArray?)entry is not { } episode) continue;
            // By references, a small file can hold the same long episode over and over.
            if ((places += episode.FixedLength) > Level.LevelsPerWorld) throw new InvalidDataException("No world has so many levels.");
            foreach (var (l, result) in episode.Fixed.Index())
            {
                // In a world of two episodes with 15 places each this is true for e = 1, l = 14,
                // which is level 15 of episode 2. Empty places count too.
                bool isLast = e == world.FixedLength - 1 && l == episode.FixedLength - 1;
                if (result is not null) yield return (new Level(l + 1, e + 1, 1), (CNameObjDict)result, isLast);
            }
        }
    }
}
