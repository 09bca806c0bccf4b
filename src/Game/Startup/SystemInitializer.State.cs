/*
 * Builds the stores of the player's state on top of Persistence, then the game's view of them.
 * Stores such as ProgressState and InventoryState come first; DoDataMigration then runs over them,
 * and only afterwards do PlayerProgress, PlayerInventory and Tutorials wrap them together with the
 * session. Many objects are kept twice, in a property for the start-up and in a static instance
 * for the rest of the game. The factories read each other's results without checks, so a changed
 * order ends in a null reference.
 */
using Noxa.Tracking;

namespace Noxa;

/// <summary>The player's state: stores that read their documents once and keep them for the run, and what the game sees of them.</summary>
public sealed partial class SystemInitializer
{
    private const string BackupFolder = "/Backup/";

    /// <summary>
    /// Null in a browser. Player, ProgressState and InventoryState all receive it and must cope
    /// with that.
    /// </summary>
    private IBackupPersistence? BackupPersistence { get; set; }

    private Player? Player { get; set; }

    private Universe Universe { get; set; } = null!;

    private Products Products { get; set; } = null!;

    private PlayerProfiles PlayerProfiles { get; set; } = null!;

    private ToplistState ToplistState { get; set; } = null!;

    private TutorialsState TutorialsState { get; set; } = null!;

    private PlayerProgressState ProgressState { get; set; } = null!;

    private PlayerInventoryState InventoryState { get; set; } = null!;

    private NightmareMode NightmareMode { get; set; } = null!;

    private PlayerProgress? Progress { get; set; }

    /// <summary>A browser has no files to keep copies of.</summary>
    private void CreateBackup() =>
        BackupApplicationDataCache.instance =
            BackupPersistence = Platform.IsWeb ? null : new BackupApplicationDataCache(Machine.Folders.PersistentData + BackupFolder);

    private void CreatePlayer() => Player.instance = Player = new Player(Persistence, SteadyTime, Config, BackupPersistence);

    private void CreateUniverse() => Universe.instance = Universe = new Universe(Persistence);

    private void CreateProducts() => Products.instance = Products = new Products(Persistence);

    private void CreatePlayerProfiles()
    {
        PlayerProfiles.instance = PlayerProfiles = new PlayerProfiles(Persistence, Player!.Id);
        // Keeps the profiles in step when the player's id changes after this point, for example
        // from a local id to one given by the server.
        Player.OnIdUpdated += PlayerProfiles.UpdatePlayerProfile;
    }

    private void CreateToplistState() => ToplistState = new ToplistState(Persistence, TimeProvider, Config);

    private void CreateTutorialState() => TutorialsState = new TutorialsState(Persistence);

    private void CreateProgressState()
    {
        ProgressState = new PlayerProgressState(Persistence, SteadyTime, Universe, Config, BackupPersistence);
        // The player's own profile is made here and not in CreatePlayerProfiles, because the
        // number of hats comes from ProgressState, which needs Universe and is made later.
        PlayerProfiles.CreatePlayerProfile(Player!.Id, ProgressState.CountNightmareHats());
    }

    private void CreateInventoryState() => InventoryState = new PlayerInventoryState(Persistence, BackupPersistence);

    private void CreateNightmareMode() => NightmareMode.instance = NightmareMode = new NightmareMode(Config, ProgressState, PlayerProfiles);

    /// <summary>Tells later what the migration has changed.</summary>
    private void LogDevice() =>
        Logger.Log($"Before migration - GUID: {SystemFingerprint.DigestOf(Fingerprint.GeneratedLocalId)}, Device: {Fingerprint.Client}");

    /// <summary>Before the first login, which shall name the device as the server knows it.</summary>
    private void DoDataMigration()
    {
        if (Platform.IsWeb) return;
        // Every store named here must have been created, which is why the migration has a late row
        // of its own in Steps.
        var targets = new MigrationTargets(
            Fingerprint, BackendSession, Player!, ProgressState, PlayerProfiles, InventoryState, TutorialsState, CoinsState,
            new Level(Config.GetInt(PlayerProgressState.Config.LevelLimit)));
        var migration = new DataMigration(Persistence, Tracking, TimeProvider, PlayerPrefs, new FlashData(FlashData.Folder), targets);
        DataMigration.instance = migration;
        migration.Run();
    }

    /// <summary>Whoever has an account keeps settings of their own on a shared machine.</summary>
    private void UsePlayersOwnSettings()
    {
        // A player without a valid id stays with the shared settings. This runs before
        // CreateLastPlayedLevel, which is handed the same PlayerPrefs.
        if (Player!.Id.IsValid) PlayerPrefs.SetPrefsId(Player.Id.ToString());
    }

    private void CreateLastPlayedLevel() => LastPlayedLevel.instance = new LastPlayedLevel(PlayerPrefs);

    private void CreateProgress()
    {
        PlayerProgress.instance = Progress = new PlayerProgress(Session.instance!, ProgressState, LastPlayedLevel.instance!, NightmareMode);
        // Attached only once Progress is set, because the handler reads the current level from it.
        PlayerProgress.OnProgressChanged += SetProgressUserProperties;
        // A player whose current level lies outside the tutorial's range, such as one who returns
        // with old progress, is taken out of the first-session tutorial at once.
        if (InitialTutorialController.Instance is { } firstSession && !firstSession.IsLevelInTutorialRange(Progress.CurrentLevel))
            firstSession.EndInitialTutorial();
    }

    private void CreateInventory()
    {
        var inventory = PlayerInventory.instance = new PlayerInventory(Session.instance!, InventoryState);
        inventory.OnItemConsumed += id =>
        {
            // An id that Products does not know is consumed without a report.
            if (Products.Get(id) is { } product) Tracking.InventoryItemConsumed(id, product.Category, product.Name);
        };
    }

    private void CreateToplists() => Toplists.instance = new Toplists(GameSession!, Reachability!, SessionServices.Toplists);

    private void CreateTutorials() => Tutorials.instance = new Tutorials(Session.instance!, TutorialsState);

    private static void CreateTryAgainSettings() => TryAgainSettings.Instance = new TryAgainSettings();

    /// <summary>
    /// Needs the Tutorials instance from just before. From here on MaySendReports asks these terms
    /// and no longer the remembered answer.
    /// </summary>
    private void CreateTerms() => Terms.instance = new Terms(Tutorials.instance!, Flow!, Persistence, Tracking, Platform.IsWeb);
}
