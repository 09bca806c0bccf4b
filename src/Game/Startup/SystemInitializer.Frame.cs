/*
 * Runs a fixed list of calls in each frame, in the order of the list. The first frames come before
 * start-up is done, hence the null checks. A call that throws is reported and the rest still run.
 * Player and gold mine updates can also lead to a request to the server.
 */
namespace Noxa;

/// <summary>What the services need in each frame. Those that do not exist yet are left out.</summary>
public sealed partial class SystemInitializer
{
    private static readonly Action<SystemInitializer>[] FrameCalls =
    [
        it => it.Flow?.Update(),
        it => it.UpdatePlayer(),
        it => it.UpdateGoldMine(),
        it => it.Progress?.Update(),
        _ => Events.instance?.RunningEvents.UpdateLongRunningEvents(Machine.Clock.UtcNow),
        it => it.Reachability?.Update(),
        it => it.GameSession?.Update(),
        _ => Facebook.instance?.Update(),
        _ => AppleSignIn.instance?.Update(),
        _ => Performance.PerformanceReporter.instance?.Update(),
        it => it.Outbox?.Update(),
        _ => Logger.TellOfOtherThreads(),
        it => it.SaveWatch?.Update(),
        _ => Logger.UpdateSettings(),
    ];

    /// <summary>
    /// One slot for each entry of FrameCalls, at the same index: the last message that this call
    /// failed with.
    /// </summary>
    private readonly string?[] knownFaults = new string?[FrameCalls.Length];

    protected override void Update()
    {
        for (int i = 0; i < FrameCalls.Length; i++)
        {
            try
            {
                FrameCalls[i](this);
            }
            catch (Exception error)
            {
                Report(error, ref knownFaults[i]);
            }
        }
    }

    /// <summary>The others go on. What fails in every frame is told once.</summary>
    private static void Report(Exception error, ref string? known)
    {
        // Only the last message is compared. The same fault in 100 frames is logged once, but
        // faults A, B, A in turn are logged three times.
        if (error.Message == known) return;
        known = error.Message;
        Logger.LogException(error);
    }

    /// <summary>The start's first words come before all others.</summary>
    private ISession? ServerSession => hasInitialData && Reachability!.InternetReachable ? GameSession : null;

    private void UpdatePlayer()
    {
        // The player is updated in any case; only the poll depends on initial data and a
        // connection.
        if (Player?.Update() == true) ServerSession?.Poll(null);
    }

    private void UpdateGoldMine()
    {
        if (GameSession is not null && GoldMineFeature.GoldMine.instance is { IsEnabled: true } mine && mine.Update())
            ServerSession?.GoldMine(false, null);
    }
}
