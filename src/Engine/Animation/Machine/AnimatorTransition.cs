namespace Noxa.Engine;

public sealed class AnimatorTransition
{
    private readonly AnimatorPlan plan;
    private readonly List<(string Parameter, float Wanted, int Comparison)> conditions = [];
    private readonly List<string> triggers = [];
    private bool waitsForEnd;

    internal AnimatorTransition(AnimatorPlan plan, AnimatorState target) => (this.plan, Target) = (plan, target);

    internal AnimatorState Target { get; }

    /// <summary>Seconds in which the old state's values give way.</summary>
    internal float BlendSeconds { get; private set; }

    public AnimatorTransition When(string flag) => Ask(flag, 1, 0);

    public AnimatorTransition Unless(string flag) => Ask(flag, 0, 0);

    public AnimatorTransition WhenAbove(string number, float limit) => Ask(number, limit, 1);

    public AnimatorTransition WhenBelow(string number, float limit) => Ask(number, limit, -1);

    /// <summary>Taken once for every time that the trigger is set.</summary>
    public AnimatorTransition On(string trigger)
    {
        plan.Parameters.TryAdd(trigger, 0);
        triggers.Add(trigger);
        return this;
    }

    /// <summary>Waits for the clip's end, or for the end of the round in which a looping clip is.</summary>
    public AnimatorTransition AtEnd()
    {
        waitsForEnd = true;
        return this;
    }

    public AnimatorTransition Blend(float seconds)
    {
        BlendSeconds = seconds;
        return this;
    }

    /// <param name="values">The parameters; triggers that open the way are used up.</param>
    /// <param name="roundEnded">Whether the clip came to its end in this step.</param>
    internal bool IsOpen(Dictionary<string, float> values, bool roundEnded)
    {
        if (waitsForEnd && !roundEnded) return false;
        foreach (var (parameter, wanted, comparison) in conditions)
            if (values[parameter].CompareTo(wanted) != comparison) return false;
        foreach (string trigger in triggers)
            if (values[trigger] == 0) return false;
        foreach (string trigger in triggers) values[trigger] = 0;
        return true;
    }

    private AnimatorTransition Ask(string parameter, float wanted, int comparison)
    {
        plan.Parameters.TryAdd(parameter, 0);
        conditions.Add((parameter, wanted, comparison));
        return this;
    }
}
