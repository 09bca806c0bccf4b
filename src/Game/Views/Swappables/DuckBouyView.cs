/*
 * Shows a buoy that carries a piece and swaps it for another in two halves of equal length.
 * ElementInCageWillBeReplaced shrinks the old piece and sets changedAt,
 * IsReadyToReplaceElementInCage holds the exchange back until the first half is over, and
 * ElementInCageReplaced lets the new piece grow.
 */
using System.Numerics;
using Noxa.Assets;

namespace Noxa.Switcher.View;

/// <summary>Swims on with a piece in its ring. A matched piece sinks away, and a new one comes up.</summary>
[ViewOf(ElementType.DuckBouy)]
public sealed class DuckBouyView : CoverView, IDynamicCage, IWindow
{
    private const float InRing = 0.81f, ChangeSeconds = 0.25f;

    private int shownMatches;
    private double changedAt;

    protected override Holding Holds => new() { Carries = true, Size = InRing };

    protected override bool HasMoreToShow => Time.Now < changedAt;

    private DuckBouy Buoy => (DuckBouy)BaseElement;

    public override bool IsTransparent() => true;

    public override bool ShouldSetElementInCageAfterMove() => false;

    public void ElementInCageWillBeReplaced()
    {
        if (ElementInCage is not { } piece) return;
        PlayAnimation("change", AudioClip.Named(Sounds.Splash));
        piece.Shrink(Vector2.Zero, ChangeSeconds);
        // At an unscaled 0.25 seconds, the exchange may happen after 0.25 and HasMoreToShow stays
        // true until 0.5. An empty ring returns earlier and sets no new wait.
        changedAt = Time.Now + 2 * ScaledDuration(ChangeSeconds);
    }

    public bool IsReadyToReplaceElementInCage() => Time.Now >= changedAt - ScaledDuration(ChangeSeconds);

    public void ElementInCageReplaced()
    {
        if (ElementInCage is not { } piece) return;
        // No width or height but a depth of 1, so the new piece starts unseen and grows to the
        // 0.81 of the ring.
        piece.Transform.LocalScale = Vector3.UnitZ;
        piece.Transform.LocalPosition = default;
        piece.Shrink(new Vector2(InRing), ChangeSeconds);
    }

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        // It is drawn looking to the left.
        Body!.FlipX = Buoy.Direction != Direction.Left;
        Badge.Point(Buoy.Direction);
    }

    protected override void OnUpdate(bool isOnBoard)
    {
        if (Buoy.MatchedCount != shownMatches)
        {
            shownMatches = Buoy.MatchedCount;
            SoundHit();
            PlayAnimation("active");
        }
        base.OnUpdate(isOnBoard);
    }

    protected override void OnSwapStarted() => PlayAnimation("move");
}
