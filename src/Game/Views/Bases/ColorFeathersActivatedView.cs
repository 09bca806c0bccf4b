namespace Noxa.Switcher.View;

/// <summary>Feathers that have reached their target.</summary>
[ViewOf(ElementType.ColorFeathersActivated)]
public sealed class ColorFeathersActivatedView : AnimatedElementView
{
    public void Spawn()
    {
    }

    public void Loop()
    {
    }
}
