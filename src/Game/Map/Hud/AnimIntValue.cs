using System.Collections;

namespace Noxa;

/// <summary>
/// A number that walks to another one. It is copied whenever it is passed on: a walk under way keeps the goal and the listeners that it
/// began with.
/// </summary>
public struct AnimIntValue
{
    public delegate void ActualValueChanger(int value);

    public delegate void AnimationFinisher();

    /// <summary>Length of a long walk in seconds.</summary>
    public const float UPDATE_TOTAL_TIME = 1;

    /// <summary>Seconds between the steps of a short one.</summary>
    public const float UPDATE_STEP_TIME = 0.05f;

    public int Target;

    /// <summary>What is shown now.</summary>
    public int Actual;

    public event ActualValueChanger? OnValueChange;

    public event AnimationFinisher? OnFinish;

    public readonly int Diff => Target - Actual;

    public void UpdateTarget(ModifiedIntValue modValue) => Target = modValue.GetTargetValue();

    public void SetActualFromTarget()
    {
        Actual = Target;
        OnValueChange?.Invoke(Target);
    }

    public readonly void EndAnim() => OnFinish?.Invoke();

    /// <summary>One by one.</summary>
    public readonly IEnumerator UpdateInSteps(float stepTime) => WalkInSteps(this, stepTime);

    /// <summary>Evenly, however far it is.</summary>
    public readonly IEnumerator UpdateInTime(float inTime) => WalkInTime(this, inTime);

    private static IEnumerator WalkInSteps(AnimIntValue value, float stepTime)
    {
        while (value.Diff != 0)
        {
            value.Actual += Math.Sign(value.Diff);
            value.OnValueChange?.Invoke(value.Actual);
            yield return Wait.Seconds(stepTime);
        }
        value.OnValueChange?.Invoke(value.Actual);
        value.EndAnim();
    }

    private static IEnumerator WalkInTime(AnimIntValue value, float inTime)
    {
        int start = value.Actual;
        for (float elapsed = Time.DeltaTime; elapsed < inTime; elapsed += Time.DeltaTime)
        {
            int next = (int)(start + (value.Target - start) * (elapsed / inTime));
            if (next != value.Actual) value.OnValueChange?.Invoke(value.Actual = next);
            yield return null;
        }
        value.SetActualFromTarget();
        value.EndAnim();
    }
}
