using Noxa.Tracking;

namespace Noxa.Performance;

/// <summary>Feeds both kinds of statistics, and puts their reports into the outbox when they are due.</summary>
public sealed class PerformanceReporter(BasicPerformanceUtil basic, ReportOutbox outbox, IPlayer player)
{
    public static PerformanceReporter? instance;

    private double lastFrame = Time.RealtimeSinceStartup;

    public void OnSceneSwitched(string previous, string loaded, float seconds)
    {
        basic.AddFullSceneLoadingTime(previous, loaded, seconds);
        basic.SetMaxMemoryUsage(MemoryUtil.GetMemoryHighWatermarkKb());
    }

    public void Update()
    {
        // The game's own frame time is cut short, which would hide just the frames that matter.
        float seconds = (float)(Time.RealtimeSinceStartup - lastFrame);
        lastFrame = Time.RealtimeSinceStartup;
        if (seconds <= 0) return;
        PerformanceUtil.AddFrameTime(seconds);
        basic.SetSceneName(World.Current.Scenes.Active.Name);
        basic.AddFrameTime(seconds);
        if (outbox.IsOpen) Report();
    }

    private void Report()
    {
        if (player.Id.IsValid) basic.PlayerIdSet();
        if (basic.ShouldSendPreviousReport) Send("previousRun", basic.GetPreviousStatsAndClear());
        if (basic.ShouldSendReport) Send("firstRun", basic.GetStatsAndClear());
        if (basic.ShouldSaveReport) basic.Save();
        if (PerformanceUtil.ShouldSendReport) Send("period", PerformanceUtil.GetStatsAndClear());
    }

    private void Send(string name, string? data) => outbox.Add(FirebasePerformanceTracker.Service, "statistics", name, ("data", data));
}
