/*
 * Restores the booster machine on the spot, tracks what it was restored for and tells the
 * listeners. On the web it finishes only when the server has answered, elsewhere at once.
 */
using Noxa.Backend;

namespace Noxa.StateFlow;

public enum SpecialBoostersRestorationSource
{
    Ad = 0,
    Buy = 1,
}

/// <summary>Brings back what the booster machine has lost.</summary>
public sealed class RestoreSpecialBoostersMachine : ServerTask
{
    public delegate void RestoreSpecialBoostersCallback();

    public SpecialBoostersRestorationSource Source;

    public static event RestoreSpecialBoostersCallback? OnRestoreResult;

    public override void Start()
    {
        // Set before base.Start, so that the base class starts with the right value.
        ShowLoadedScene = Platform.IsWeb;
        base.Start();
    }

    protected override void LoadingStart()
    {
        SpecialBoosters.instance?.Restore();
        TrackingEvents.instance?.SpecialBoostersMachineRestored(Source switch
        {
            SpecialBoostersRestorationSource.Ad => "ad_view",
            SpecialBoostersRestorationSource.Buy => "bought",
            _ => "unknown",
        });
        // Sends no diamonds and leaves the recharge alone; Finish runs whatever the answer is.
        if (Platform.IsWeb) Server.SpecialBoosters(0, false, (_, _) => Finish());
        else Finish();
    }

    private void Finish()
    {
        Close();
        OnRestoreResult?.Invoke();
    }
}
