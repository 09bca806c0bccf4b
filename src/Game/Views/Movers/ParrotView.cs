namespace Noxa.Switcher.View;

/// <summary>Flies to another cell after every move; caught, it goes without ado.</summary>
[ViewOf(ElementType.Parrot)]
public sealed class ParrotView : MoverView
{
    protected override Gait Gait => Gait.Hop;
}
