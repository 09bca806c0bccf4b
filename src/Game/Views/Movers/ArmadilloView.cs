/*
 * Looks for the catch on every update too, beside the moments at which RunawayView looks, and
 * shakes before the struggle is queued.
 */
namespace Noxa.Switcher.View;

/// <summary>Rolls itself up and bounces onto another piece.</summary>
[ViewOf(ElementType.Armadillo)]
public sealed class ArmadilloView : RunawayView
{
    protected override Gait Gait => Gait.Leap;

    protected override void ShowCaught()
    {
        ShakeOnce();
        base.ShowCaught();
    }

    protected override void OnUpdate(bool isOnBoard)
    {
        LookIfCaught();
        base.OnUpdate(isOnBoard);
    }
}
