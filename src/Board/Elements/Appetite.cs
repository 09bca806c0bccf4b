namespace Noxa.Switcher;

/// <summary>Collectors count what they want in several ways.</summary>
public static class Appetite
{
    /// <summary>0 for those that don't count.</summary>
    public static int LeftOf(Element collector) => Math.Max(0, collector switch
    {
        ICountingCollector counting => (int)counting.TriggerCount.Left(),
        EaterBase eater => (int)eater.TriggerCount.Left(),
        CollectingSwitcher cover => (int)cover.TriggerCount.Left(),
        TNTBarrel barrel => (int)barrel.TriggerCount.Left(),
        SandCastle { TriggerCount: { } shots } => (int)shots.Left(),
        DrivingCollector driver => driver.TotalCollection - driver.Collected,
        BasketballBasket basket => basket.TriggerCount,
        FireflyJar jar => jar.Count - jar.Collected,
        _ => 0,
    });
}
