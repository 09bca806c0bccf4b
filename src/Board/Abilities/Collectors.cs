namespace Noxa.Switcher;

/// <summary>Takes in collected elements of one kind; colour None takes every colour.</summary>
public interface ICollector
{
    ElementType GetCollectingType();

    ElementColor GetCollectingColor();

    void CollectableTriggered(ElementData e);

    CollectorCategory CollectorCategory { get; }
}

/// <summary>Takes nothing more once it is done.</summary>
public interface IStrictAmountCollector : ICollector
{
    bool IsDoneCollecting();
}

/// <summary>Hears when everything collected in a pass has been handed out.</summary>
public interface ICollectorWithCollectionFinishNotification : ICollector
{
    void CollectToCollectorsFinished();
}

/// <summary>Tells how much it still takes.</summary>
public interface ICollectorWithExposedAmount : ICollector
{
    int GetCollectingAmountLeft();
}

/// <summary>Will turn into a collector of that much.</summary>
public interface IFakeCollectorWithExposedAmount
{
    int GetCollectingAmountLeft();

    ElementType GetCollectingType();
}

/// <summary>Chooses its place among collectors of its kind.</summary>
public interface ICollectorWithSearchOrder : ICollector
{
    ElementSearchOrder GetSearchOrder();

    ElementType GetCollectorTypeToCompare();
}

/// <summary>Is served by priority.</summary>
public interface IPrioritetizedCollector : ICollectorWithSearchOrder
{
    void SetSearchPriority(int priority);

    int GetSearchPriority();

    bool ShouldSetPriorityByRandom();
}

/// <summary>Takes only the elements it has chosen.</summary>
public interface ISelectingCollector : ICollector
{
    bool ElementAlreadySelected();

    void AddElement(int id);

    bool IsSelected(int id);

    void ElementSelected();
}

/// <summary>Eats the chains that end at it.</summary>
public interface IProceduralChainEater
{
    void SetChainToEat(int chainId);

    bool CanEatElement(int elementId);
}

/// <summary>Advances as it collects; learns at the start how far it can go.</summary>
public interface ICalculateCollectionSteps
{
    void CalculateMovementSteps(int amount, float stepCount);

    int GetTotalAmountToCollect();
}

/// <summary>Takes in what is collected on its own cell.</summary>
public interface ICollectedToBoard
{
    void CollectedToBoard();
}

/// <summary>Takes in more than what is collected on its own cell.</summary>
public interface IExtendedCollectedToBoard : ICollectedToBoard;
