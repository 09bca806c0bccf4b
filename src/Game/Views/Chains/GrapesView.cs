namespace Noxa.Switcher.View;

/// <summary>A vine that is picked from its end.</summary>
[ViewOf(ElementType.Grapes)]
public sealed class GrapesView : WoolenSnakeView, IKeyView
{
    public bool IsNotified { get; set; }

    protected override bool KeepsFirstLook => true;

    public bool IsUnlocked() => BaseElement.CanBeRemoved();
}
