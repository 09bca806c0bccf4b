using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>Takes pieces that fly to it.</summary>
public interface ICollector
{
    ElementType GetElementTypeToCollect();

    /// <summary>None for any colour.</summary>
    ElementColor GetElementColorToCollect();

    void Collected(SceneObject collected);

    /// <summary>Flights wait for it.</summary>
    bool IsReadyToCollect();

    bool IsDoneCollecting();

    /// <summary>One more piece will come.</summary>
    void WillBeCollected();
}

public interface ICollectorWithGatherOffset
{
    Vector3 GetCollectorGatherOffset();
}

/// <summary>Turns to where the piece comes from.</summary>
public interface IDirectionDependantCollector
{
    void WillCollectElementFrom(Vector3 worldPosition);
}

public interface INotifableCollector
{
    void CollectedElementStartedMovement();
}

/// <summary>Draws pieces in on a way of its own.</summary>
public interface ICustomMovementCollector
{
    Vector3 GetCustomMovement(Vector3 to, Vector3 from, float procentProgress);

    bool ShouldApplyScaleOnCollectionMovement();

    Vector3 GetCustomScale(Vector3 to, Vector3 from, float procentProgress);

    /// <summary>However fast the piece is, its way takes as long as the eye needs.</summary>
    /// <param name="distance">In hundredths of a board unit.</param>
    float LeastSeconds(float distance) => 0;
}

/// <summary>Shows inside itself what it wants.</summary>
public interface IDynamicCollector : ICollector
{
    void SetInsideElement(SceneObject element);
}
