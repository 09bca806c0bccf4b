namespace Noxa.Switcher.View;

/// <summary>A bush that is in bloom while it can be picked. What is picked is a copy of it, of which only the blossoms are seen.</summary>
[ViewOf(ElementType.Flowers)]
public sealed class FlowersView : AnimatedElementView
{
    private const int Buds = 1, Blossoms = 2;

    private bool isGrown;

    protected override bool LeavesDebris => false;

    private Flowers Flowers => (Flowers)BaseElement;

    public override bool ShouldScaleToDeathOnRemoval() => false;

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        if (!Flowers.IsCloned) return;
        Parts.ShowStage(Blossoms);
        Body!.FindPart("leaves")!.IsVisible = false;
        PlayAnimation("gather");
        SoundHit();
    }

    protected override void OnUpdate(bool isOnBoard)
    {
        if (!Flowers.IsCloned && Flowers.IsGrown != isGrown)
        {
            isGrown = !isGrown;
            Parts.ShowStage(isGrown ? Blossoms : Buds);
            PlayAnimation(isGrown ? "active" : "idle");
            if (isGrown) Speak(Moment.Land);
        }
        base.OnUpdate(isOnBoard);
    }

    protected override void OnAwaitingCollection(RemovalType removalType) => PlayAnimation("gather");
}
