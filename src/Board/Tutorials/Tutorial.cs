namespace Noxa.Switcher;

/// <summary>
/// A script that leads the player through something new, with its progress. It asks for one thing after the other; whoever drives it
/// tells what has happened and lets it go on, one step at a time.
/// </summary>
public sealed class Tutorial
{
    private const int NoFrame = -1;

    private int CurrentStep;
    private int LastTutorialFrameStep = NoFrame;

    /// <summary>What the present step waits for has happened.</summary>
    private bool isStepDone;

    /// <summary>The player may give it up.</summary>
    public bool CanBeSkipped { get; init; } = true;

    /// <summary>The scene with its frames, loaded over whatever is shown.</summary>
    public string? OverlaySceneName { get; init; }

    /// <summary>Marks it as done once and for all; without one it comes each time.</summary>
    public string? OneTimeIdentifier { get; init; }

    /// <summary>What the frames look like, for an overlay that is built from data.</summary>
    public string? SerializedUIData { get; init; }

    public IReadOnlyList<TutorialStep> Steps { get; init; } = [];

    public IFrameSwitcher? FrameSwitcher { get; set; }

    public bool IsDone => CurrentStep >= Steps.Count;

    /// <summary>Waits for something in the course of play, and doesn't disturb it.</summary>
    public bool IsDormant => !IsDone && (Steps[CurrentStep].Type == TutorialStepType.DormantUntilMovesLeft
        || Steps[CurrentStep].Type == TutorialStepType.DormantUntilElementSpawns && !isStepDone);

    public TutorialStep? GetTutorialStep() => IsDone ? null : Steps[CurrentStep];

    /// <summary>Whether the present step waits for this.</summary>
    public bool Wants(TutorialStepType type) => !IsDone && !isStepDone && Steps[CurrentStep].Type == type;

    /// <summary>What the present step waits for has happened. It ends with the next update.</summary>
    public void Complete(TutorialStepType type)
    {
        Debug.Assert(Wants(type));
        isStepDone = true;
    }

    public void MovesLeft(int movesLeft)
    {
        if (Wants(TutorialStepType.DormantUntilMovesLeft) && Steps[CurrentStep].MovesLeft == movesLeft) Advance();
    }

    public void ElementSpawned(ElementType type)
    {
        if (Wants(TutorialStepType.DormantUntilElementSpawns) && Steps[CurrentStep].Element == type) isStepDone = true;
    }

    /// <summary>Goes on by one step at most.</summary>
    /// <returns>Whether the script had come to its end before.</returns>
    public bool UpdateState()
    {
        if (IsDone) return true;
        var step = Steps[CurrentStep];
        switch (step.Type)
        {
            case TutorialStepType.ShowTutorialFrame:
                FrameSwitcher?.ShowFrame(step);
                LastTutorialFrameStep = CurrentStep;
                Advance();
                break;
            case TutorialStepType.UpdateProgressBar:
                Advance();
                break;
            case not TutorialStepType.DormantUntilMovesLeft when isStepDone:
                Advance();
                if (HidesFrame(step)) HideTutorialFrame();
                break;
        }
        return false;
    }

    private static bool HidesFrame(TutorialStep step) => step.Type switch
    {
        TutorialStepType.WaitForMove or TutorialStepType.WaitForClick or TutorialStepType.WaitForBoosterButtonClick
            or TutorialStepType.WaitForBoosterUse => true,
        TutorialStepType.WaitForUIButtonClick => step.HideFrame,
        _ => false,
    };

    private void Advance()
    {
        CurrentStep++;
        isStepDone = false;
    }

    /// <summary>The last frame goes with the overlay, and a frame that follows takes the place of the one before.</summary>
    private void HideTutorialFrame()
    {
        if (LastTutorialFrameStep == NoFrame || IsDone || Steps[CurrentStep].Type == TutorialStepType.ShowTutorialFrame) return;
        FrameSwitcher?.HideFrame(Steps[LastTutorialFrameStep]);
        LastTutorialFrameStep = NoFrame;
    }
}
