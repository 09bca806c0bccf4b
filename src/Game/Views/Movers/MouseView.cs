/*
 * Picks its gait by the distance to the target: a leap to another cell, a flight when it stays in
 * its cheese. TakeOff makes that choice, and the gait and the forced visibility follow it. Landing
 * queues "active", the motion that is registered as the hit.
 */
using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>Jumps to the next cheese and nibbles at it.</summary>
[ViewOf(ElementType.Mouse)]
public sealed class MouseView : MoverView, IPreCollectionMovable, ICageJumping
{
    private int activationsCount;
    private bool staysInItsCheese;

    protected override Gait Gait => staysInItsCheese ? Gait.Flight : Gait.Leap;

    private Mouse Mouse => (Mouse)BaseElement;

    public bool Precollection()
    {
        if (Mouse.ActivationsCount == activationsCount) return false;
        activationsCount = Mouse.ActivationsCount;
        return true;
    }

    public bool IsReadyToAnimateJumpMovement() => Traveller.IsReady;

    /// <summary>
    /// A move over no distance still gets one frame.
    /// </summary>
    public override float GetMovementTimeNeeded(float distance) => distance > 0 ? base.GetMovementTimeNeeded(distance) : OneFrameTime;

    public override void SetupForTip(bool additionalElement)
    {
        Body!.Transform.LocalScale *= 0.8f;
        Body.Transform.LocalPosition = new Vector3(0, -0.09f, 0);
    }

    protected override bool ForceVisibilityOnMovement() => !staysInItsCheese;

    protected override void TakeOff()
    {
        // Anything under half a cell height counts as the same place. It is decided before the
        // base class takes off, so that Gait already answers for this move.
        staysInItsCheese = Vector2.Distance(Traveller.Target.AsVector2(), Transform.LocalPosition.AsVector2()) < BoardSpace.CellHeight / 2;
        base.TakeOff();
    }

    protected override void Land() => Enqueue("active");

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        // Starts from the model's present count, so earlier activations don't pass for new ones.
        activationsCount = Mouse.ActivationsCount;
        Steps["active"] = new() { Says = Moment.Hit };
    }
}
