namespace Noxa.Switcher.View;

/// <summary>Rises with the water of its tub, and leaps into another one when that runs over.</summary>
[ViewOf(ElementType.Duck)]
public sealed class DuckView : JumperView
{
    private ProgressAnimationController rise = null!;
    private Bathtub? tub;

    public override void Furnish(ElementKey key)
    {
        base.Furnish(key);
        rise = ProgressAnimationController.PutOn(Body!);
    }

    /// <summary>It paddles while the water rises, and leaps or leaves only after that.</summary>
    public void Swim(float duration)
    {
        PlayAnimation("active", duration: duration, applyScale: false);
        float level = tub is { NeededTriggerCount: > 0 } ? (float)tub.CurrentTriggerCount / tub.NeededTriggerCount : 1;
        rise.MoveTo(level, duration * ViewAnimationScales.GlobalScale);
    }

    public override void ActivateByTip() => Swim(0.5f);

    public override void ResetActivationByTip()
    {
        base.ResetActivationByTip();
        rise.Set(0);
    }

    protected override bool IsElementReadyToAnimateMovement() => !rise.IsMoving && base.IsElementReadyToAnimateMovement();

    protected override bool IsElementReadyToRemove() => !rise.IsMoving && base.IsElementReadyToRemove();

    protected override void OnUpdate(bool isOnBoard)
    {
        tub ??= ((Duck)BaseElement).GetCurrentCage() as Bathtub;
        base.OnUpdate(isOnBoard);
    }

    protected override void Land()
    {
        base.Land();
        tub = null;
        rise.MoveTo(0, 0.2f);
    }
}
