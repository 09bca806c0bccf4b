namespace Noxa.Switcher.View;

/// <summary>A collector that leaves all answers to its <see cref="Collecting"/>, whatever its base class.</summary>
public interface ICollectingView : IIntakeView, INotifableCollector
{
    Collecting Collecting { get; }

    Intake IIntakeView.Intake => Collecting.Intake;

    void IIntakeView.OnArrived(SceneObject piece, bool isLast) => Collecting.Take(piece, isLast);

    void INotifableCollector.CollectedElementStartedMovement() => Collecting.Open();
}
