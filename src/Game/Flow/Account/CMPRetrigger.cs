/*
 * Runs the consent question through CMPManager and closes when that calls back or when
 * TimeoutSeconds have passed. Without a CMPManager it closes at once.
 */
using System.Collections;

namespace Noxa.StateFlow;

/// <summary>Asks the player once more whether ads may know them, but not for ever.</summary>
public sealed class CMPRetrigger : LoadingPopup, IConsentPopup
{
    private static readonly TimeProvider TimeProvider = new();

    public int TimeoutSeconds = 10;

    /// <summary>Lifts the loading scene above what asks; empty leaves it where it is.</summary>
    public string OverrideLoadingSortingLayer = "";

    public int OverrideLoadingSortingOrderInLayer;

    private float WaitUntil;

    public string AdPlace { get; set; } = "";

    protected override void CustomizeLoadedPopupScene(PopupIdentifier identifier)
    {
        if (OverrideLoadingSortingLayer == "") return;
        var canvas = identifier.GetComponent<Canvas>() is { } own ? own : identifier.SceneObject.Add<Canvas>();
        (canvas.OverrideSorting, canvas.SortingLayer, canvas.SortingOrder) =
            (true, OverrideLoadingSortingLayer, OverrideLoadingSortingOrderInLayer);
    }

    protected override void LoadingStart()
    {
        // Measured in real time since startup: begun at 100 seconds with the usual 10, it closes
        // in the first frame at 110 or later.
        WaitUntil = TimeProvider.RealtimeSinceStartup + TimeoutSeconds;
        if (CMPManager.instance is not { } consent)
        {
            Close();
            return;
        }
        consent.Retrigger(AdPlace, Close);
        // An answer doesn't stop this routine, so both the callback and the timeout may call
        // Close. Without a RoutineHost only the callback does.
        RoutineHost.instance?.HostRoutine(CloseInTime());
    }

    private IEnumerator CloseInTime()
    {
        while (TimeProvider.RealtimeSinceStartup < WaitUntil) yield return null;
        Close();
    }
}
