using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>Leaps from one home to the next with a somersault, and lands upright.</summary>
public abstract class JumperView : MoverView
{
    protected override Gait Gait => Gait.Leap;

    public override Vector3 GetMovementPosition(Vector3 startPos, Vector3 endPos, float progress)
    {
        Body!.Transform.LocalRotation = (Body.FlipX ? 360 : -360) * Ease.Smooth.At(progress);
        return base.GetMovementPosition(startPos, endPos, progress);
    }

    protected override void Land()
    {
        Traveller.TurnTo(0);
        base.Land();
    }
}
