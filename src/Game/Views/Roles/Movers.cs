using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>Moves before the pieces of a step are collected.</summary>
public interface IPreCollectionMovable
{
    /// <returns>Whether it moves.</returns>
    bool Precollection();
}

/// <summary>A bonus that flies onto an element and acts there.</summary>
public interface IBonusOnElement
{
    void Activate();
}

/// <summary>Goes to another element, takes it, and goes on with it.</summary>
public interface ITwoStepMovement
{
    void SpecialMovementStarted();

    void AwaitingSpecialMove();

    bool IsReadyToStartSpecialMove();

    void SpecialMovementOneStarted();

    void SpecialMovementOneFinished();

    void SpecialMovementTwoStarted();

    void SpecialMovementTwoFinished();

    Vector3 GetFinishPositionForMoveOne(Vector3 target);

    Vector3 GetFinishPositionForMoveTwo(Vector3 target);

    float CalculateTimeForMovementOne(Vector3 from, Vector3 to);

    float CalculateTimeForMovementTwo(Vector3 from, Vector3 to);

    Vector3 CalculateMovementOne(Vector3 from, Vector3 to, float progress);

    Vector3 CalculateMovementTwo(Vector3 from, Vector3 to, float progress);

    /// <summary>Seconds between the two steps.</summary>
    float GetWaitTime();
}
