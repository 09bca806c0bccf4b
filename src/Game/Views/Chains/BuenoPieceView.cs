namespace Noxa.Switcher.View;

/// <summary>A piece of the bar that comes broken off already.</summary>
[ViewOf(ElementType.BuenoPiece)]
public sealed class BuenoPieceView : AnimatedElementView
{
    protected override Flights Flights => Flights.Thrown;
}
