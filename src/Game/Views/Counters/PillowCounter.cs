/*
 * Counts up from 1 and shows the count as text that jumps to full size and then shrinks with each
 * increment. Furnish creates the text, so it has to run before OnInit, SetColor or Increment.
 * OnInit resets the count, and Update carries on the shrinking that Increment begins.
 */
using System.Globalization;
using System.Numerics;
using Noxa.Switcher;
using Noxa.Switcher.View;
using Noxa.Ui;

namespace Noxa;

/// <summary>A small number under a piece that stands for several on its way to a collector.</summary>
[ViewOf(ElementType.PillowCounter)]
public sealed class PillowCounter : ElementView
{
    public static readonly ElementKey Key = new(ElementType.PillowCounter, ElementColor.None);

    private const float LetterSize = 0.34f;

    /// <summary>What a pulse shrinks to.</summary>
    public float IncrementAnimationScale = 0.55f;

    public float IncrementAnimationTime = 1;

    private TextRenderer Counter = null!;
    private int counter = 1;
    /// <summary>
    /// Infinitely long ago means the pulse is over: the clamp in Pulse gives 1, so the text rests
    /// at its shrunk scale.
    /// </summary>
    private double pulseStart = double.NegativeInfinity;

    public int CurrentAmount() => counter;

    public void Increment()
    {
        // The first call shows 2, since the starting 1 is left blank.
        Counter.Text = (++counter).ToString(CultureInfo.InvariantCulture);
        pulseStart = Time.Now;
        Pulse();
    }

    public void SetColor(ElementColor color) => Counter.Style = Lettering.OnViolet with { Size = LetterSize, Color = Tints.Of(color) };

    public override void Furnish(ElementKey key)
    {
        Counter = SceneObject.Add<TextRenderer>();
        SceneObject.Add<ZOrdering>();
    }

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        (counter, pulseStart) = (1, double.NegativeInfinity);
        Counter.Text = "";
        Pulse();
    }

    protected override void Update()
    {
        // Idle once the shrunk scale is reached, until Increment sets it back to 1.
        if (Transform.LocalScale.X != IncrementAnimationScale) Pulse();
    }

    private void Pulse()
    {
        float part = (float)Math.Clamp((Time.Now - pulseStart) / IncrementAnimationTime, 0, 1);
        float scale = float.Lerp(1, IncrementAnimationScale, TweenHelper.EaseOutCubic(part));
        Transform.LocalScale = new Vector3(scale, scale, 1);
    }
}
