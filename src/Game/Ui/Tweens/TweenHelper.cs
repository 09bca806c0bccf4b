/*
 * Computes positions, scales, distances, times and angles for animation that is stepped by hand.
 * Apart from the routine AnimateToScale, which writes to its object, the methods only return
 * values: the caller keeps the elapsed time and passes progress in again for each frame.
 * MoveTowards bends progress by an Ease and ScaleTowardsMove is linear; both clamp it to 0..1,
 * while CurveTowardsMove uses it as it comes.
 */
using System.Collections;
using System.Numerics;

namespace Noxa;

/// <summary>
/// Ways from one value to another, for everything that is animated by hand. Distances in "pixels" are hundredths of a unit.
/// </summary>
public static partial class TweenHelper
{
    public enum Ease
    {
        Linear = 0,
        InCubic = 1,
        OutCubic = 2,
        InOutElastic = 3,
        OutSine = 4,
    }

    private const float PixelsPerUnit = 100;

    /// <summary>A step to a diagonal neighbour counts as one row.</summary>
    private const float DiagonalStep = 0.64f;

    public static float EaseLinear(float x) => x;

    public static float EaseInCubic(float x) => x * x * x;

    public static float EaseOutCubic(float x) => (x - 1) * (x - 1) * (x - 1) + 1;

    public static float EaseOutSine(float x) => MathF.Sin(x * MathF.PI / 2);

    /// <summary>
    /// The swing grows until the middle and dies away after it, so results dip below 0 and rise
    /// above 1 on the way. The halves meet at x = 0.5: a is 10 there, the sine is −1, and either
    /// formula gives 0.5.
    /// </summary>
    public static float EaseInOutElastic(float x)
    {
        // The formula only comes close to 0 and 1 at its ends, so both are set exactly to let a
        // move begin and end on its points.
        if (Math.Abs((double)x) < 0.001) return 0;
        if (Math.Abs((double)x - 1) < 0.001) return 1;
        float a = 20 * x;
        float swing = MathF.Sin((a - 11.125f) * 1.3962635f);
        return x < 0.5f ? -0.5f * MathF.Pow(2, a - 10) * swing : 0.5f * MathF.Pow(2, 10 - a) * swing + 1;
    }

    public static Vector3 MoveTowards(Vector3 from, Vector3 to, float progress, Ease easeType)
    {
        progress = Math.Clamp(progress, 0, 1);
        // The switch binds tighter than the multiplication and yields the factor for the whole
        // way. From 0 to 10 at progress 0.5, InCubic gives 0.125 and so 1.25, OutCubic 0.875 and
        // so 8.75. Linear takes the default branch.
        return from + (to - from) * easeType switch
        {
            Ease.InCubic => EaseInCubic(progress),
            Ease.OutCubic => EaseOutCubic(progress),
            Ease.InOutElastic => EaseInOutElastic(progress),
            Ease.OutSine => EaseOutSine(progress),
            _ => progress,
        };
    }

    /// <summary>Goes on above 1 when the time is over.</summary>
    public static float CalculateProgress(float timePassed, float timeNeeded) => timeNeeded == 0 ? 1 : Math.Max(timePassed, 0) / timeNeeded;

    public static float CalculateLength(Vector2 from, Vector2 to) => Vector2.Distance(from, to);

    public static float CalculateDistance(Vector2 from, Vector2 to)
    {
        float distance = Vector2.Distance(from, to);
        // Only a slanted step shorter than 1 is replaced: (0, 0) to (0.5, 0.5) measures about 0.71
        // and becomes 0.64, while a straight step of 0.5 stays 0.5.
        return distance < 1 && from.X != to.X && from.Y != to.Y ? DiagonalStep : distance;
    }

    public static float CalculateDistanceInPixels(Vector2 from, Vector2 to) => CalculateDistance(from, to) * PixelsPerUnit;

    public static float CalculateDistanceInPixels(Vector3 from, Vector3 to) => CalculateDistanceInPixels(Flat(from), Flat(to));

    public static float CalculateTime(float distance, float timePerCell) => distance * timePerCell;

    /// <summary>A way that bends towards a point.</summary>
    public static Vector3 CurveTowardsMove(
        float endX, float endY, float curveX, float curveY, float startX, float startY, float progress, float zPosition)
    {
        float left = 1 - progress;
        // The three weights add up to 1. Halfway they are 0.25, 0.25 and 0.5, so the path is drawn
        // towards the curve point without having to touch it.
        float atStart = left * left, atEnd = progress * progress, atCurve = 2 * progress * left;
        return new Vector3(
            atStart * startX + atEnd * endX + atCurve * curveX, atStart * startY + atEnd * endY + atCurve * curveY, zPosition);
    }

    public static Vector3 ScaleTowardsMove(Vector2 startScale, Vector2 targetScale, float progress) =>
        new(Vector2.Lerp(startScale, targetScale, Math.Clamp(progress, 0, 1)), 0);

    /// <summary>Scales in the last third of the time.</summary>
    public static IEnumerator AnimateToScale(SceneObject go, Vector2 targetScale, float time)
    {
        var start = Flat(go.Transform.LocalScale);
        float duration = time / 3;
        yield return Wait.Seconds(2 * time / 3);
        for (float elapsed = 0; elapsed < duration;)
        {
            // Time is added before the scale is set, so the last pass has elapsed at or above
            // duration, and the clamp lands it exactly on the target.
            elapsed += Time.SmoothDeltaTime;
            go.Transform.LocalScale = ScaleTowardsMove(start, targetScale, elapsed / duration);
            yield return null;
        }
    }

    /// <summary>The direction of a move in degrees.</summary>
    public static float CalculateRotation(Vector3 oldPos, Vector3 newPos) =>
        float.RadiansToDegrees(MathF.Atan2(newPos.Y - oldPos.Y, newPos.X - oldPos.X));

    /// <summary>The same, reached from the present turn the short way round.</summary>
    public static float CalculateRotation(float currentZAngle, Vector3 oldPos, Vector3 newPos)
    {
        // Sine and cosine drop whole turns, which brings the difference into −180..180. From 170
        // to a direction of −170 it is −340, which becomes 20, so the result is 190 and not −170.
        float turn = float.DegreesToRadians(CalculateRotation(oldPos, newPos) - currentZAngle);
        return currentZAngle + float.RadiansToDegrees(MathF.Atan2(MathF.Sin(turn), MathF.Cos(turn)));
    }

    private static Vector2 Flat(Vector3 point) => new(point.X, point.Y);
}
