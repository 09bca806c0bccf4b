/*
 * Adds 40 degrees per second, scaled by frame time, and pauses while PressMotion.IsCalm holds.
 */
namespace Noxa;

/// <summary>Turns something slowly.</summary>
public sealed class MapSpin : Component
{
    private const float DegreesPerSecond = 40;

    protected override void Update()
    {
        if (!PressMotion.IsCalm) Transform.LocalRotation += DegreesPerSecond * Time.DeltaTime;
    }
}
