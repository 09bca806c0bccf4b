/*
 * Links the game and the running script by one bit for each type of step. The Wants properties
 * tell whether the script waits for something not yet reported, and the report methods set the
 * bit. With the next update HandOverReport takes the bit of the present step and completes that
 * step. Other bits stay until their step comes or Reset clears them.
 */
using Noxa.Switcher;
using static Noxa.Switcher.TutorialStepType;

namespace Noxa;

/// <summary>What the present step wants, and what others say has happened.</summary>
public sealed partial class GameBoardTutorialController
{
    /// <summary>Reports that the script has not yet taken, a bit for each kind of step.</summary>
    private uint reports;

    /// <summary>A tutorial holds the player; one that waits for its moment doesn't.</summary>
    public bool IsActive => CurrentStage is not (Stage.Inactive or Stage.Done)
        && (Tutorial is null ? CurrentStage == Stage.Available : !Tutorial.IsDormant);

    /// <summary>A script is there or waits to be taken up.</summary>
    public bool HasLoadedTutorial => Tutorial is not null || CurrentStage == Stage.Available;

    public bool CanCurrentTutorialBeSkipped => Tutorial is { CanBeSkipped: true };

    /// <summary>
    /// Goes by the name under which the script was queued, and turns false once the overlay is
    /// unloaded.
    /// </summary>
    public bool IsNightmare => Tutorial is not null && TutorialName == NightmareTutorial;

    /// <summary>The wanted swap has begun.</summary>
    public bool IsProperMovementInitated { get; private set; }

    /// <summary>
    /// Set by CollectionStarted; cleared when a CollectElements report is taken, or by Reset.
    /// </summary>
    public bool IsCollectionStarted { get; private set; }

    /// <summary>
    /// Turns false as soon as Moved has reported, though the script itself goes on only with the
    /// next update.
    /// </summary>
    public bool WantsMove => Wants(WaitForMove);

    /// <summary>Any swap will do.</summary>
    public bool WantsAnyMove => WantsMove && GetWantedMove()!.IsEmpty();

    /// <summary>
    /// The counterpart of WantsAnyMove: while a move is wanted, one of the two holds. Both need a
    /// WaitForMove step to carry a move, if only an empty one.
    /// </summary>
    public bool HasWantedMove => WantsMove && !GetWantedMove()!.IsEmpty();

    public bool WantsBooster => Wants(WaitForBoosterUse);

    public bool WantsBoosterButton => Wants(WaitForBoosterButtonClick);

    /// <summary>
    /// The enum's name is written out because the property of the same name hides the imported
    /// member.
    /// </summary>
    public bool WantsDeactivatedBoosterUI => Wants(TutorialStepType.WantsDeactivatedBoosterUI);

    public bool WantsGeneratedElement => Wants(RequestGeneratorPosition);

    public bool WantsCollectorElement => Wants(RequestCollectorPosition);

    public bool WantsGeneratedElementPositionSet => Wants(RequestGeneratedElementPosition);

    public bool ElementWantsToMoveOnPosition => Wants(ElementMoveToPosition);

    public bool WantsElementsCollected => Wants(CollectElements);

    public bool WantsStableBoard => Wants(CollectElementAndStabilizeBoard);

    public bool WantsPauseBeforeSwitchers => Wants(PauseBeforeSwitchersUpdate);

    public bool WantsPauseOnCollectionEnd => Wants(PauseOnCollectionEnd);

    public bool WantsProductCheck => Wants(IsProductAvailable);

    public bool WantsElementOnPosition => Wants(ElementOnPosition);

    public bool WantsUIButtonClick => Wants(WaitForUIButtonClick);

    public bool WantsSpecialEventButtonClick => Wants(WaitForSpecialEventButtonClick);

    public bool WantsAnimationComplete => Wants(WaitForAnimationComplete);

    /// <summary>
    /// A class can't have a property and a method of one name, so the interface's methods are
    /// implemented explicitly and pass on the properties.
    /// </summary>
    bool ITutorialRunner.IsActive() => IsActive;

    bool ITutorialRunner.CanCurrentTutorialBeSkipped() => CanCurrentTutorialBeSkipped;

    // Each of these belongs to a question: ask it first.
    public Move? GetWantedMove() => Tutorial?.GetTutorialStep()?.Move;

