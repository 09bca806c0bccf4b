namespace Noxa.Switcher;

/// <summary>Turns into a new element in its place.</summary>
public interface IReplaceable
{
    bool ShouldReplace();

    ElementType GetReplacementType();

    ElementColor GetReplacementColor();

    void Replaced(Element element);
}

/// <summary>Passes a parameter on to its successor.</summary>
public interface IReplaceableWithAdditionalParam : IReplaceable
{
    int GetAdditionalParam();
}

/// <summary>Gives copies of itself that count as collected.</summary>
public interface IClonable
{
    bool ShouldClone();

    void Cloned(Element clon);

    int GetCloneCount();

    /// <summary>How many of its kind it brings in all, itself included where it counts.</summary>
    float TotalGiven => float.PositiveInfinity;
}

/// <summary>Becomes another kind while staying the same object.</summary>
public interface ITypeChanger
{
    bool ShouldChangeType();

    void ChangeType();
}

/// <summary>Takes new colours from the board.</summary>
public interface IColorChange
{
    void SetColor(ElementColor color);

    ElementColor GetCurrentColor();

    bool CanChangeColor();

    bool ShouldBeUniqueOnBoard();
}

/// <summary>Fires another element.</summary>
public interface ITriggerOther
{
    ElementType GetTriggeringType();

    ElementColor GetTriggeringColor();

    void ElementTriggered(ElementData e);

    bool CanTrigger();

    bool UpdatesOnStableBoard();
}

/// <summary>Fires only together with all others of its kind.</summary>
public interface IMultipleTriggerOther : ITriggerOther
{
    bool ShouldWaitForOthers();
}

/// <summary>Aims at an element.</summary>
public interface ITargetLock
{
    ElementType GetTargetElementType();

    ElementColor GetTargetElementColor();

    void TargetCountNotification(int count);

    Element? TargetLock { get; set; }

    bool ShouldImmediatelyUpdateTarget();
}

/// <summary>Opens locks once it is unlocked.</summary>
public interface IDependencyKey
{
    bool IsUnlocked();
}

/// <summary>Opens when none of its keys is locked any more.</summary>
public interface IDependencyLocker
{
    ElementType GetDependencyKeyType();

    ElementColor GetDependencyKeyColor();

    void DependencyKeyCollected();

    bool WasNotified();

    void SetNumberOfDependencyLockers(int count);
}

/// <summary>Depends on whether elements of another kind are on the board.</summary>
public interface IElementOnBoardDependant
{
    ElementType GetDependantType();

    ElementColor GetDependantColor();

    void ElementOnBoard(bool value);

    bool ShouldUpdateEveryCollectMatch();

    bool ShouldLookInsideCages();
}

/// <summary>Also learns how many there are.</summary>
public interface IExtendedOnBoardDependant : IElementOnBoardDependant
{
    void DependantElementsCount(int amount);
}

/// <summary>Leaves only while a collector still needs it.</summary>
public interface ICollectibleElementOnBoardDependant : IElementOnBoardDependant
{
    bool IsReadyToCollect();

    void MarkCollected();

    void ResetIsReadyToCollect();
}

/// <summary>Only one of its kind is active at a time.</summary>
public interface ISingleActivated
{
    void Activate();

    bool IsActive();
}

/// <summary>Leaves with the last element of another kind.</summary>
public interface IDestroyWhenNoElementIsPresent
{
    ElementType GetSearchedElementType();

    ElementColor GetSearchedElementColor();

    void Destroy();
}

/// <summary>Updates itself once whenever the board has settled.</summary>
public interface ILateUpdate
{
    void ElementLateUpdate();
}

/// <summary>Gets its late update inside a cage, too.</summary>
public interface IForcedInCageLateUpdate
{
    bool LateUpdateInCage();
}

/// <summary>Leaves when its countdown of player moves is over.</summary>
public interface ITimedElement
{
    void CountDownActivated();

    void CountDownUpdate();

    bool IsCountDownCompleted();
}

/// <summary>Asked of views: acts after a while.</summary>
public interface ITimeDelayedActivation
{
    bool IsReadyToActivate();

    void Activate(int index);
}

/// <summary>Chooses the tip that explains it.</summary>
public interface ICustomTipSupporter
{
    bool ShouldUseFallingTip();
}

/// <summary>Lays a chain of parts along its line at the start.</summary>
public interface IProceduralChain
{
    Direction GetDirection();

    Element GetChainElement();

    ElementType GetEndElementType();

    void AddChainElement(Element e);

    void SetDirection(Direction dir);

    bool ExpectReverseDirection();

    int GetChainLength();

    bool IsPartOfTheChain(Element chainChild);

    bool GetBeRedirected();

    bool EndsOnEdge();
}

/// <summary>A chain that is hit like one big element.</summary>
public interface IChainAsBigElement
{
    Element? GetElementToNotify();

    Element? GetChainHead();
}
