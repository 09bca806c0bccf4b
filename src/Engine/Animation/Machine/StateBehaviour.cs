namespace Noxa.Engine;

/// <summary>Called when an animator comes into a state and leaves it. One instance serves all animators of a plan.</summary>
public abstract class StateBehaviour
{
    public virtual void OnEnter(Animator animator)
    {
    }

    public virtual void OnExit(Animator animator)
    {
    }
}
