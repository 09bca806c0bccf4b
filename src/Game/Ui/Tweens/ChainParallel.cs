using System.Collections;

namespace Noxa.Animation;

/// <summary>Animations that run together, perhaps each a moment after the one before. It ends with the last of them.</summary>
public sealed class ChainParallel : ChainAnimator
{
    private int ended;

    /// <summary>Seconds between two starts.</summary>
    public float Offset;

    public static ChainParallel Assign(SceneObject where) => where.Add<ChainParallel>();

    public ChainParallel Setup(List<IBaseAnimator> animations, float offset) => this.Animations(animations).SetOffset(offset);

    public ChainParallel SetOffset(float seconds)
    {
        Offset = seconds;
        return this;
    }

    public override void StartAnimation()
    {
        base.StartAnimation();
        if (AnimationList.Count == 0) FinishAnimation();
        else StartRoutine(StartMembers());
    }

    protected override void OnOneAnimEnd(SceneObject? anim)
    {
        // Ends are counted, not starts: chains and skeletal steps may end without ever having reported a start.
        if (++ended == AnimationList.Count) FinishAnimation();
    }

    private IEnumerator StartMembers()
    {
        foreach (var member in AnimationList.ToArray())
        {
            member.StartAnimation();
            member.Speed(TimeScale);
            if (Offset > 0) yield return Wait.Seconds(Offset / TimeScale);
        }
    }
}
