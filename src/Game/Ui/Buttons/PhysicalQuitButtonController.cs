using Noxa.StateFlow;

namespace Noxa;

/// <summary>Answers the back key, which is Escape on a desktop, with the popup that asks whether to leave.</summary>
public sealed class PhysicalQuitButtonController : Component
{
    public FlowAction? ActivateAction;

    /// <summary>Who has just closed something with that key doesn't want to leave with its second half.</summary>
    private readonly DoublePress presses = new();

    private bool canShowQuitPopup = true;

    protected override void Update()
    {
        if (!Input.GetKeyUp(KeyCode.Escape)) return;
        if (presses.IsSecondHalf()) return;
        Logger.Log("Captured back button");
        if (GetComponent<ITutorialRunner>() is { } tutorial && tutorial.IsActive() && !Finish(tutorial)) return;

        canShowQuitPopup = GetComponent<IQuitGuard>()?.IsQuitAllowed() ?? true;
        if (Flow.instance is { IsBusy: true })
        {
            Logger.Log("UI is busy - ignoring BACK button");
            canShowQuitPopup = false;
        }
        else if (!StepBack() && canShowQuitPopup && ActivateAction is not null)
        {
            (GetComponent<ActionHandler>() ?? SceneObject.Add<ActionHandler>()).QueueAction(ActivateAction);
        }
    }

    private static bool StepBack()
    {
        foreach (var thing in World.Current.Track<IStepBack>())
            if (thing.StepBack()) return true;
        return false;
    }

    private bool Finish(ITutorialRunner tutorial)
    {
        if (!tutorial.CanCurrentTutorialBeSkipped())
        {
            Logger.Log("Quit button - Tutorial cannot be skipped, cancelling physical back button handling");
            return false;
        }
        Logger.Log("Quit button - tutorial active - closing");
        GetComponent<IQuitGuard>()?.ResetTutorialRequirements();
        tutorial.ForceFinish();
        return true;
    }
}
