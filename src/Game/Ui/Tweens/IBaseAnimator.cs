namespace Noxa.Animation;

/// <summary>A step that chains can run.</summary>
public interface IBaseAnimator
{
    void StartAnimation();

    /// <summary>Jumps to the end.</summary>
    void FinishAnimation();

    void Speed(float timeScale);

    event BaseAnimator.AnimationEnd? OnAnimationEnd;

    event BaseAnimator.AnimationStart? OnAnimationStart;
}
