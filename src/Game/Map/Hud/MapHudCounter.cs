namespace Noxa;

/// <summary>Shows a number of the player's on the text beside it, and counts to each new value.</summary>
public abstract class MapHudCounter : Component
{
    protected MapUiController.HudElementType ElementType { get; set; } = MapUiController.HudElementType.Invalid;

    protected Text? Text { get; set; }

    protected ModifiedIntValue ModValue { get; set; } = null!;

    protected AnimIntValue AnimValue;

    /// <summary>What the text says; nothing when it says something else.</summary>
    protected int? ShownValue { get; set; }

    protected Routine? CurrentAnimation { get; set; }

    public void SetTextInstant() => AnimValue.SetActualFromTarget();

    protected override void OnEnable()
    {
        (Text, ShownValue) = (GetComponent<Text>(), null);
        MapUiController.OnModifiersUpdated += OnModifiersChanged;
        AnimValue.OnValueChange += ValueToTextField;
        AnimValue.OnFinish += CatchUp;
        ModValue.UpdateModifiers(ElementType);
        UpdateTargetValue();
        AnimValue.SetActualFromTarget();
        EndCurrentAnim();
    }

    protected override void OnDisable()
    {
        MapUiController.OnModifiersUpdated -= OnModifiersChanged;
        AnimValue.OnValueChange -= ValueToTextField;
        AnimValue.OnFinish -= CatchUp;
    }

    protected virtual void OnModifiersChanged()
    {
        ModValue.UpdateModifiers(ElementType);
        UpdateText();
    }

    protected virtual void UpdateText()
    {
        UpdateTargetValue();
        RunChangeTextAnimation();
    }

    protected virtual void UpdateTargetValue() => AnimValue.Target = ModValue.GetTargetValue();

    protected virtual void ValueToTextField(int value)
    {
        AnimValue.Actual = Math.Max(value, 0);
        // Some counters ask in each frame: only another number is worth a text.
        if (AnimValue.Actual == ShownValue || !Text.IsAlive()) return;
        ShownValue = AnimValue.Actual;
        Text.Value = ModValue.StringFromValue(AnimValue.Actual);
    }

    /// <summary>Nothing when a count is under way.</summary>
    protected virtual void RunChangeTextAnimation()
    {
        if (AnimValue.Diff == 0 || CurrentAnimation is not null) return;
        bool isFar = AnimIntValue.UPDATE_TOTAL_TIME / Math.Abs(AnimValue.Diff) <= AnimIntValue.UPDATE_STEP_TIME;
        Animate(isFar ? AnimValue.UpdateInTime(AnimIntValue.UPDATE_TOTAL_TIME) : AnimValue.UpdateInSteps(AnimIntValue.UPDATE_STEP_TIME));
    }

    protected void Animate(System.Collections.IEnumerator count)
    {
        var running = StartRoutine(count);
        if (!running.IsDone) CurrentAnimation = running;
    }

    protected void EndCurrentAnim()
    {
        CurrentAnimation?.Stop();
        CurrentAnimation = null;
    }

    /// <summary>The number may have changed again while it was counted.</summary>
    private void CatchUp()
    {
        CurrentAnimation = null;
        if (Math.Max(AnimValue.Target, 0) != AnimValue.Actual) RunChangeTextAnimation();
    }
}