    public BoosterType GetWantedBooster() => Tutorial?.GetTutorialStep()?.Booster ?? BoosterType.None;

    public ElementType GetWantedGeneratorType() => GetWantedElementType();

    public ElementType GetWantedElementType() => Tutorial?.GetTutorialStep()?.Element ?? ElementType.None;

    /// <summary>
    /// Without a step or a product this is the id made from 0, not null.
    /// </summary>
    public ProductId GetWantedProduct() => new(Tutorial?.GetTutorialStep()?.Product ?? 0);

    public Position GetWantedPosition() => Tutorial?.GetTutorialStep()?.Position ?? Position.INVALID;

    public Position GetStartingElementPosition() => GetWantedMove()?.From ?? Position.INVALID;

    public Position GetWantedElementPosition() => GetWantedMove()?.To ?? Position.INVALID;

    /// <summary>
    /// Only raises a flag; the step is completed by the report from Moved.
    /// </summary>
    public void MovementInitiated() => IsProperMovementInitated = true;

    public void Moved() => Report(WaitForMove);

    /// <summary>
    /// Goes straight to the script, without a bit and without waiting for an update.
    /// </summary>
    public void MovesLeft(int moves) => Tutorial?.MovesLeft(moves);

    public void BoosterButtonClicked() => Report(WaitForBoosterButtonClick);

    public void BoosterUsed() => Report(WaitForBoosterUse);

    public void BoosterUIDeactivated() => Report(TutorialStepType.WantsDeactivatedBoosterUI);

    public void GeneratorSet() => Report(RequestGeneratorPosition);

    public void CollectorSet()
    {
        Logger.Log("Controller collector set");
        Report(RequestCollectorPosition);
    }

    public void GeneratedElementPositionSet() => Report(RequestGeneratedElementPosition);

    public void ElementMoved() => Report(ElementMoveToPosition);

    public void CollectionStarted() => IsCollectionStarted = true;

    public void Collected() => Report(CollectElements);

    public void Stabilized() => Report(CollectElementAndStabilizeBoard);

    public void PausedBeforeSwitchers() => Report(PauseBeforeSwitchersUpdate);

    public void PausedOnCollectionEnd() => Report(PauseOnCollectionEnd);

    public void ProductChecked() => Report(IsProductAvailable);

    public void ElementOnPositionCheck() => Report(ElementOnPosition);

    public void OnUIButtonClicked() => Report(WaitForUIButtonClick);

    public void OnSpecialEventButtonClicked() => Report(WaitForSpecialEventButtonClick);

    public void OnAnimationCompleted() => Report(WaitForAnimationComplete);

    /// <summary>Forgets all reports that no step has taken.</summary>
    public void Reset()
    {
        reports = 0;
        IsProperMovementInitated = IsCollectionStarted = false;
    }

    /// <summary>
    /// The stage is asked first: while it is Running a script is set, so Tutorial can be read
    /// without a null check.
    /// </summary>
    private bool Wants(TutorialStepType type) => CurrentStage == Stage.Running && Tutorial!.Wants(type) && !IsReported(type);

    /// <summary>
    /// Two reports of a kind before an update count as one. Types must stay below 32, since the
    /// shift uses only the lowest five bits: 33 would set the same bit as 1.
    /// </summary>
    private void Report(TutorialStepType type) => reports |= 1u << (int)type;

    private bool IsReported(TutorialStepType type) => (reports & 1u << (int)type) != 0;

    private void HandOverReport()
    {
        // With no present step, or one that isn't wanted now, the reports stay as they are.
        if (Tutorial!.GetTutorialStep() is not { Type: var type } || !Tutorial.Wants(type)) return;
        // The click is read from the input only while its step waits, so an earlier one doesn't
        // count.
        if (type == WaitForClick && Input.GoesOn) Report(WaitForClick);
        if (type == UpdateProgressBar) MapProgressConfigurator.Instance?.TriggerUpdate(default, withFeathers: false);
        if (!IsReported(type)) return;
        // Cleared before the step is completed, so that a later step of the same type waits for a
        // report of its own.
        reports &= ~(1u << (int)type);
        if (type == WaitForMove) IsProperMovementInitated = false;
        else if (type == CollectElements) IsCollectionStarted = false;
        Tutorial.Complete(type);
    }
}
