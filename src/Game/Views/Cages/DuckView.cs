namespace Noxa.Switcher.View;

/// <summary>Rises with the water of its tub, and leaps into another one when that runs over.</summary>
[ViewOf(ElementType.Duck)]
public sealed class DuckView : JumperView
{
    private ProgressAnimationController rise = null!;

    /// <summary>Where it swims.</summary>
    [NotCopied]
    public BathtubView? Tub { get; set; }

    public override void Furnish(ElementKey key)
    {
        base.Furnish(key);
        rise = ProgressAnimationController.PutOn(Body!);
    }

    /// <summary>It paddles while the water rises, and leaps or leaves only after that.</summary>
    public void Swim(float level, float duration)
    {
        PlayAnimation("active", duration: duration, applyScale: false);
        rise.MoveTo(level, duration * ViewAnimationScales.GlobalScale);
    }

    public override void ActivateByTip() => Swim(1, 0.5f);

    public override void ResetActivationByTip()
    {
        base.ResetActivationByTip();
        rise.Set(0);
    }

    protected override bool IsElementReadyToAnimateMovement() =>
        !rise.IsMoving && Tub?.IsReadyToLetGo() != false && base.IsElementReadyToAnimateMovement();

    protected override bool IsElementReadyToRemove() => !rise.IsMoving && base.IsElementReadyToRemove();

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        Tub = null;
    }

    protected override void Land()
    {
        base.Land();
        rise.MoveTo(0, 0.2f);
    }
}
