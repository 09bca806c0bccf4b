namespace Noxa.Engine;

/// <summary>
/// States and the ways between them, shared by all animators that follow it. The first state is where they begin. Parameters exist as
/// soon as a transition asks for them.
/// </summary>
public sealed class AnimatorPlan
{
    private readonly List<AnimatorState> states = [];

    public AnimatorPlan() => Anywhere = new AnimatorState(this, "", null);

    /// <summary>Transitions from here are open in every state, but lead nowhere when their state already plays.</summary>
    public AnimatorState Anywhere { get; }

    public IReadOnlyList<AnimatorState> States => states;

    internal Dictionary<string, bool> Parameters { get; } = [];

    public AnimatorState State(string name, Clip? clip = null)
    {
        var state = new AnimatorState(this, name, clip);
        states.Add(state);
        return state;
    }

    internal AnimatorState? Find(string name) => states.Find(state => state.Name == name);
}
