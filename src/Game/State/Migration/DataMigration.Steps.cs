/*
 * Carries the sections of the earlier edition's documents over to the targets, one step at a time.
 * MigrateUser fixes the order, and Step runs the work, turns an exception into a log entry and
 * returns its message, so the next step goes on. The player step has to come before the profiles,
 * because MigrateProfiles looks for the profile with the id that Targets.Player has by then.
 * Section, Entries, Flag and Number decide what counts as missing and what throws.
 */
using System.Globalization;
using AmfData;
using Findings = System.Collections.Generic.IEnumerable<(string Key, object? Value)>;

namespace Noxa;

/// <summary>One step for each section. A section of the wrong kind counts as missing; a wrong entry fails its step, and no other.</summary>
public sealed partial class DataMigration
{
    private const string KEY_UNIVERSE_LIMIT = "universeLimit", KEY_DATA_MIGRATION = "dataMigration", KEY_PROFILES = "profiles";
    private const string KEY_INVENTORY = "inventory", KEY_TUTORIALS = "tutorials", KEY_COINS = "coins";

    /// <summary>
    /// Gives a step an entry in the report although its section is missing; a step that returns
    /// null gets none.
    /// </summary>
    private static readonly Findings NoDataFound = [("status", "no data found")];

    /// <summary>
    /// A missing key, a null and a value of another kind all come out as null.
    /// </summary>
    private static T? Section<T>(CNameObjDict document, string key) where T : class => document.GetValueOrDefault(key) as T;

    /// <summary>
    /// Evaluated lazily: a wrong entry throws only when the loop reaches it, and what was done for
    /// the entries before it stays done.
    /// </summary>
    private static IEnumerable<CNameObjDict> Entries(CMixArray section) =>
        section.Fixed.Select(entry => entry as CNameObjDict ?? throw new InvalidDataException("An entry is no object."));

    /// <summary>
    /// The default covers only a missing key. A null or a value that is no bool throws and so fails
    /// the step.
    /// </summary>
    private static bool Flag(CNameObjDict data, string key, bool otherwise) =>
        data.TryGetValue(key, out object? flag) ? (bool)flag! : otherwise;

    private static int Number(CNameObjDict data, string key, int otherwise) => data.ContainsKey(key) ? data.Int(key) : otherwise;

    /// <summary>
    /// Runs inside catch blocks, where an exception from an unreadable section would escape before
    /// the first error is logged. A section that is neither an object nor an array logs nothing.
    /// </summary>
    private static void LogDump(string label, object? section)
    {
        try
        {
            if (((section as CNameObjDict)?.Dump() ?? (section as CMixArray)?.Dump()) is { } dump) Logger.Log(label + dump);
        }
        catch (InvalidDataException)
        {
            // The error that follows is what matters.
        }
    }

    /// <param name="name">In the report.</param>
    /// <param name="complaint">Logged before an error.</param>
    /// <param name="document">Nothing when its file could not be read.</param>
    /// <param name="work">Gives what it has found, or null for nothing worth an entry.</param>
    /// <param name="dumps">The sections that are logged when it fails.</param>
    /// <returns>The error, if there was one.</returns>
    private string? Step(
        string name, string complaint, CNameObjDict? document, Func<CNameObjDict, Findings?> work,
        params (string Label, string Key)[] dumps)
    {
        try
        {
            // A missing document throws inside the try, so it is reported like an error of the
            // step itself. Add reads the findings to their end at once, so a lazy query that fails
            // is caught here too.
            if (work(document ?? throw new InvalidDataException("The document is absent.")) is { } findings)
                MigrationLog.Add(name, findings);
            return null;
        }
        catch (Exception error)
        {
            // Only the sections named by the caller are dumped; without a document there is
            // nothing to dump, and the error alone is logged.
            foreach (var (label, key) in dumps) LogDump(label, document?.GetValueOrDefault(key));
            Logger.LogError(complaint + error.Message);
            MigrationLog.Add(name, ("error", error.Message));
            return error.Message;
        }
    }

    private Findings MigrateLevelLimit(CNameObjDict data)
    {
        if (!data.ContainsKey(KEY_UNIVERSE_LIMIT)) return NoDataFound;
        // A limit is never lowered again, and beyond the shipped levels there is nothing to play.
        var limit = new Level(Math.Min(data.Int(KEY_UNIVERSE_LIMIT), Targets.ShippedLimit.ToInt()));
        // With a universeLimit of 500 and 300 shipped levels the limit is 300: a LastLevel of 200
        // rises to 300, one of 320 stays.
        if (Targets.Progress.LastLevel < limit) Targets.Progress.UpdateLastLevel(limit);
        return [("lastLevel", Targets.Progress.LastLevel)];
    }

