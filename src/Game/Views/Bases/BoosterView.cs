using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>A booster that stands on the board.</summary>
public class BoosterView : AnimatedElementView
{
    /// <summary>First sideways, then down onto its cell.</summary>
    public static Vector3 GetMovementPositionBooster(Vector3 start, Vector3 end, float progress) =>
        TweenHelper.CurveTowardsMove(end.X, end.Y, end.X, start.Y, start.X, start.Y, progress * progress, start.Z);

    /// <summary>It goes off.</summary>
    public virtual void OnBoosterActivation()
    {
    }
}
