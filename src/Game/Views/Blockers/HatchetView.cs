namespace Noxa.Switcher.View;

/// <summary>Chops a log.</summary>
[ViewOf(ElementType.Hatchet)]
public sealed class HatchetView : ThrownToolView
{
    private const float StraightAbove = 0.13f;

    protected override Gait Gait => Gait.Flight;

    /// <summary>The end of a flight to a collector is given in the world.</summary>
    protected override bool StrikesLeft => Traveller.Target.X < Transform.Position.X - StraightAbove;
}
