namespace Noxa.Switcher;

/// <summary>What a step of a tutorial does or waits for. The numbers stand in the scripts.</summary>
public enum TutorialStepType
{
    ShowTutorialFrame = 0,
    WaitForMove = 1,
    WaitForClick = 2,
    CollectElementAndStabilizeBoard = 3,
    WaitForBoosterButtonClick = 4,
    WaitForBoosterUse = 5,

    /// <summary>Until then the player plays on as if there were no tutorial.</summary>
    DormantUntilMovesLeft = 6,

    /// <inheritdoc cref="DormantUntilMovesLeft"/>
    DormantUntilElementSpawns = 7,

    RequestGeneratorPosition = 8,
    CollectElements = 9,
    PauseBeforeSwitchersUpdate = 10,
    ElementMoveToPosition = 11,
    PauseOnCollectionEnd = 12,
    WaitForUIButtonClick = 13,
    RequestGeneratedElementPosition = 14,
    RequestCollectorPosition = 15,
    UpdateProgressBar = 16,
    IsProductAvailable = 17,
    WaitForAnimationComplete = 18,
    WantsDeactivatedBoosterUI = 19,
    WaitForSpecialEventButtonClick = 20,
    ElementOnPosition = 21,
}
