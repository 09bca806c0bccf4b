namespace Noxa.Switcher.View;

/// <summary>A meteor that has landed.</summary>
[ViewOf(ElementType.MeteorCircleActivated)]
public sealed class MeteorCircleActivatedView : AnimatedElementView
{
    public void Destroy()
    {
    }
}
