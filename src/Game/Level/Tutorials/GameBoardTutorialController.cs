using Noxa.Switcher;

namespace Noxa;

/// <summary>Leads the player through a script, step by step: it says what it wants, the board controller says what has happened.</summary>
public sealed class GameBoardTutorialController : Component
{
    public bool IsActive => false;

    /// <summary>A script is loaded or waits to be.</summary>
    public bool HasLoadedTutorial => false;

    // What the present step wants.
    public bool WantsAnyMove => false;

    public bool WantsMove => false;

    public bool HasWantedMove => false;

    public bool WantsBooster => false;

    public bool WantsBoosterButton => false;

    public bool WantsUIButtonClick => false;

    public bool WantsDeactivatedBoosterUI => false;

    public bool WantsGeneratedElement => false;

    public bool WantsCollectorElement => false;

    public bool WantsGeneratedElementPositionSet => false;

    public bool ElementWantsToMoveOnPosition => false;

    public bool WantsElementsCollected => false;

    public bool IsCollectionStarted => false;

    public bool WantsStableBoard => false;

    public bool WantsPauseBeforeSwitchers => false;

    public bool WantsPauseOnCollectionEnd => false;

    public bool WantsProductCheck => false;

    public bool WantsElementOnPosition => false;

    public bool IsProperMovementInitated => false;

    public Move? GetWantedMove() => null;

    public BoosterType GetWantedBooster() => BoosterType.None;

    public ElementType GetWantedGeneratorType() => ElementType.None;

    public ProductId GetWantedProduct() => ProductId.Invalid;

    public ElementType GetWantedElementType() => ElementType.None;

    public Position GetWantedPosition() => Position.INVALID;

    public Position GetStartingElementPosition() => Position.INVALID;

    public Position GetWantedElementPosition() => Position.INVALID;

    /// <summary>Takes up the script that fits the level.</summary>
    public bool TutorialExistsForLevel(Level level, bool notLevelTutorials) => false;

    /// <summary>Takes up the script of that name, unless the player knows it.</summary>
    public bool TutorialExistForName(string name) => false;

    public bool CurrentIs(string name) => false;

    // What has happened.
    public void GeneratorSet()
    {
    }

    public void CollectorSet()
    {
    }

    public void GeneratedElementPositionSet()
    {
    }

    public void ElementMoved()
    {
    }

    public void CollectionStarted()
    {
    }

    public void Collected()
    {
    }

    public void Stabilized()
    {
    }

    public void PausedBeforeSwitchers()
    {
    }

    public void PausedOnCollectionEnd()
    {
    }

    public void ProductChecked()
    {
    }

    public void ElementOnPositionCheck()
    {
    }

    public void Moved()
    {
    }

    public void MovementInitiated()
    {
    }

    public void MovesLeft(int moves)
    {
    }

    public void OnUIButtonClicked()
    {
    }

    public void BoosterButtonClicked()
    {
    }

    public void BoosterUIDeactivated()
    {
    }

    public void BoosterUsed()
    {
    }

    /// <summary>Ends the script at once; it counts as done.</summary>
    public void ForceFinish()
    {
    }

    /// <summary>Goes on by one signal at most.</summary>
    public void UpdateState()
    {
    }

    /// <summary>Hears of new elements before these are seen.</summary>
    public void Listen(GameBoard board, bool listens)
    {
    }
}
