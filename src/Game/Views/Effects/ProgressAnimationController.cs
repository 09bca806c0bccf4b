using System.Collections;

namespace Noxa.Switcher.View;

/// <summary>A gauge: it leads a motion of its puppet to a share of its length.</summary>
public sealed class ProgressAnimationController : Component
{
    public Puppet AnimationController = null!;

    public PuppetState GetLastAnimationState() => AnimationController.LastState;

    /// <summary>Shows the beginning of a motion and holds it.</summary>
    /// <param name="animName">Null for the first one.</param>
    public void PlayAndStopAnim(string? animName = null)
    {
        var state = animName is null ? AnimationController.Play() : AnimationController.Play(animName, 1);
        state.Stop();
        state.Time = 0;
    }

    /// <param name="duration">Seconds; NaN moves as fast as the motion is written.</param>
    /// <param name="maxDuration">At most so long; NaN for no limit.</param>
    public IEnumerator Animate(float ratio, float duration = float.NaN, float maxDuration = float.NaN)
    {
        var state = GetLastAnimationState();
        float start = state.Time, wanted = ratio * state.Duration;
        if (float.IsNaN(duration)) duration = Math.Abs(wanted - start);
        if (duration > maxDuration) duration = maxDuration;
        for (float elapsed = 0; elapsed < duration;)
        {
            elapsed += AnimatedElementView.ScaledDeltaTime();
            state.Time = float.Lerp(start, wanted, Math.Clamp(elapsed / duration, 0, 1));
            yield return null;
        }
    }

    protected override void Start() => PlayAndStopAnim();
}
