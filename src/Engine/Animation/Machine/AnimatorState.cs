namespace Noxa.Engine;

/// <summary>A state of an <see cref="AnimatorPlan"/>: what it plays and where it leads.</summary>
public sealed class AnimatorState
{
    private readonly AnimatorPlan plan;
    private readonly List<AnimatorTransition> transitions = [];
    private readonly List<StateBehaviour> behaviours = [];

    internal AnimatorState(AnimatorPlan plan, string name, Clip? clip) => (this.plan, Name, Clip) = (plan, name, clip);

    public string Name { get; }

    public string Tag { get; private set; } = "";

    /// <summary>What it plays, or null for a state of rest.</summary>
    public Clip? Clip { get; }

    internal List<AnimatorTransition> Transitions => transitions;

    internal IReadOnlyList<StateBehaviour> Behaviours => behaviours;

    public AnimatorState Tagged(string tag)
    {
        Tag = tag;
        return this;
    }

    public AnimatorState With(StateBehaviour behaviour)
    {
        behaviours.Add(behaviour);
        return this;
    }

    /// <summary>A way to another state; it is taken as soon as all that it asks for is so.</summary>
    public AnimatorTransition GoTo(AnimatorState target)
    {
        var transition = new AnimatorTransition(plan, target);
        transitions.Add(transition);
        return transition;
    }
}
