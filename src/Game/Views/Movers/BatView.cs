namespace Noxa.Switcher.View;

/// <summary>Flaps up and drops onto another piece.</summary>
[ViewOf(ElementType.Bat)]
public sealed class BatView : RunawayView
{
    protected override Gait Gait => Gait.Leap;
}
