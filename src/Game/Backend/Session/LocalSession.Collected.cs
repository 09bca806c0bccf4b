using Noxa.Backend;

namespace Noxa;

/// <summary>Coins and special items reach the server exactly once, whatever becomes of its answers.</summary>
public sealed partial class LocalSession
{
    private readonly UnsettledCalls Unsettled;

    public bool HasLostCalls => Unsettled.FirstLost is not null;

    /// <summary>Collected, and in no call yet.</summary>
    private (int Coins, int SpecialItems) Untold => (
        Math.Max(0, Services.Coins.LocalAmount - Unsettled.Coins), Math.Max(0, Services.SpecialItems.LocalAmount - Unsettled.SpecialItems));

    private UnsettledCalls.Entry Keep(long callId, int coins, int specialItems) =>
        Unsettled.Add(Api.Recall(callId), Services.Player.Id, coins, specialItems);

    private void Settle(UnsettledCalls.Entry? counted)
    {
        if (counted is null) return;
        Services.Coins.ClearLocal(counted.Coins);
        Services.SpecialItems.ClearLocal(counted.SpecialItems);
        Unsettled.Remove(counted);
    }

    /// <summary>Oldest first. A call that is refused was never booked, and what it told goes with the next one.</summary>
    private void RepeatLostCalls(long id, ResponseDelegate responseDelegate)
    {
        while (Unsettled.FirstLost is { } foreign && foreign.Player != Services.Player.Id) Unsettled.Remove(foreign);
        if (Unsettled.FirstLost is not { } lost)
        {
            responseDelegate(id, Result.Finished);
            return;
        }
        lost.IsUnderWay = true;
        Api.Repeat(lost.Call, (_, result) =>
        {
            if (result == Result.NoResponse)
            {
                Unsettled.Lose(lost);
                responseDelegate(id, Result.Failed);
                return;
            }
            if (result == Result.Finished) Settle(lost);
            else Unsettled.Remove(lost);
            RepeatLostCalls(id, responseDelegate);
        });
    }
}
