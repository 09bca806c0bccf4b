/*
 * Writes the number of matches still needed on a badge and fades that badge out for the length of
 * each movement.
 */
namespace Noxa.Switcher.View;

/// <summary>Its piece looks out of the window. Each match makes it jump onto another one.</summary>
[ViewOf(ElementType.GingerHouse)]
public sealed class GingerHouseView : CarrierView, IWindow
{
    private const float FadeSeconds = 0.12f;

    protected override Holding Holds => new() { Size = 0.85f };

    protected override Gait Gait => Gait.Leap;

    public override bool IsTransparent() => true;

    /// <summary>
    /// Every hit plays the same motion, whatever its number.
    /// </summary>
    protected override string MotionFor(int hit) => "active";

    /// <summary>
    /// With 3 hits needed and 1 shown, the badge reads 2.
    /// </summary>
    protected override void ShowStage(float after) => Badge.Write(NeededHits - ShownHits);

    protected override void OnMovementStarted()
    {
        Badge.FadeOut(FadeSeconds);
        base.OnMovementStarted();
    }

    protected override void OnMovementIsFinished()
    {
        Badge.FadeIn(FadeSeconds);
        base.OnMovementIsFinished();
    }
}
