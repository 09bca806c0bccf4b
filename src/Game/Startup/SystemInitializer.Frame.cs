namespace Noxa;

/// <summary>What the services need in each frame. Those that do not exist yet are left out.</summary>
public sealed partial class SystemInitializer
{
    protected override void Update()
    {
        Flow?.Update();
        Player?.Update();
        Progress?.Update();
        PerformanceUtil.AddFrameTime(Time.UnscaledDeltaTime);
        Logger.UpdateSettings();
    }
}
