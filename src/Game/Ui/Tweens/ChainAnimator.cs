/*
 * Listens to the members of a list and leaves running them to subclasses. StartAnimation only
 * subscribes: without a call to the base the state never becomes Start, so the inherited clock
 * stays idle and the chain raises no start event. OnDestroy takes the subscriptions back.
 */
namespace Noxa.Animation;

/// <summary>Runs other animations. It reports no object of its own.</summary>
public abstract class ChainAnimator : BaseAnimator
{
    public List<IBaseAnimator> AnimationList = [];

    public override void StartAnimation()
    {
        foreach (var member in AnimationList)
        {
            // Only members in the list at this moment are heard, so fill it before the start.
            member.OnAnimationEnd += OnOneAnimEnd;
            member.OnAnimationStart += OnOneAnimStart;
        }
    }

    public override void Speed(float timeScale)
    {
        foreach (var member in AnimationList) member.Speed(timeScale);
        base.Speed(timeScale);
    }

    protected virtual void OnOneAnimStart(SceneObject? anim)
    {
    }

    protected virtual void OnOneAnimEnd(SceneObject? anim)
    {
    }

    protected override void OnDestroy()
    {
        foreach (var member in AnimationList)
        {
            member.OnAnimationEnd -= OnOneAnimEnd;
            member.OnAnimationStart -= OnOneAnimStart;
        }
        base.OnDestroy();
    }
}
