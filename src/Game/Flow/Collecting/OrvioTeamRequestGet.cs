/*
 * Sends one request for the chosen item and amount, blocks the UI until the answer comes and hands
 * the result to listeners; it credits nothing itself and queues no follower.
 */
using Noxa.Backend;

namespace Noxa.StateFlow;

/// <summary>Takes something that friends of the team have sent. Whoever listens acts on the answer.</summary>
public sealed class OrvioTeamRequestGet : ServerTask
{
    public delegate void OrvioTeamRequestGetCallback(Result result);

    public ProductId ItemId;
    public int ItemAmount;

    public static event System.Action? OnGetStarted;

    public static event OrvioTeamRequestGetCallback? OnGetResult;

    protected override void LoadingStart()
    {
        if (LoadingIndicator.Instance.IsAlive()) LoadingIndicator.Instance.BlockUI();
        OnGetStarted?.Invoke();
        Server.RequestCenter(get: true, ItemId, ItemAmount, (_, result, _, _) =>
        {
            if (LoadingIndicator.Instance.IsAlive()) LoadingIndicator.Instance.Reset();
            Close();
            // Raised last, after the indicator is reset and the popup told to close, and for
            // failures too.
            OnGetResult?.Invoke(result);
        });
    }
}
