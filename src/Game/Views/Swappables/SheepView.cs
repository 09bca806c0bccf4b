namespace Noxa.Switcher.View;

/// <summary>Gold makes it hop down by a cell; at the bottom it leaps for joy.</summary>
[ViewOf(ElementType.Sheep)]
public sealed class SheepView : WalkerView
{
    protected override bool ShowsArrow => false;

    protected override void Land()
    {
        if (Walker.CanBeRemoved()) Enqueue("gather");
        else base.Land();
    }
}
