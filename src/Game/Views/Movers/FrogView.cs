namespace Noxa.Switcher.View;

/// <summary>Leaps from piece to piece; gold makes it fetch a candy from the plate that it has its eyes on.</summary>
[ViewOf(ElementType.Frog)]
public sealed class FrogView : CarrierView, ITongueView
{
    private static readonly Manners Snapping = new() { Closing = "eat", Eats = true };

    public Collecting Collecting { get; private set; } = null!;

    public Tongue Tongue { get; private set; } = null!;

    protected override Holding Holds => Covers;

    protected override Gait Gait => Gait.Leap;

    /// <summary>Gold only makes it hungry.</summary>
    protected override int Hits => 0;

    protected override bool HasMoreToShow => Collecting.IsBusy;

    protected override void OnInit(Element element)
    {
        Collecting = new Collecting(this, Snapping);
        Tongue = new Tongue(this);
        base.OnInit(element);
    }

    protected override void OnUpdate(bool isOnBoard)
    {
        Collecting.Update();
        Tongue.Watch();
        base.OnUpdate(isOnBoard);
    }

    protected override void OnGoldTileCreation()
    {
        Tongue.FeelGold();
        SoundHit();
        if (!Collecting.IsBusy) PlayAnimation("active");
    }
}
