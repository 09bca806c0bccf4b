namespace Noxa.Engine;

public sealed class AnimatorTransition
{
    private readonly AnimatorPlan plan;
    private readonly List<(string Flag, bool Wanted)> conditions = [];
    private readonly List<string> triggers = [];
    private bool waitsForEnd;

    internal AnimatorTransition(AnimatorPlan plan, AnimatorState target) => (this.plan, Target) = (plan, target);

    internal AnimatorState Target { get; }

    public AnimatorTransition When(string flag) => Ask(flag, wanted: true);

    public AnimatorTransition Unless(string flag) => Ask(flag, wanted: false);

    /// <summary>Taken once for every time that the trigger is set.</summary>
    public AnimatorTransition On(string trigger)
    {
        plan.Parameters.TryAdd(trigger, false);
        triggers.Add(trigger);
        return this;
    }

    /// <summary>Waits for the clip's end, or for the end of the round in which a looping clip is.</summary>
    public AnimatorTransition AtEnd()
    {
        waitsForEnd = true;
        return this;
    }

    /// <param name="values">The parameters; triggers that open the way are used up.</param>
    /// <param name="roundEnded">Whether the clip came to its end in this step.</param>
    internal bool IsOpen(Dictionary<string, bool> values, bool roundEnded)
    {
        if (waitsForEnd && !roundEnded) return false;
        foreach (var (flag, wanted) in conditions)
            if (values[flag] != wanted) return false;
        foreach (string trigger in triggers)
            if (!values[trigger]) return false;
        foreach (string trigger in triggers) values[trigger] = false;
        return true;
    }

    private AnimatorTransition Ask(string flag, bool wanted)
    {
        plan.Parameters.TryAdd(flag, false);
        conditions.Add((flag, wanted));
        return this;
    }
}
