/*
 * Holds the table of debug panels and turns a title into the sections that its popup shows. The
 * menu makes a button from each entry, and DebugPopup passes its title to Furnish when its scene
 * has loaded. The title is thus the key that ties button, popup and table together. To add a tool,
 * give its component IDebugSection and put a Section for it in an entry here.
 */
using static Noxa.DebugButton.DebugButtonGroup;
using static Noxa.DebugWidgets;

namespace Noxa;

/// <param name="Furnish">Makes its sections, from top to bottom.</param>
public sealed record DebugPanel(string Title, DebugButton.DebugButtonGroup Group, Func<Node[]> Furnish);

/// <summary>Which tool stands on which panel.</summary>
public static class DebugPanels
{
    /// <summary>
    /// Menu is handled apart in Furnish and has no entry in the table, so no button for it appears
    /// among the panels.
    /// </summary>
    public const string Menu = "Debug menu", Cheats = "Level cheats";

    /// <summary>
    /// Titles must be unique, since a lookup takes the first match and a second panel of the same
    /// name could not be reached. The order here doesn't shape the menu, which sorts by group and
    /// label, but DebugTour visits the panels in this order. The sections stand inside lambdas so
    /// that no tool is created until its panel opens.
    /// </summary>
    public static readonly IReadOnlyList<DebugPanel> All =
    [
        new("Info", INFO, () => [Section<DebugInfoPopupConfigurator>("Build and player")]),
        new("Bundles", INFO, () => [Section<DebugLoadedAssetBundlesList>("Loaded bundles")]),
        new("Textures", INFO, () => [Section<DebugLoadedTexturesPreview>("Loaded textures")]),
        new("Log", INFO, () => [Section<DebugLogSettingPopulator>("Categories")]),
        new("Display", DEBUG, () =>
        [
            Section<DebugOverlaySwitches>("Overlays"), Section<DebugGameSpeedController>("Game speed"),
            Section<DebugLanguageDropdown>("Language"),
        ]),
        new("Levels", DEBUG, () => [Section<DebugEnterLevelByIdController>("Enter a level"), Section<DebugSeedController>("Seed")]),
        new(Cheats, DEBUG, () => [Section<CheatRootController>("This level")]),
        new("Progress", DEBUG, () =>
        [
            Section<ResetProgressButtonController>("Reset"), Section<DebugCompletedTutorialsList>("Tutorials that are done"),
        ]),
        new("Input", DEBUG, () => [Section<DebugInputModeChanger>("Source"), Section<DebugInputRemoteHandler>("Last recording")]),
        new("Device", DEBUG, () =>
        [
            Section<DebugCookieManager>("Cookies"), Section<RemoveDeviceButtonController>("Account"), Section<CacheDeleter>("Saved data"),
        ]),
        new("Faults", DEBUG, () =>
        [
            Section<TLSTesting>("Network"), Section<DebugFatalErrorTrigger>("Fatal errors"), Section<DebugGameCrasher>("Crashes"),
        ]),
        new("Profile", SOCIAL, () => [Section<DebugMyProfile>("Name and avatars"), Section<DebugInviteConfigurator>("Invitation")]),
        new("Team", SOCIAL, () => [Section<DebugOrvioTeam>("Made-up news")]),
        new("Toplist preview", SOCIAL, () => [Section<DevToplistAnimationConfigurator>("From last to first")]),
        new("Shop", GOLD, () =>
        [
            Section<DebugOrvioShop>("Gold shop"), Section<DebugSpecialSale>("Special sale"),
            Section<DebugGoldProducts>("Packages for money"),
            Section<DebugPendingPurchasesPopupConfigurator>("Pending purchases"), Section<DebugStore>("Purchases and gold"),
        ]),
        new("Ads", GOLD, () => [Section<DebugAds>("Ad places")]),
        new("Events", SPECIAL, () =>
        [
            Section<DebugAllEpisodePopupTrigger>("Episodes"), Section<SetRewardButtonController>("Rewards"),
            Section<DebugEventTriggerPopulator>("As if from the server"),
        ]),
        new("Nightmare", SPECIAL, () => [Section<DebugNightmareModePopupConfigurator>("Nightmare mode")]),
        new("Notifications", SPECIAL, () => [Section<DebugLocalNotification>("Shown while the player is away")]),
        new("Booster machine", SPECIAL, () =>
        [
            Section<DebugSpecialBoostersController>("Setup"), Section<DebugSpecialBoostersGameSpawner>("Boosters for the board"),
        ]),
        new("Inventory", INVENTORY, () => [Section<DebugLivesButton>("Lives"), Section<DebugInventoryPopupConfigurator>("Items")]),
    ];

    /// <summary>
    /// Creates new tools on each call, so values read in their field initializers, such as the
    /// seeds from the preferences, are up to date whenever a panel opens. A title that is neither
    /// Menu nor in the table makes First throw.
    /// </summary>
    public static Node[] Furnish(string title) =>
        title == Menu
            ? [Section<DebugOptionRootSorter>("F1 menu, F2 console, F3 cheats, F4 flow")]
            : All.First(it => it.Title == title).Furnish();
}
