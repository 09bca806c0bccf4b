/*
 * Decides whether the earlier edition's data is still to be taken over, and does it. The
 * constructor loads the state document and the flag in PlayerPrefs; Run then calls Migrate if
 * MigrationNeeded says so. Migrate changes the device's id first, then takes the level limit and
 * the user's data step by step, and ends in Complete even after an error. Completion is kept both
 * in the document and in PlayerPrefs, and either one prevents another run.
 */
using Noxa.Backend;

namespace Noxa;

/// <summary>
/// Takes over the device's id and the player's data from the earlier edition, once. Whatever fails is logged and left behind: tried again,
/// it would overwrite what the player has reached since.
/// </summary>
public sealed partial class DataMigration : IDataMigration
{
    public const string CacheName = "Noxa.DataMigration.dat";
    public const string PrefsCompletedKey = "Noxa.MigrationCompleted";
    private const string VersionKey = "Version", CompletedKey = "Completed";

    public static IDataMigration? instance;

    private readonly IStatePersistence Persistence;
    private readonly ITrackingEvents Tracking;
    private readonly ITime TimeProvider;
    private readonly IPlayerPrefs PlayerPrefs;
    private readonly FlashData flashData;
    private readonly MigrationTargets Targets;
    private readonly MigrationLog MigrationLog;
    private readonly StateDocument Document;
    private readonly JsonNode State;
    /// <summary>
    /// Taken in the constructor, before ChangeGuid, so that the document and the report can still
    /// name the old id afterwards.
    /// </summary>
    private readonly string GeneratedGuid;
    private bool prefsMigrationCompleted;

    public DataMigration(
        IStatePersistence persistence, ITrackingEvents tracking, ITime timeProvider, IPlayerPrefs playerPrefs, FlashData earlier,
        MigrationTargets targets)
    {
        (Persistence, Tracking, TimeProvider, PlayerPrefs) = (persistence, tracking, timeProvider, playerPrefs);
        (flashData, Targets, GeneratedGuid) = (earlier, targets, targets.Fingerprint.GeneratedLocalId);
        (MigrationLog, Document) = (new MigrationLog(timeProvider), new StateDocument(CacheName, persistence));
        // Anything but an object is replaced by an empty one, because the migration writes its
        // keys into State.
        State = Document.Load("Failed to load migration data cache.") is { IsObject: true } kept ? kept : JsonNode.NewObject();
        prefsMigrationCompleted = playerPrefs.GetInt(PrefsCompletedKey, 0) == 1;
        if (prefsMigrationCompleted && !Completed) Logger.LogWarning("Lost file about migration but found completed state in PlayerPrefs!");
        tracking.MigrationStart(GetStatus(), prefsMigrationCompleted);
    }

    public bool FBConnected { get; private set; }

    private bool Completed => State[CompletedKey].AsBool;

    private string? Version => State[VersionKey].TextOrNone;

    private bool FileExists => Persistence.Exists(CacheName);

    /// <summary>
    /// A version without completion still needs the migration. That is what MigrateGuid saves, so a
    /// run cut off before Complete starts again at the next launch.
    /// </summary>
    public bool MigrationNeeded() =>
        flashData.Guid is not null && !prefsMigrationCompleted && (string.IsNullOrEmpty(Version) || !Completed);

    /// <summary>
    /// When the document is lost but the PlayerPrefs flag is set, the answer is NO and not DONE,
    /// since Completed reads only the document.
    /// </summary>
    public MigrationStatus GetStatus() => MigrationNeeded() ? MigrationStatus.START : Completed ? MigrationStatus.DONE : MigrationStatus.NO;

    public void StayCompleted()
    {
        // Version and completion together make MigrationNeeded false at the next start, even if
        // the PlayerPrefs flag is gone. Without an earlier id there is nothing to hold back.
        if (flashData.Guid is not null) Document.Save(JsonNode.NewObject((VersionKey, Machine.Application.Version), (CompletedKey, true)));
    }

    public void Run()
    {
        if (MigrationNeeded()) Migrate();
        // Read after Migrate, so it shows the id that is in force now, and only as a digest.
        string id = SystemFingerprint.DigestOf(Targets.Fingerprint.GeneratedLocalId);
        Logger.Log($"After migration - GUID: {id}, Device: {Targets.Fingerprint.Client}");
    }

    private void Migrate()
    {
        try
        {
            Announce();
            MigrateGuid();
            // Has to follow MigrateGuid, which changes the id in the fingerprint. That method
            // catches its own errors, so the backend gets whichever id the fingerprint then holds.
            Targets.Backend.ChangeGuid(Targets.Fingerprint.GeneratedLocalId);
            // The loaders need a file that was found, hence the checks. A file that is there but
            // unreadable loads as null, which Step reports.
            if (flashData.OrvioDataExists)
                Step("level_limit_migration", "Level limit migration error: ", flashData.LoadOrvioData(), MigrateLevelLimit);
            if (flashData.UserDataExists) MigrateUser(flashData.LoadUserData());
        }
        catch (Exception error)
        {
            Logger.LogError($"Migration fatal error: {error.Message}");
        }
        // Stands outside the try, so a migration that broke off is closed as well.
        Complete();
    }

    private void Announce()
    {
        // Guid is not null here, because MigrationNeeded has checked it.
        var (guid, source) = (flashData.Guid!, flashData.GuidSource.ToString());
        string id = SystemFingerprint.DigestOf(guid);
        Logger.Log($"Migration needed! Flash GUID: {id}, version: {Version}, completed: {Completed}, file exists: {FileExists}");
        MigrationLog.Add("migration_needed", ("guid", guid), ("version", Version), ("completed", Completed), ("fileExists", FileExists));
        MigrationLog.Add("guid_generated", ("guid", GeneratedGuid));
        if (!flashData.OrvioDataExists && !flashData.UserDataExists) MigrationLog.Add("no_flash_data_found", ("files", ""));
        Tracking.MigrationGuidFound(guid, source);
        MigrationLog.Add("guid_found", ("guid_generated", GeneratedGuid), ("guid_found", guid), ("guid_source", source));
    }

    private void MigrateGuid()
    {
        (State[VersionKey], State["Timestamp"]) = (Machine.Application.Version, TimeProvider.UnixTimestamp);
        (State["OldGuid"], State["NewGuid"], State[CompletedKey]) = (GeneratedGuid, flashData.Guid, Completed);
        (string, object?) outcome = ("guid_source", flashData.GuidSource);
        // State is filled before this try. If ChangeGuid throws, the Save below is skipped, but
        // Complete still writes the version and both ids.
        try
        {
            Targets.Fingerprint.ChangeGuid(flashData.Guid!);
            Document.Save(State);
        }
        catch (Exception error)
        {
            Logger.LogError("GUID migration error: " + error.Message);
            outcome = ("error", error.Message);
        }
        MigrationLog.Add("guid_migration", ("guid_old", GeneratedGuid), ("guid_new", flashData.Guid), outcome);
    }

    private void Complete()
    {
        State[CompletedKey] = prefsMigrationCompleted = true;
        // Set before the document is saved: should that save throw, the flag already stands
        // against a second run.
        PlayerPrefs.SetInt(PrefsCompletedKey, 1);
        Document.Save(State);
        Logger.Log($"Migration completed, version: {Version}, completed: {Completed}, file exists: {FileExists}");
        MigrationLog.Add("migration_completed", ("version", Version), ("completed", Completed), ("fileExists", FileExists));
        // Sent last, so that the report includes the entry about the completion.
        Tracking.MigrationLog(MigrationLog.GetLog());
    }
}
