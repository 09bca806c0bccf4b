namespace Noxa;

/// <summary>What the services need in each frame. Those that do not exist yet are left out.</summary>
public sealed partial class SystemInitializer
{
    protected override void Update()
    {
        Flow?.Update();
        if (Player?.Update() == true && Reachability is { InternetReachable: true } && LocalSession is { IsLoggedIn: true } session)
            session.Poll(null);
        Progress?.Update();
        Reachability?.Update();
        LocalSession?.Update();
        PerformanceUtil.AddFrameTime(Time.UnscaledDeltaTime);
        Logger.UpdateSettings();
    }
}
