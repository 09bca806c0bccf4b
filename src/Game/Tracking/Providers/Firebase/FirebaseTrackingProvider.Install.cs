namespace Noxa.Backend.Internal;

/// <summary>An installation is reported when it is known who has installed the game, and what has led them to it.</summary>
public sealed partial class FirebaseTrackingProvider
{
    /// <summary>What an attribution calls a value, what the report calls it, and whether the report says "empty" without it.</summary>
    private static readonly (string Key, string Name, bool IsNeeded)[] ConversionKeys =
    [
        ("af_status", "source", true), ("af_message", "af_message", false), ("media_source", "medium", true),
        ("campaign", "campaign", true), ("clickid", "aclid", false), ("af_siteid", "af_siteid", false), ("click_time", "click_time", false),
        ("install_time", "install_time", false), ("is_first_launch", "is_first_launch", false), ("is_fb", "is_fb", false),
        ("ad_id", "cp1", false), ("campaign_id", "campaign_id", false), ("adset_id", "adset_id", false),
    ];

    private string? InstallUser;
    private bool ConversionDataParsedCalled, UserPropertiesSetCalled, InstallEventTracked;

    public void Install(string? source, string user)
    {
        InstallUser = user;
        TrackInstallIfEnoughData();
    }

    public void ConversionDataParsed()
    {
        ConversionDataParsedCalled = true;
        TrackInstallIfEnoughData();
    }

    public void UserPropertiesSet()
    {
        UserPropertiesSetCalled = true;
        TrackInstallIfEnoughData();
    }

    public void Conversion(string data) => WhenReady(() =>
    {
        if (string.IsNullOrEmpty(data)) LogNow("conversion", []);
        else if (JsonNode.TryParse(data, out var json) && json.IsObject) LogNow("conversion", ReadConversion(json));
        else Logger.LogError("Unable to send conversion tracking event");
    });

    public void MemoryLeak(string source, string? adapter, string? place) => WhenReady(() =>
    {
        LogNow("memory_leak", [("source", source), ("adapter", adapter), ("ad", place)]);
        Crashlytics.Instance?.Report("memory_leak", fatal: true);
    });

    /// <summary>
    /// Values go as JSON, so texts keep their quotes. A status that is none of the two known ones is a sign of spoilt memory.
    /// </summary>
    private ReportField[] ReadConversion(JsonNode json)
    {
        if (json.Has("af_status") && json["af_status"].ToString() is var status && !status.Contains("Organic")
            && !status.Contains("Non-organic"))
            MemoryLeak(status, Ads.instance?.GetRecentAdapter(), Ads.instance?.GetRecentPlace());
        return
        [
            .. ConversionKeys.Where(it => it.IsNeeded || json.Has(it.Key))
                .Select(it => (it.Name, (object?)(json.Has(it.Key) ? json[it.Key].ToString() : "empty"))),
        ];
    }

    private void TrackInstallIfEnoughData()
    {
        if (InstallUser is null || !ConversionDataParsedCalled || !UserPropertiesSetCalled || InstallEventTracked) return;
        InstallEventTracked = true;
        Log("install_noxa", [("group", "standard"), ("platform", Platform.SourceName), ("user", InstallUser)], "SendInstallEvent");
    }
}
