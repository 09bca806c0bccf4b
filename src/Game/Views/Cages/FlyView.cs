namespace Noxa.Switcher.View;

/// <summary>Is sucked into its teleporter and whirls out of another one.</summary>
[ViewOf(ElementType.Fly)]
public sealed class FlyView : RunawayView, ICageJumping
{
    public bool IsReadyToAnimateJumpMovement() => Traveller.IsReady;

    protected override bool MadeVisibleOnAwaitingCollection() => false;

    protected override void OnWillBeRemoved(RemovalType removalType)
    {
        if (removalType == RemovalType.CollectedToHUD) MadeVisible();
        base.OnWillBeRemoved(removalType);
    }
}
