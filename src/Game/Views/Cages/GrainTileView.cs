namespace Noxa.Switcher.View;

/// <summary>A field that is cut by a match and grows again after a move. The harvest is a copy of it, seen as a sheaf.</summary>
[ViewOf(ElementType.GrainTile)]
public sealed class GrainTileView : CageElementView, ILateUpdate
{
    private bool isCut;

    protected override Flights Flights => new() { Gather = Curve.Corner, GatherScale = 0.3f, ScalesLate = true };

    public void ElementLateUpdate()
    {
        if (!isCut || !((GrainTile)BaseElement).IsActive) return;
        isCut = false;
        PlayAnimation("active1");
        Speak(Moment.Land);
    }

    public override void ActivateByTip() => PlayAnimation("active2");

    protected override bool IsElementReadyToAnimateMovement() => !Body!.IsPlaying;

    protected override bool IsElementReadyToRemove() => !Body!.IsPlaying;

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        if (!((GrainTile)element).IsCloned) return;
        (Body!.FindPart("field")!.IsVisible, Body.FindPart("sheaf")!.IsVisible) = (false, true);
        MadeVisible();
        PlayAnimation("gather");
    }

    protected override void OnCloned(ElementView clone)
    {
        isCut = true;
        PlayAnimation("active2");
    }
}
