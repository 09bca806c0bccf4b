/*
 * Measures a run's frame times, loading times and memory, and carries the figures over to the next
 * run. The constructor checks what an earlier run has left; after that the owner feeds in figures,
 * polls the ShouldSend and ShouldSave properties and calls the method that fits.
 * GetPreviousStatsAndClear has to come before the first Save, since both use the same file or
 * cookie and Save overwrites it.
 */
namespace Noxa;

/// <summary>
/// A short record of how a run has performed. It is saved now and then and offered in the next run; only the very first run offers its own.
/// A browser keeps the memory figures alone, in a cookie.
/// </summary>
public sealed partial class BasicPerformanceUtil
{
    public const string CacheName = "Noxa.BasicPerformance.dat", DataCacheName = "Noxa.BasicPerformanceStats.dat";
    private const int SecondsPerWeek = 604800;
    private const float SaveIntervalSeconds = 120;

    private readonly PerfData Data = new();
    private readonly IStatePersistence Persistence;
    private readonly ICookieManager Cookies;
    private readonly StateDocument State;
    private readonly bool IsWeb;
    private bool HasPreviousData, IsPlayerIdSet;
    /// <summary>
    /// The largest double means that no report is due; only a first launch sets a real time.
    /// </summary>
    private double NextSendTime = double.MaxValue, NextSaveTime = Now + SaveIntervalSeconds;
    private string CurrentSceneName = "";

    public BasicPerformanceUtil(IStatePersistence persistence, ICookieManager cookies, bool isWeb, float sendIntervalSeconds)
    {
        (Persistence, Cookies, IsWeb, State) = (persistence, cookies, isWeb, new StateDocument(CacheName, persistence));
        // CacheName is what Save writes through State, so its absence marks a first launch.
        Data.FirstLaunch = !persistence.Exists(CacheName);
        if (Data.FirstLaunch) NextSendTime = Now + sendIntervalSeconds;
        InitPreviousData();
    }

    public bool ShouldSendReport => Now >= NextSendTime && Data.TotalFrames != 0;

    /// <summary>
    /// The earlier record waits until PlayerIdSet has been called.
    /// </summary>
    public bool ShouldSendPreviousReport => HasPreviousData && IsPlayerIdSet;

    public bool ShouldSaveReport => Now >= NextSaveTime && Data.TotalFrames != 0;

    /// <summary>
    /// Intervals within a run use this clock; the age of a record spans runs and therefore needs
    /// UnixNow.
    /// </summary>
    private static double Now => Machine.Clock.RealtimeSinceStartup;

    private static long UnixNow => TimeUtil.UnixTimestamp;

    /// <summary>
    /// Must be called before the new scene's first frame, or AddFrameTime books that frame under
    /// the old scene.
    /// </summary>
    public void SetSceneName(string name) => CurrentSceneName = name;

    public void AddFrameTime(float secondsSinceLastFrame) => Data.AddFrame(CurrentSceneName, secondsSinceLastFrame);

    public void AddFullSceneLoadingTime(string previous, string loaded, float seconds) => Data.AddLoading($"{previous}->{loaded}", seconds);

    public void SetMaxMemoryUsage(int kilobytes) => Data.MaxMemoryUsageKb = Math.Max(Data.MaxMemoryUsageKb, kilobytes);

    /// <summary>
    /// Unlike SetMaxMemoryUsage this replaces the figure, even with a smaller one.
    /// </summary>
    public void SetMaxSystemMemory(int kilobytes) => Data.MaxSystemMemoryKb = kilobytes;

    public void PlayerIdSet() => IsPlayerIdSet = true;

    /// <summary>
    /// The text is made before Clear wipes the figures. Resetting NextSendTime makes this a single
    /// report per run.
    /// </summary>
    public string GetStatsAndClear()
    {
        string stats = Data.ToJson().ToString();
        Data.Clear();
        NextSendTime = double.MaxValue;
        return stats;
    }

    public string? GetPreviousStatsAndClear()
    {
        HasPreviousData = false;
        string? stats = IsWeb ? Cookies.GetValue(Cookie.BASIC_PERF_MEM) : Persistence.Load(DataCacheName);
        if (IsWeb) Cookies.Remove(Cookie.BASIC_PERF_MEM);
        else Persistence.Remove(DataCacheName);
        return stats;
    }

    /// <summary>
    /// Nothing is cleared, so each save replaces the last with all figures since the last Clear.
    /// </summary>
    public void Save()
    {
        if (IsWeb) Cookies.Set(Cookie.BASIC_PERF_MEM, JsonNode.NewObject(("memory", Data.MemoryToJson())).ToString(), SecondsPerWeek);
        else Persistence.Save(DataCacheName, Data.ToJson().ToString());
        State.Save(JsonNode.NewObject(("Version", Machine.Application.Version), ("SaveTimestamp", $"{UnixNow}")));
        NextSaveTime = Now + SaveIntervalSeconds;
    }

    /// <summary>An old record, or one of another version, says nothing about this game.</summary>
    private void InitPreviousData()
    {
        // A file saved at 1,000,000 counts up to and including 1,604,800, and only for the same
        // version. In a browser the cookie's presence is enough, as Save gives it a week.
        var state = State.Load("Failed to load Basic Performance Util data: it is no JSON.");
        HasPreviousData = IsWeb
            ? Cookies.Get(Cookie.BASIC_PERF_MEM) is not null
            : Persistence.Exists(DataCacheName) && UnixNow - state["SaveTimestamp"].AsLong <= SecondsPerWeek
                && state["Version"].AsText == Machine.Application.Version;
        if (!HasPreviousData) Persistence.Remove(DataCacheName);
    }
}
