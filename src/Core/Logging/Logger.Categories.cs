namespace Noxa;

public static partial class Logger
{
    /// <summary>Areas whose many messages can be switched one by one, each by a setting of its own name.</summary>
    public enum Category
    {
        BackendRequests,
        TrackingRequests,
        AssetBundles,
        Store,
        TestTool,
        SceneLoading,
        Build,
        BuildPerformance,
        LoadingTimes,
        Max,
    }

    private const string SettingsPrefix = "Noxa.Logger.";
    private const double SettingsReloadSeconds = 5;

    private static readonly string[] CategoryNames = Enum.GetNames<Category>()[..(int)Category.Max];
    private static readonly string[] SettingNames = [.. CategoryNames.Select(name => SettingsPrefix + name)];
    private static readonly bool[] CategoryEnabled = new bool[(int)Category.Max];
    private static double nextSettingsReloadAtSeconds;

    public static void Log(Category category, object? message, object? context = null)
    {
        if (GetCategoryEnabled(category)) Write(Level.Info, $"[{CategoryNames[(int)category]}] {message}", context);
    }

    public static bool GetCategoryEnabled(Category category) => CategoryEnabled[(int)category];

    public static void SetCategoryEnabled(Category category, bool enabled)
    {
        CategoryEnabled[(int)category] = enabled;
        Machine.Preferences.SetInt(SettingNames[(int)category], enabled ? 1 : 0);
    }

    /// <summary>Reads all switches again. A category without a setting is on.</summary>
    public static void LoadSettings()
    {
        for (int i = 0; i < CategoryEnabled.Length; i++)
            CategoryEnabled[i] = Machine.Preferences.GetInt(SettingNames[i], 1) == 1;
    }

    /// <summary>Called once a frame: takes over every few seconds what another tool has switched.</summary>
    public static void UpdateSettings()
    {
        if (Machine.Clock.RealtimeSinceStartup < nextSettingsReloadAtSeconds) return;
        LoadSettings();
        nextSettingsReloadAtSeconds = Machine.Clock.RealtimeSinceStartup + SettingsReloadSeconds;
    }

    /// <summary>For hosts where writing to the console costs frames. The desktop has no need of it.</summary>
    public static void ToggleLoggingToConsole(bool enabled)
    {
    }
}
