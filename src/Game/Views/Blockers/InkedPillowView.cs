namespace Noxa.Switcher.View;

/// <summary>It comes as a drop of ink, and in the end the ink runs off the piece that has taken its place.</summary>
[ViewOf(ElementType.InkedPillow)]
public sealed class InkedPillowView : SickPillowView
{
    protected override string GetAnimationNameForChange(int change) => change < MovesToHeal ? "active1" : "active2";

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        if (element.WasCreatedFromGenerator) ShowDrop(true);
    }

    protected override void OnGenerationMovementFinished()
    {
        ShowDrop(false);
        PlayAnimation("create");
    }

    protected override void OnWillBeRemoved(RemovalType removalType)
    {
        if (removalType != RemovalType.Destroy) return;
        MadeVisible();
        Piece.SetVisible(false);
        Recover();
    }

    private void ShowDrop(bool isDrop)
    {
        (Body!.FindPart("drop")!.IsVisible, Body.FindPart("inked")!.IsVisible) = (isDrop, !isDrop);
        Piece.SetVisible(!isDrop);
        Badge.Write(isDrop ? 0 : MovesToHeal);
    }
}
