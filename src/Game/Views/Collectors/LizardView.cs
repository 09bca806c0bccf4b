namespace Noxa.Switcher.View;

/// <summary>Gold makes it shoot its tongue at a bow, and it wears the last one that it caught.</summary>
[ViewOf(ElementType.Lizard)]
public sealed class LizardView : CollectorView, ITongueView
{
    public Tongue Tongue { get; private set; } = null!;

    protected override Manners Manners => new() { Closing = "gatherEnd", Eats = true, Mouth = new(-0.34f, 0) };

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        Tongue = new Tongue(this);
        Body!.FindPart("tongue")!.IsVisible = false;
        Collecting.Taken += Wear;
    }

    protected override void OnUpdate(bool isOnBoard)
    {
        Tongue.Watch();
        base.OnUpdate(isOnBoard);
    }

    protected override void OnGoldTileCreation()
    {
        if (!Collecting.IsBusy) PlayAnimation("active");
    }

    private void Wear(SceneObject caught)
    {
        if (caught.GetComponent<BowView>() is not { } bow) return;
        Body!.Colour = ElementLook.NameOf(bow.Tint);
        Body.FindPart("bow")!.IsVisible = true;
    }
}
