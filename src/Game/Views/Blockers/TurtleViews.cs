namespace Noxa.Switcher.View;

/// <summary>Peeps out a little further with each of two gold tiles; the third is shown by the turtle that takes its place.</summary>
[ViewOf(ElementType.TurtleHidden)]
public sealed class TurtleHiddenView : StagedView
{
    protected override int NeededHits => 2;

    protected override bool WaitsForGold => true;

    protected override bool LeavesDebris => false;

    public override bool ShouldScaleToDeathOnRemoval() => false;

    public override void ActivateByTip() => PlayAnimation("active3");
}

[ViewOf(ElementType.Turtle)]
public sealed class TurtleView : AnimatedElementView
{
    public override void SetupForTip() => FinalizeAnimation(Body!.LastState);

    public override void ActivateByTip()
    {
    }

    public override void ResetActivationByTip()
    {
    }

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        PlayAnimation("active3");
        if (GameBoardController.BoardInitialized) SoundHit();
    }
}
