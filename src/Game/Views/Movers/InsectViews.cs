/*
 * Carriers that differ in how they hold their piece, how they fly and how they show hits.
 * PorterView takes the colour from the pool key of the piece it receives, tints its body and shows
 * the "load" part until the piece is revealed. The ladybug turns its hits into dots, and adds a
 * number where dots can't tell the count.
 */
namespace Noxa.Switcher.View;

/// <summary>Keeps the piece of its cell out of sight, and shows its colour by a cushion that it carries.</summary>
public abstract class PorterView : CarrierView
{
    protected override Holding Holds => Covers;

    protected override void OnSetElementInCage(ElementView elementView)
    {
        var color = elementView.GetPoolKey().Color;
        // A piece without colour leaves the load hidden, as only values above None count as
        // colours.
        Body!.FindPart("load")!.IsVisible = color > ElementColor.None;
        Body.Colour = ElementLook.NameOf(color);
    }

    protected override void OnRevealed() => Body!.FindPart("load")!.IsVisible = false;
}

[ViewOf(ElementType.Ant)]
public sealed class AntView : PorterView
{
    protected override Flights Flights => Flights.Thrown;

    protected override Gait Gait => Gait.Flight;
}

[ViewOf(ElementType.NightmareGhost)]
public sealed class NightmareGhostView : PorterView
{
    protected override Flights Flights => Flights.OfNightmares;

    protected override bool BreaksApart => true;
}

[ViewOf(ElementType.Bee)]
public sealed class BeeView : CarrierView
{
    private static readonly Gait AroundTheCorner = new() { Way = Curve.Corner };

    protected override Holding Holds => Covers;

    protected override Gait Gait => AroundTheCorner;
}

/// <summary>So slender that its piece is seen beneath it.</summary>
[ViewOf(ElementType.DragonFly)]
public sealed class DragonFlyView : CarrierView;

/// <summary>Gains its dots with the gold that reaches it.</summary>
[ViewOf(ElementType.Ladybug)]
public sealed class LadybugView : CarrierView
{
    private const int Dots = 4;

    protected override Holding Holds => Covers;

    protected override Gait Gait => Gait.Flight;

    public override void ActivateByTip()
    {
        base.ActivateByTip();
        // A tip shows one dot whatever the real hits are, and its reset shows none.
        Parts.ShowThings(1);
    }

    public override void ResetActivationByTip()
    {
        base.ResetActivationByTip();
        Parts.ShowThings(0);
    }

    protected override string MotionFor(int hit) => "active";

    protected override void ShowStage(float after)
    {
        // Multiplying first keeps the whole-number division useful: of 3 needed hits, the first
        // shows 1 dot, the second 2 and the third all 4.
        Parts.ShowThings(Dots * ShownHits / NeededHits);
        // With 4 needed, each dot is one hit, and a single hit needs no countdown; in other cases
        // the badge tells what is left.
        if (NeededHits is > 1 and not Dots) Badge.Write(NeededHits - ShownHits);
    }
}
