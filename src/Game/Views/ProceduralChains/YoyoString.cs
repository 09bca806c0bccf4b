namespace Noxa.Switcher.View;

/// <summary>A cell of a string is a knot in it: one for each step that is still to be made.</summary>
[ViewOf(ElementType.YoyoString)]
public sealed class YoyoString : AnimatedElementView
{
    protected override bool LeavesDebris => false;
}
