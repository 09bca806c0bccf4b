/*
 * Turns a count of finished steps into a value between Min and Max, and shows it as the fill's
 * horizontal scale and as a percentage. Proceed moves on by one step; it and the setters of Min
 * and Max redraw through UpdateFill. Steps is a plain field, so a change to it shows only at the
 * next redraw.
 */
using System.Globalization;

namespace Noxa;

/// <summary>A bar that fills in steps.</summary>
public sealed class ProgressBar : Component
{
    private float min;
    private float max = 1;
    private int CurrentStep;

    public int Steps = 1;

    /// <summary>Its width shows the value.</summary>
    public SceneObject? Fill;

    public Text? PercentText;

    public float Min
    {
        get => min;
        set
        {
            min = value;
            UpdateFill();
        }
    }

    public float Max
    {
        get => max;
        set
        {
            max = value;
            UpdateFill();
        }
    }

    /// <summary>
    /// The cast keeps the division from being done in whole numbers: step 1 of 4 between 0 and 1
    /// gives 0.25, not 0.
    /// </summary>
    private float Value => min + (float)CurrentStep / Steps * (max - min);

    public void Proceed()
    {
        if (CurrentStep >= Steps) return;
        CurrentStep++;
        UpdateFill();
    }

    public void UpdateFill()
    {
        if (Fill.IsAlive()) Fill.Transform.LocalScale = Fill.Transform.LocalScale with { X = Value };
        if (PercentText.IsAlive()) PercentText.Value = string.Create(CultureInfo.InvariantCulture, $"{(int)(Value * 100)}%");
    }

    protected override void Awake() => UpdateFill();
}
