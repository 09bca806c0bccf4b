using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>A key that is worn down or filled by hits; it has turned when the last of them has been shown.</summary>
public abstract class StagedKeyView : StagedView, IKeyView
{
    public bool IsNotified { get; set; }

    public bool IsUnlocked() => ShownHits >= NeededHits && !IsAnimating;
}

/// <summary>Each match beside it cracks the ice around it.</summary>
[ViewOf(ElementType.FrozenStar)]
public sealed class FrozenStarView : StagedKeyView
{
    protected override int Hits => ((FrozenStar)BaseElement).TriggerCount;

    protected override int NeededHits => 3;

    protected override bool ShakesWhenHit => true;
}

/// <summary>Opens its lock by its own hits, and leaves when that lock has been seen to open.</summary>
public abstract class MutualKeyView : StagedKeyView, ILockView
{
    public Keyhole Keyhole { get; } = new();

    protected override int Hits => (int)((MutualKey)BaseElement).TriggerCount.Current;

    protected override int NeededHits => (int)((MutualKey)BaseElement).TriggerCount.Needed;

    protected override bool IsElementReadyToAnimateMovement() => base.IsElementReadyToAnimateMovement() && Keyhole.IsClear;

    protected override bool IsElementReadyToRemove() => base.IsElementReadyToRemove() && Keyhole.IsClear;
}

/// <summary>Its needle goes on by a quarter with each hit, and lights the mark that it reaches.</summary>
[ViewOf(ElementType.Compass)]
public sealed class CompassView : MutualKeyView
{
    private ProgressAnimationController needle = null!;

    protected override bool ShakesWhenHit => true;

    public override void Furnish(ElementKey key)
    {
        base.Furnish(key);
        needle = ProgressAnimationController.PutOn(Body!);
    }

    protected override void ShowStage(float seconds)
    {
        base.ShowStage(seconds);
        needle.MoveTo((float)ShownHits / NeededHits, seconds);
    }
}

[ViewOf(ElementType.FuturisticPanel)]
public sealed class FuturisticPanelView : MutualKeyView
{
    protected override bool WaitsForGold => true;
}

[ViewOf(ElementType.Blackberry)]
public sealed class BlackberryView : AnimatedElementView, IKeyView
{
    private const float Tilt = 45;

    public bool IsNotified { get; set; }

    protected override Flights Flights => new() { Gather = Curve.HighArc, SwapsAlways = true };

    public bool IsUnlocked() => BaseElement.CanBeRemoved();

    public override float GetCollectTimeNeeded(float distance) => ScaledDuration(1);

    public override Vector3 GetMovementPositionForGatherInto(Vector3 startPos, Vector3 endPos, float progress)
    {
        Transform.LocalRotation = Tilt * progress;
        return base.GetMovementPositionForGatherInto(startPos, endPos, progress);
    }
}
