/*
 * Queues copies of popup templates chosen by whether the team is unlocked and whether Facebook is
 * initialized and logged in; a template left null is skipped.
 */
namespace Noxa.StateFlow;

/// <summary>Leads to the team, or to what is still missing for it.</summary>
public sealed class QueueOrvioTeamProgressAction : QueuingAction
{
    public const string UnlockTutorial = "OrvioTeamUnlock";

    public Action? ShowBenefitsPopupAction;
    public Action? ShowOrvioTeamUnlocked;
    public Action? ShowOrvioTeamPopupAction;
    public Action? ShowOrvioTeamUnlockInfoAction;

    public override void Start()
    {
        bool isUnlocked = OrvioTeamManager.instance?.IsUnlocked() == true;
        // An unlocked team whose Facebook is absent or not yet initialized also ends in the outer
        // else, with the unlock info.
        if (isUnlocked && Facebook.instance is { IsInitialized: true } network)
        {
            if (network.IsLoggedIn)
            {
                Queue(ShowOrvioTeamPopupAction);
                Queue(ShowOrvioTeamUnlocked);
            }
            else Queue(ShowBenefitsPopupAction);
        }
        else Queue(ShowOrvioTeamUnlockInfoAction);
        // Depends on the unlock alone, whichever branch has queued.
        if (isUnlocked) Tutorials.instance?.SetDone(UnlockTutorial);
    }
}
