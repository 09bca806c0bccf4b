namespace Noxa.Switcher.View;

/// <summary>Gold startles it, and it shakes a feather loose before it hops on.</summary>
[ViewOf(ElementType.Goose)]
public sealed class GooseView : PorterView, ISpawning
{
    public Spawner Spawner { get; private set; } = null!;

    protected override Gait Gait => Gait.Leap;

    protected override int Hits => 0;

    protected override bool HasMoreToShow => Spawner.IsBusy;

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        Spawner = new Spawner(this) { Timing = new MotionStep { Share = 0.6f } };
    }

    protected override void OnGoldTileCreation()
    {
        if (!IsAnimating) Enqueue("active");
    }
}
