/*
 * Turns a link into a loose piece, once, and lets it hop to its new place. OnAwaitingMove notes in
 * isHopping whether the link was still attached, then calls ComeLoose; the flag picks the high arc
 * until the landing clears it. A last link comes loose in OnUpdate, without a hop.
 */
using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>A link that comes off whole: it hops onto a piece and lies there, looking loose, until it is picked up.</summary>
public abstract class LoosePartView : TriggeredChainView, IPreCollectionMovable
{
    private const float HopSeconds = 0.45f;

    private bool isHopping;

    protected bool LooksLoose { get; private set; }

    protected override Flights Flights => new() { SwapsAlways = true };

    private LoosePartChain Part => (LoosePartChain)BaseElement;

    public bool Precollection() => Part.ShouldMove();

    public override float GetMovementTimeNeeded(float distance) => LooksLoose ? base.GetMovementTimeNeeded(distance) : HopSeconds;

    public override Vector3 GetMovementPosition(Vector3 startPos, Vector3 endPos, float progress) =>
        (isHopping ? Curve.HighArc : Curve.Straight).At(startPos, endPos, progress);

    protected override void UpdateLayout()
    {
        // Once loose, it must not get a link's drawing back from a later hit.
        if (!LooksLoose) base.UpdateLayout();
    }

    protected override bool IsShrinkingAllowed() => LooksLoose;

    /// <summary>The last link of a chain is loose where it stands.</summary>
    protected override void OnUpdate(bool isOnBoard)
    {
        base.OnUpdate(isOnBoard);
        if (IsInChain && Part.Type == Part.LoosePart) ComeLoose();
    }

    protected override void OnAwaitingMove()
    {
        // Read before ComeLoose sets LooksLoose; the other way round no link would ever hop.
        isHopping = !LooksLoose;
        ComeLoose();
    }

    protected override void OnMovementIsFinished()
    {
        if (isHopping) PlayAnimation(Traveller.Lands);
        isHopping = false;
    }

    private void ComeLoose()
    {
        // OnUpdate comes here again on each update while its condition holds, so repeats must do
        // nothing.
        if (LooksLoose) return;
        // Comes before LooksLoose is set, or UpdateLayout would be skipped for this hit.
        ShowHits();
        LooksLoose = true;
        Badge.Remove();
        Body!.Drawing = ElementLook.DrawingOf(new ElementKey(Part.LoosePart, ElementColor.None))!;
        (Body.Transform.LocalRotation, Body.Transform.LocalScale) = (0, new Vector3(ElementLook.Scale, ElementLook.Scale, 1));
        PlayAnimation("active");
    }
}
