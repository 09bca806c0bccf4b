/*
 * Runs the members of a list in order, moved on by their ends instead of by time. StartAnimation
 * runs the first; each end raises the index and runs the next, until the index passes the list and
 * the chain finishes.
 */
namespace Noxa.Animation;

/// <summary>One animation after the other; each begins in the frame in which the one before ends.</summary>
public sealed class ChainSerial : ChainAnimator
{
    private int current;

    [NotCopied]
    public IBaseAnimator? CurrentAnimation { get; private set; }

    public static ChainSerial Assign(SceneObject where) => where.Add<ChainSerial>();

    public ChainSerial Setup(List<IBaseAnimator> animations) => this.Animations(animations);

    public override void StartAnimation()
    {
        // Subscribing comes first: a member may end inside its own StartAnimation, as a
        // SkeletonAnimator without its motion does, and that end has to be heard.
        base.StartAnimation();
        RunCurrent();
    }

    protected override void OnOneAnimEnd(SceneObject? anim)
    {
        current++;
        RunCurrent();
    }

    protected override void UpdateAnimation()
    {
    }

    private void RunCurrent()
    {
        // An empty list ends here at once, since 0 >= 0.
        if (current >= AnimationList.Count)
        {
            FinishAnimation();
            return;
        }
        CurrentAnimation = AnimationList[current];
        CurrentAnimation.Speed(TimeScale);
        CurrentAnimation.StartAnimation();
    }
}
