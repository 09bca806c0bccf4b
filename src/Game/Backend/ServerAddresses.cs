namespace Noxa.Backend;

/// <summary>
/// Where the game's server is. Whoever runs one names it once, as "backend.url"; devices may have one of their own, and the check whether
/// it can be reached an address of its own.
/// </summary>
public static class ServerAddresses
{
    private const string Server = "backend.url", DeviceServer = "backend.mobile_url";

    private static readonly string[] SwitchesOfServer = ["orvio_team.enabled", "orvio_fortune.enabled"];
    private static readonly string[] LevelsOfServer = ["coins.min_level", "specialItems.min_level", "gold_mine.min_level"];

    /// <summary>Fills in what follows from the others, so that all readers of the settings agree.</summary>
    public static void Complete(Config config)
    {
        SetFolder(config, Server, config.GetString(Server));
        SetFolder(config, DeviceServer, GetOrNone(config, DeviceServer) ?? config.GetString(Server));
        string server = config.GetString(DeviceServer);
        if (server == "") CloseWhatNeedsServer(config);
        if (server == "" || GetOrNone(config, Reachability.ReachabilityUrl) is null) config.Set(Reachability.ReachabilityUrl, server);
    }

    /// <param name="isHosted">The game runs in a browser, on the pages of its server.</param>
    public static string Find(IConfig config, bool isHosted) => config.GetString(isHosted ? Server : DeviceServer);

    private static void CloseWhatNeedsServer(Config config)
    {
        Logger.Log($"The settings name no server ({Server}): the game plays offline.");
        foreach (string name in SwitchesOfServer) config.Set(name, "0");
        foreach (string name in LevelsOfServer) config.Set(name, $"{config.GetInt("level.max") + 1}");
    }

    private static string? GetOrNone(Config config, string name) =>
        config.Has(name) && config.GetString(name) is { Length: > 0 } value ? value : null;

    /// <summary>The calls' paths are put right behind it.</summary>
    private static void SetFolder(Config config, string name, string url) =>
        config.Set(name, url == "" || url.EndsWith('/') ? url : url + "/");
}
