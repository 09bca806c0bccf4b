namespace Noxa.StateFlow;

/// <summary>Switches an animator off when it reaches this state.</summary>
public sealed class DisableAnimator : StateBehaviour
{
    /// <summary>First puts back everything that the animator has moved.</summary>
    public bool CanBeRebinded = true;

    public override void OnEnter(Animator animator)
    {
        if (CanBeRebinded) animator.Rebind();
        animator.Enabled = false;
    }
}
