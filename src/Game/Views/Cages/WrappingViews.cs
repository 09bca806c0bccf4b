using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>What a generator sets down on its own cell, to be collected from there as soon as it has landed.</summary>
public abstract class WrappingView : CoverView
{
    protected override bool HasMoreToShow => IsAway;

    /// <summary>While it waits to be made, its generator must be able to go on.</summary>
    public override bool IsUpdating => IsLocked;

    protected void SetSize(float size) => Transform.LocalScale = new Vector3(size, size, 1);
}

[ViewOf(ElementType.Banana)]
public sealed class BananaView : WrappingView;

[ViewOf(ElementType.CakeJellyBall)]
public sealed class CakeJellyBallView : WrappingView;

[ViewOf(ElementType.Ball)]
public sealed class BallView : WrappingView
{
    protected override Flights Flights => new() { Gather = Curve.HighArc };
}

/// <summary>Small in its keeper's drawing, and largest at the top of its flight to the next one.</summary>
/// <param name="kept">Its size at either end.</param>
public abstract class KeptView(float kept) : WrappingView
{
    internal override float SpawnScale => kept;

    protected override Flights Flights => new() { Gather = Curve.HighArc };

    public override Vector3 GetMovementPositionForGatherInto(Vector3 startPos, Vector3 endPos, float progress)
    {
        SetSize(float.Lerp(1, kept, Math.Min(Math.Abs(2 * progress - 1), 1)));
        return base.GetMovementPositionForGatherInto(startPos, endPos, progress);
    }
}

[ViewOf(ElementType.Books)]
public sealed class BooksView() : KeptView(0.65f)
{
    public override float GetCollectTimeNeeded(float distance) =>
        Math.Max(ScaledDuration(0.5f), Curve.HighArc.LeastSeconds(distance));
}

[ViewOf(ElementType.SealBall)]
public sealed class SealBallView() : KeptView(0.45f);

/// <summary>Small in the barrel, it grows as it comes nearer.</summary>
[ViewOf(ElementType.CannonBall)]
public sealed class CannonBallView : WrappingView
{
    private const float InBarrel = 0.36f, AtTarget = 1.4f;

    internal override float SpawnScale => InBarrel;

    protected override Flights Flights => new() { Gather = Curve.Straight };

    public override float GetCollectTimeNeeded(float distance) => 0.5f;

    public override Vector3 GetMovementPositionForGatherInto(Vector3 startPos, Vector3 endPos, float progress)
    {
        SetSize(float.Lerp(BaseElement.WasCreatedFromGenerator ? InBarrel : 1, AtTarget, Math.Min(progress, 1)));
        return base.GetMovementPositionForGatherInto(startPos, endPos, progress);
    }
}

/// <summary>Takes the place of the dart that gold has stopped.</summary>
[ViewOf(ElementType.DartCollectible)]
public sealed class DartCollectibleView : WrappingView
{
    /// <summary>The dart is only made clear: it still has to tell the board that it may go.</summary>
    protected override void OnSetElementInCage(ElementView elementView)
    {
        if (elementView is AnimatedElementView { BaseElement: Dart, Body: { } dart }) dart.Color = Color.White.WithAlpha(0);
    }
}

[ViewOf(ElementType.CoffeeCup)]
public sealed class CoffeeCupView : WrappingView
{
    protected override Flights Flights => new() { SpawnOffset = new(0, -0.4f) };

    public override Vector3 GetSpawnEndOffset() => GetSpawnStartOffset();
}

[ViewOf(ElementType.FlourSack)]
public sealed class FlourSackView : WrappingView
{
    protected override Flights Flights => new() { SpawnOffset = new(-0.04f, -0.64f) };

    public override Vector3 GetSpawnEndOffset() => GetSpawnStartOffset();
}

/// <summary>Spurts out of its carton head first, and turns over on its way into the machine.</summary>
[ViewOf(ElementType.IceCreamMilkDrop)]
public sealed class IceCreamMilkDropView : WrappingView
{
    protected override Flights Flights => new() { SpawnScale = 0.3f, Gather = Curve.HighArc };

    public override Vector3 GetSpawnEndOffset() => new(-0.19f, 0.57f, 0);

    public override Vector3 GetMovementPositionForGatherInto(Vector3 startPos, Vector3 endPos, float progress)
    {
        if (BaseElement.WasCreatedFromGenerator) Body!.Transform.LocalRotation = float.Lerp(180, endPos.X < startPos.X ? 0 : 360, progress);
        return base.GetMovementPositionForGatherInto(startPos, endPos, progress);
    }

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        Body!.Transform.LocalRotation = element.WasCreatedFromGenerator ? 180 : 0;
    }

    protected override void OnWillBeRemoved(RemovalType removalType)
    {
        if (removalType == RemovalType.CollectedToHUD) Body!.Transform.LocalRotation = 0;
        base.OnWillBeRemoved(removalType);
    }
}
