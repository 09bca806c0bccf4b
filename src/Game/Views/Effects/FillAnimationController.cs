using System.Collections;

namespace Noxa.Switcher.View;

/// <summary>A container that fills step by step: each one advances the puppet's first motion by an equal share.</summary>
public sealed class FillAnimationController : Component
{
    public Puppet AnimationController = null!;

    private float oneStepDuration;

    /// <param name="count">How many steps fill it.</param>
    public void SetupStep(int count)
    {
        oneStepDuration = AnimatedElementView.ScaledTotalTime(AnimationController.Play()) / count;
        AnimationController.TimeScale = 0;
    }

    public IEnumerator Animate()
    {
        AnimationController.TimeScale = ViewAnimationScales.GlobalScale;
        yield return Wait.Seconds(oneStepDuration);
        AnimationController.TimeScale = 0;
    }

    /// <summary>Empty again.</summary>
    public void Reset() => AnimationController.LastState.Time = 0;
}
