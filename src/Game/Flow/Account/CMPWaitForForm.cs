using System.Collections;

namespace Noxa.StateFlow;

/// <summary>Holds up the game until the player has said whether ads may know them, but not for ever.</summary>
public sealed class CMPWaitForForm : LoadingPopup
{
    private static readonly TimeProvider TimeProvider = new();

    public int TimeoutSeconds = 10;

    private float WaitUntil;

    private static bool IsPending => CMPManager.instance?.IsPending == true;

    protected override void CustomizeLoadedPopupScene(PopupIdentifier identifier)
    {
    }

    protected override void LoadingStart()
    {
        WaitUntil = TimeProvider.RealtimeSinceStartup + TimeoutSeconds;
        if (IsPending) RoutineHost.instance?.HostRoutine(WaitForForm());
        else Close();
    }

    private IEnumerator WaitForForm()
    {
        while (IsPending && TimeProvider.RealtimeSinceStartup < WaitUntil) yield return null;
        Close();
    }
}
