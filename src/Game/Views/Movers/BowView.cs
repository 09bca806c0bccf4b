namespace Noxa.Switcher.View;

/// <summary>Flutters off after every move. Bows take four colours in turn, and a lizard puts on that of the one it swallows.</summary>
[ViewOf(ElementType.Bow)]
public sealed class BowView : MoverView
{
    private static readonly ElementColor[] Colours = [ElementColor.Pink, ElementColor.Blue, ElementColor.Orange, ElementColor.Purple];

    [PerRun] private static int made;

    /// <summary>From 1 to 4.</summary>
    public int BowColor { get; private set; } = 1;

    public ElementColor Tint => Colours[BowColor - 1];

    protected override Gait Gait => Gait.Flight;

    protected override bool MadeVisibleOnAwaitingCollection() => false;

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        BowColor = made++ % Colours.Length + 1;
        Body!.Colour = ElementLook.NameOf(Tint);
    }
}
