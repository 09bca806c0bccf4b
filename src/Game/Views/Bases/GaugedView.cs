namespace Noxa.Switcher.View;

/// <summary>Fills a gauge hit by hit. Where the level says how many it takes, the badge counts along.</summary>
public abstract class GaugedView : StagedView
{
    private ProgressAnimationController gauge = null!;

    protected virtual bool IsSetByLevel => true;

    public override void Furnish(ElementKey key)
    {
        base.Furnish(key);
        gauge = ProgressAnimationController.PutOn(Body!);
    }

    protected override string? MotionFor(int hit) => "active";

    protected override void ShowStage(float seconds)
    {
        gauge.MoveTo((float)ShownHits / NeededHits, seconds * ViewAnimationScales.GlobalScale);
        if (IsSetByLevel) base.ShowStage(seconds);
    }
}
