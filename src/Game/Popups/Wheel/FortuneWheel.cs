using System.Collections;
using Noxa.Assets;

namespace Noxa;

/// <summary>The wheel itself: it winds up, gathers speed, and runs out on the sector that it is told, ticking past each peg.</summary>
public sealed class FortuneWheel : Component
{
    private const float MAX_ROTATION_STEP = -540;
    private const float WindUpSeconds = 0.33f, WindUpAngle = 30, SpeedUpSeconds = 1, RunOutStretch = 1.33f;
    private const float TongueSwing = 22;

    /// <summary>Whole turns before it stops.</summary>
    public RangeInt SpinsCount = new() { From = 3, To = 4 };

    /// <summary>Counter-clockwise from the right.</summary>
    public CoinsRewardSetter[] Sectors = [];

    public Transform Disc = null!;
    public Puppet Frame = null!;

    private float CurrentAngle;

    /// <summary>The sector under the tongue.</summary>
    public int Pointed => (int)MathF.Floor(Passed + 0.5f) % Sectors.Length is var sector && sector < 0 ? sector + Sectors.Length : sector;

    /// <summary>In sectors.</summary>
    private float Passed => (90 - CurrentAngle) * Sectors.Length / 360;

    public static float TargetAngle(float angle, int turns, int sector, int sectors) =>
        -360 * (MathF.Floor(Math.Abs(angle) / 360) + turns) - 360f / sectors * sector + 90;

    public IEnumerator SpinTo(int sector)
    {
        var pace = new Pace();
        float start = CurrentAngle %= 360;
        yield return pace.Over(WindUpSeconds, share => Turn(start + WindUpAngle * TweenHelper.EaseOutSine(share)));
        start = CurrentAngle;
        yield return pace.Over(SpeedUpSeconds, share => Turn(start + MAX_ROTATION_STEP * SpeedUpSeconds * share * share / 2));
        start = CurrentAngle;
        float target = TargetAngle(start, SpinsCount.RandomInclusive(), sector, Sectors.Length);
        float seconds = (target - start) / MAX_ROTATION_STEP * RunOutStretch;
        yield return pace.Over(seconds, share => Turn(float.Lerp(start, target, TweenHelper.EaseOutSine(share))));
        SoundController.Say(Sounds.WheelStop);
        Frame.Play("active");
    }

    private void Turn(float angle)
    {
        int before = Pointed;
        Disc.LocalRotation = CurrentAngle = angle;
        if (Pointed != before) SoundController.Say(Sounds.WheelTick);
        // A peg pushes the tongue aside as it comes near.
        float fromMiddle = Math.Abs(Passed - MathF.Round(Passed));
        Frame.FindPart("tongue")!.Turn = TongueSwing * Math.Max(0, 4 * fromMiddle - 1);
    }
}
