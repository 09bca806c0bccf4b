namespace Noxa.Switcher.View;

/// <summary>Gets shorter piece by piece, and each piece shrinks into the mouth that wants it.</summary>
[ViewOf(ElementType.JellySnake)]
public sealed class JellySnakeView : WoolenSnakeView, IKeyView
{
    public bool IsNotified { get; set; }

    protected override Flights Flights => Swallowed with { LeavesAtOnce = true };

    public bool IsUnlocked() => BaseElement.CanBeRemoved();
}
