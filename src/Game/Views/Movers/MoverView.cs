/*
 * Lets a piece travel by itself, and holds back its removal until the traveller has landed and no
 * animation is running.
 */
namespace Noxa.Switcher.View;

/// <summary>Goes to another cell by itself; it leaves the board once it has landed.</summary>
public abstract class MoverView : AnimatedElementView
{
    private bool IsAtRest => Traveller.HasLanded && !IsAnimating;

    protected override Gait Gait => Gait.Plain;

    public override bool IsReadyToAnimateSwapMovement() => Traveller.IsReady && !IsLocked;

    /// <summary>
    /// A piece not yet at rest may still move on, but not while it is being collected or once its
    /// model can be removed.
    /// </summary>
    protected override bool IsElementReadyToAnimateMovement() =>
        base.IsElementReadyToAnimateMovement() && (IsAtRest || !IsCurrentlyCollected && !BaseElement.CanBeRemoved());

    protected override bool IsElementReadyToRemove() => IsAtRest && base.IsElementReadyToRemove();

    protected override void OnWillBeRemoved(RemovalType removalType)
    {
        if (removalType == RemovalType.CollectedToHUD) StandUp();
        base.OnWillBeRemoved(removalType);
    }
}
