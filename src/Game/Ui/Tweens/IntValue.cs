/*
 * Counts an integer from startValue to endValue and writes each number to a text. Two clocks run
 * side by side: a routine begun in OnStart changes the number, while the inherited progress only
 * decides when the animation ends. OnEnd stops a routine that is still running and leaves endValue
 * showing. Without a Text, Value counts all the same.
 */
using System.Collections;
using System.Globalization;

namespace Noxa.Animation;

/// <summary>Counts a number in a text up or down.</summary>
public sealed class IntValue : BaseAnimator
{
    private int startValue, endValue;
    private float stepDuration = 1;
    private DurationType Type = DurationType.Time;
    private Routine? CurrentAnimation;

    public delegate string ValueToString(int value);

    public enum DurationType
    {
        /// <summary>Each number stays for a while.</summary>
        Step,

        /// <summary>All of it takes a time: quick at first, then slower.</summary>
        Time,
    }

    public Text? Label;

    public ValueToString Stringifier = value => value.ToString(CultureInfo.InvariantCulture);

    [NotCopied]
    public int Value { get; private set; }

    public static IntValue Assign(SceneObject where) => where.Add<IntValue>().Field(where);

    public IntValue Field(SceneObject text)
    {
        Label = text.GetComponent<Text>();
        return this;
    }

    public IntValue From(int value)
    {
        startValue = value;
        return this;
    }

    public IntValue To(int value)
    {
        endValue = value;
        return this;
    }

    public IntValue Setup(int from, int to) => From(from).To(to);

    /// <param name="value">Seconds for each number.</param>
    public IntValue Step(float value)
    {
        Type = DurationType.Step;
        // Zero or less still selects this mode but keeps the earlier step duration.
        if (value > 0) stepDuration = value;
        return this;
    }

    /// <param name="value">Seconds for all.</param>
    public IntValue InTime(int value)
    {
        Type = DurationType.Time;
        if (value > 0) Duration = value;
        return this;
    }

    public void ValueToTextField(int value)
    {
        if (Label.IsAlive()) Label.Value = Stringifier(value);
    }

    /// <summary>Ends a running count at its last number.</summary>
    public void EndCurrentAnim()
    {
        // Does nothing when no count is running. Only the counting ends here; OnAnimationEnd still
        // waits for the inherited clock or for FinishAnimation.
        if (CurrentAnimation is not { } running) return;
        CurrentAnimation = null;
        Show(endValue);
        // Comes last, since the routine itself may be the caller.
        running.Stop();
    }

    protected internal override void OnStart(SceneObject? instance)
    {
        // Makes the inherited clock match the steps: from 3 to 5 at 0.5 seconds each gives 1
        // second.
        if (Type == DurationType.Step) Duration = stepDuration * Math.Abs(endValue - startValue);
        Value = startValue;
        CurrentAnimation = StartRoutine(Type == DurationType.Step ? CountSteps() : CountInTime());
    }

    // The last number may still be missing when the time is over.
    protected internal override void OnEnd(SceneObject? instance)
    {
        EndCurrentAnim();
        Show(endValue);
    }

    private IEnumerator CountSteps()
    {
        while (Value != endValue)
        {
            // Goes one number towards the end, up or down. From 3 to 5 it shows 4 at once, 5 after
            // one step, and then waits once more.
            Show(Value + Math.Sign(endValue - Value));
            yield return Wait.Seconds(stepDuration);
        }
        EndCurrentAnim();
    }

    private IEnumerator CountInTime()
    {
        for (float passed = 0; passed < Duration;)
        {
            passed += Time.DeltaTime;
            // Value is the number last shown, not the start, so each frame covers a share of what
            // remains. From 0 to 100 in 1 second, frames of 0.25 show 25, 62, 90 and 100; the cast
            // drops the fraction.
            Show((int)(Value + (endValue - Value) * Math.Clamp(passed / Duration, 0, 1)));
            yield return null;
        }
        EndCurrentAnim();
    }

    private void Show(int value)
    {
        Value = value;
        ValueToTextField(value);
    }
}
