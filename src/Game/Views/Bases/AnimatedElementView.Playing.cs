namespace Noxa.Switcher.View;

/// <summary>Playing motions at the common speed of all views: durations and waits are shorter by the same factor.</summary>
public partial class AnimatedElementView
{
    private const float Speed = ViewAnimationScales.GlobalScale;
    private const string ShakeState = "ShakeAnimation";

    /// <summary>Plays a motion on a puppet at view speed.</summary>
    public static PuppetState PlayAnimation(Puppet puppet, string animName, int playTimes)
    {
        var state = puppet.Play(animName, playTimes);
        state.TimeScale = Speed;
        return state;
    }

    public static float ScaledDuration(float seconds) => seconds / Speed;

    public static float ScaledTotalTime(PuppetState state) => state.Duration / Speed;

    public static float ScaledDeltaTime() => Time.DeltaTime * Speed;

    public static Wait ScaledWaitForSeconds(float seconds) => Wait.Seconds(seconds / Speed);

    public static float ScaledShakeTime(Animator animator) => animator.ClipLength(ShakeState) / Speed;

    public static bool IsShaking(Animator animator) => animator.CurrentState?.Tag == ShakeState;

    /// <returns>How long it shakes; 0 when it can't or does so already.</returns>
    public static float ApplyShake(Animator? shakeAnimator, bool looped)
    {
        if (!shakeAnimator.IsAlive() || shakeAnimator.IsPlaying(ShakeState)) return 0;
        shakeAnimator.Enabled = true;
        shakeAnimator.Speed = Speed;
        shakeAnimator.SetBool("Loop", looped);
        shakeAnimator.SetTrigger("Shake");
        return ScaledShakeTime(shakeAnimator);
    }

    public static void StopShake(Animator? shakeAnimator)
    {
        if (shakeAnimator.IsAlive()) shakeAnimator.Rebind();
    }

    /// <summary>Plays a motion.</summary>
    /// <param name="animationName">Its name; one that the puppet doesn't know plays nothing.</param>
    /// <param name="clipToPlay">Heard in any case.</param>
    /// <param name="animationRepeatCount">How often; 0 without end, −1 as the motion says.</param>
    /// <param name="duration">Above 0: the motion lasts so long.</param>
    /// <param name="animationController">The puppet; the view's own by default.</param>
    /// <param name="applyScale">At view speed.</param>
    /// <param name="reversed">Backwards.</param>
    /// <returns>The motion's own length in seconds, shortened by the view speed; 0 when there is none.</returns>
    public float PlayAnimation(
        string animationName, AudioClip? clipToPlay = null, int animationRepeatCount = 1, float duration = -1,
        Puppet? animationController = null, bool applyScale = true, bool reversed = false)
    {
        if (clipToPlay is not null) PlayAudioClip(clipToPlay);
        var puppet = animationController ?? Body;
        if (!puppet.IsAlive() || !puppet.Has(animationName)) return 0;
        var state = puppet.Play(animationName, animationRepeatCount);
        float scale = duration > 0 ? state.Duration / duration : 1;
        if (reversed) scale = -scale;
        state.TimeScale = applyScale ? scale * Speed : scale;
        return applyScale ? state.Duration / Speed : state.Duration;
    }

    public float AnimationDuration(string animationName, Puppet? controller = null) =>
        (controller ?? Body)?.DurationOf(animationName) / Speed ?? 0;

    public AudioClip? GetSoundForAnimation(string animationName) => SoundsForAnimations.GetValueOrDefault(animationName);

    /// <summary>Jumps to the end of a motion that is still playing.</summary>
    public void FinalizeAnimation(PuppetState lastAnimationState)
    {
        if (Body is { IsPlaying: true } puppet) puppet.Advance(lastAnimationState.Duration - lastAnimationState.Time);
    }
}