    private void MigrateUser(CNameObjDict? user)
    {
        Step("other_data_migration", "Other data migration error: ", user, MigrateData, ("Other data dump: ", KEY_DATA_MIGRATION));
        // For a user file that could not be loaded the player's entry says that no data was found,
        // while the other steps report the absent document as an error.
        if (user is null) MigrationLog.Add(PlayerStep, NoDataFound);
        else Step(PlayerStep, "Player migration from root dict error: ", user, MigratePlayer);
        string? error = Step("progress_migration", "Progress migration error: ", user, MigrateProgress,
            ("Offline wins dump: ", KEY_OFFLINE_WINS), ("Progress dump: ", KEY_USER_UNIVERSE));
        // MigrateProgress sends its own success with the count, so only the failure is left to
        // send here.
        if (error is not null) Tracking.MigrationProgress("fail", error, 0);
        Step("profiles_migration", "Profiles migration error: ", user, MigrateProfiles, ("Profiles dump: ", KEY_PROFILES));
        Step("inventory_migration", "Inventory migration error: ", user, MigrateInventory, ("Inventory dump: ", KEY_INVENTORY));
        Step("tutorial_migration", "Tutorial migration error: ", user, MigrateTutorial, ("Tutorials dump: ", KEY_TUTORIALS));
        Step("coins_migration", "Coins migration error: ", user, MigrateCoins, ("Coins dump: ", KEY_COINS));
    }

    private Findings MigrateData(CNameObjDict user)
    {
        // Without the section FBConnected keeps the value it has, and that is what the report
        // shows.
        if (Section<CNameObjDict>(user, KEY_DATA_MIGRATION) is { } data) FBConnected = Flag(data, "fbConnected", false);
        return [("FBConnected", FBConnected)];
    }

    /// <summary>Only the player's own: friends come from the server.</summary>
    private Findings? MigrateProfiles(CNameObjDict user)
    {
        if (Section<CMixArray>(user, KEY_PROFILES) is not { } profiles) return NoDataFound;
        var id = Targets.Player.Id;
        // Null means that there are profiles but none is the player's, which leaves no entry in
        // the report. The search stops at the first match, so entries behind it are not checked.
        if (Entries(profiles).FirstOrDefault(profile => IdOf(profile) == id) is not { } own) return null;
        var (firstName, name) = (own.Str("first_name"), own.Str("name"));
        // A missing or null hatCount is handed on as null, not as 0.
        int? hats = own.GetValueOrDefault("hatCount") is null ? null : own.Int("hatCount");
        var social = new FacebookId(own.GetValueOrDefault("facebookId") is null ? null : own.Str("facebookId"));
        // A profile without a current level throws before MergeProfile, so nothing of it is taken
        // over.
        var place = own.Ary("currentLevels")?.Obj(0) ?? throw new InvalidDataException("The profile has no level.");
        var level = new Level(place.Int("levelId"), place.Int("episodeId"), place.Int("worldId"));
        Targets.Profiles.MergeProfile(id, social, name, firstName, "", hats, [level], extra: false, saveImmediately: true);
        return
        [
            ("id", id), ("first_name", firstName), ("hatCount", hats), ("name", name), ("facebookId", social.Id), ("currentLevels", level),
        ];

        // An id that is no number counts as 0 instead of failing the step.
        static PlayerId IdOf(CNameObjDict profile) =>
            new(long.TryParse(profile.Str("id"), CultureInfo.InvariantCulture, out long id) ? id : 0);
    }

    private Findings MigrateInventory(CNameObjDict user)
    {
        if (Section<CMixArray>(user, KEY_INVENTORY) is not { } inventory) return NoDataFound;
        var items = new OrderedDictionary<string, object?>();
        foreach (var item in Entries(inventory))
        {
            Targets.Inventory.SetItemAmount(new ProductId(item.Int("id")), item.Int("amount"));
            // Add throws on a repeated key, so a second entry with the same id fails the step
            // after its amount has been set. The file's order is kept for the report.
            items.Add(item.Str("id"), item.Int("amount"));
        }
        return items.Select(item => (item.Key, item.Value));
    }

    private Findings MigrateTutorial(CNameObjDict user)
    {
        if (Section<CNameObjDict>(user, KEY_TUTORIALS) is not { } tutorials) return NoDataFound;
        // The names alone count; the values stored under them are not read.
        foreach (string name in tutorials.Keys) Targets.Tutorials.SetDone(name, true);
        return tutorials.Keys.Select(name => (name, (object?)true));
    }

    private Findings MigrateCoins(CNameObjDict user)
    {
        const string AmountKey = "temporaryCoins";
        if (Section<CNameObjDict>(user, KEY_COINS) is not { } coins) return NoDataFound;
        int amount = Number(coins, AmountKey, 0);
        // Zero and negative amounts are not handed over, but they still appear in the report.
        if (amount > 0) Targets.Coins.MigrateLocal(amount);
        return [(AmountKey, amount)];
    }
}
