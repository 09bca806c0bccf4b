namespace Noxa.Switcher.View;

/// <summary>Gold makes it slide down by a cell.</summary>
[ViewOf(ElementType.Penguin)]
public sealed class PenguinView : WalkerView
{
    protected override bool ShowsArrow => false;
}
