/*
 * Adapts a motion of a Puppet to the interface that chains run. StartAnimation subscribes to the
 * figure and plays the motion; its completion leads through End to FinishAnimation, which
 * unsubscribes and raises the end. A missing figure or motion goes straight to FinishAnimation, so
 * a chain does not wait for it.
 */
namespace Noxa.Animation;

/// <summary>Plays a motion of a figure as a step of a chain.</summary>
public sealed class SkeletonAnimator : IBaseAnimator
{
    private Puppet? Armature;
    private string animationName = "";
    private AudioClip? clipToPlay;
    private PuppetState state = PuppetState.None;

    public event BaseAnimator.AnimationEnd? OnAnimationEnd;

    public event BaseAnimator.AnimationStart? OnAnimationStart;

    public static SkeletonAnimator Assign() => new();

    public SkeletonAnimator Setup(Puppet? armature, string animName, AudioClip? clip = null)
    {
        (Armature, animationName, clipToPlay) = (armature, animName, clip);
        return this;
    }

    public void StartAnimation()
    {
        if (Armature.IsAlive() && Armature.Has(animationName))
        {
            Armature.Started += Begin;
            Armature.Completed += End;
            if (SoundController.instance.IsAlive()) SoundController.instance.PlaySound(clipToPlay, loop: false);
            state = Armature.Play(animationName);
        }
        else FinishAnimation();
    }

    public void FinishAnimation()
    {
        try
        {
            if (Armature is not null)
            {
                // Unsubscribed before the stop, so a Completed raised by Stop could not lead back
                // in here.
                Armature.Started -= Begin;
                Armature.Completed -= End;
            }
            state.Stop();
            // Inside the try as well: an exception from a listener is logged and does not reach
            // the caller.
            OnAnimationEnd?.Invoke(Armature.IsAlive() ? Armature.SceneObject : null);
        }
        catch (Exception error)
        {
            Logger.LogWarning($"Can't finish animation! Error: {error}");
        }
    }

    public void Speed(float timeScale)
    {
        if (Armature.IsAlive()) Armature.TimeScale = timeScale;
    }

    private void Begin(PuppetState begun)
    {
        // The events belong to the figure, so other motions are told apart by comparing the state.
        if (begun == state && Armature.IsAlive()) OnAnimationStart?.Invoke(Armature.SceneObject);
    }

    private void End(PuppetState ended)
    {
        if (ended == state) FinishAnimation();
    }
}
