namespace Noxa.Switcher.View;

/// <summary>A match beside it makes it squeal and trot on by a cell.</summary>
[ViewOf(ElementType.Pig)]
public sealed class PigView : WalkerView
{
    protected override Flights Flights => Flights.Thrown;

    protected override void ShowStart()
    {
        ShakeOnce();
        base.ShowStart();
    }
}
