/*
 * Shows keys that fill up with gold, and drinks among them that are poured out at their goal.
 * ShowStage moves the gauge to the share of hits shown, and a tip can preview a third of it. For a
 * drink, OnWillBeRemovedToCollector decides whether it is served, and IsReadyToFinishMovement then
 * holds the end of the flight until it is empty.
 */
using System.Numerics;
using Noxa.Assets;

namespace Noxa.Switcher.View;

/// <summary>Fills by a share with each gold tile.</summary>
public abstract class FilledKeyView : StagedKeyView
{
    private const float FillSeconds = 0.5f;

    protected ProgressAnimationController Gauge { get; private set; } = null!;

    protected override bool WaitsForGold => true;

    public override void Furnish(ElementKey key)
    {
        base.Furnish(key);
        Gauge = ProgressAnimationController.PutOn(Body!);
    }

    public override void ActivateByTip()
    {
        base.ActivateByTip();
        // Only a preview: no hit is counted, and ResetActivationByTip takes the gauge back to 0.
        Gauge.MoveTo(1 / 3f);
    }

    public override void ResetActivationByTip()
    {
        base.ResetActivationByTip();
        Gauge.Set(0);
    }

    protected override string MotionFor(int hit) => "active";

    protected override void ShowStage(float seconds)
    {
        base.ShowStage(seconds);
        // The cast keeps the share from being cut to a whole number: 1 of 4 gives 0.25. Filling
        // takes half a second at most, even in a longer stage.
        Gauge.MoveTo((float)ShownHits / NeededHits, Math.Min(seconds, FillSeconds));
    }

    /// <summary>
    /// A key in a collector is shown full, without regard to its hits.
    /// </summary>
    protected override void OnSetIntoDynamicCollector() => Gauge.Set(1);
}

/// <summary>Full, it turns in the air, and its locks spring open.</summary>
[ViewOf(ElementType.MagicKey)]
public sealed class MagicKeyView : FilledKeyView
{
    /// <summary>
    /// With four hits needed, the first three play "active" and the fourth "unlock".
    /// </summary>
    protected override string MotionFor(int hit) => hit < NeededHits ? "active" : "unlock";
}

/// <summary>A drink that is poured out for the monster that it flies to.</summary>
public abstract class DrinkView : FilledKeyView
{
    private bool isServed;
    /// <summary>
    /// NaN means that the pouring hasn't begun.
    /// </summary>
    private double emptyAt = double.NaN;

    protected abstract string Pours { get; }

    public override bool IsReadyToFinishMovement()
    {
        if (!isServed) return true;
        if (double.IsNaN(emptyAt))
        {
            // Runs on the first call only; later calls find a time in emptyAt and just compare it,
            // so the drink is poured once.
            emptyAt = Time.Now + PlayAnimation(Pours, AudioClip.Named(Sounds.Pour));
            Gauge.MoveTo(0, Body!.DurationOf(Pours));
        }
        return Time.Now >= emptyAt;
    }

    /// <summary>
    /// Drinks bound for another kind of collector aren't poured and may finish their movement at
    /// once.
    /// </summary>
    protected override void OnWillBeRemovedToCollector(CollectorCategory collectorCategory, ElementType elementType) =>
        isServed = collectorCategory == CollectorCategory.SimpleCollector;
}

[ViewOf(ElementType.Bottle)]
public sealed class BottleView : DrinkView
{
    protected override string Pours => "spawn";
}

[ViewOf(ElementType.LemonJuiceCup)]
public sealed class LemonJuiceCupView : DrinkView
{
    protected override string Pours => "move";

    public override Vector3 GetCollectorGatherEndOffset() => new(-0.81f, 0.49f, 0);
}
