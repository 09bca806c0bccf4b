using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>A view that takes in what its element collects. It only says what a delivery looks like.</summary>
public interface IIntakeView : ICollector, ICollectorWithGatherOffset
{
    Element BaseElement { get; }

    Vector3 Inlet { get; }

    Intake Intake { get; }

    ElementType ICollector.GetElementTypeToCollect() => (BaseElement as Switcher.ICollector)?.GetCollectingType() ?? ElementType.None;

    ElementColor ICollector.GetElementColorToCollect() => (BaseElement as Switcher.ICollector)?.GetCollectingColor() ?? ElementColor.None;

    Vector3 ICollectorWithGatherOffset.GetCollectorGatherOffset() => Inlet;

    bool ICollector.IsReadyToCollect() => true;

    bool ICollector.IsDoneCollecting() => false;

    void ICollector.WillBeCollected()
    {
        if (Intake.Announce()) OnDeliveryAnnounced();
    }

    void ICollector.Collected(SceneObject collected) => OnArrived(collected, Intake.Land(collected));

    void OnDeliveryAnnounced()
    {
    }

    /// <param name="isLast">Nothing more is on its way.</param>
    void OnArrived(SceneObject piece, bool isLast);
}
