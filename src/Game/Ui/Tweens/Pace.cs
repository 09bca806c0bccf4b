using System.Collections;
using System.Numerics;

namespace Noxa;

/// <summary>The steps of a little show, for routines to wait on. An impatient player may speed all of them up at once.</summary>
public sealed class Pace
{
    public float Speed { get; set; } = 1;

    /// <param name="seconds">At the usual speed.</param>
    /// <param name="show">Hears in each frame how much of the time has passed: 0 first, 1 last.</param>
    public IEnumerator Over(float seconds, Action<float>? show = null)
    {
        for (float time = 0; time < seconds; time += Time.DeltaTime * Speed)
        {
            show?.Invoke(time / seconds);
            yield return null;
        }
        show?.Invoke(1);
    }

    /// <param name="thing">Starts where it is.</param>
    /// <param name="goal">May move meanwhile.</param>
    /// <param name="seconds">At the usual speed.</param>
    /// <param name="arc">How far the middle of the way is raised, in the units of the thing's parent.</param>
    public IEnumerator Fly(Transform thing, Transform goal, float seconds, float arc = 0)
    {
        var (start, lift) = (thing.Position, thing.Parent!.TransformVector(Vector3.UnitY * arc));
        return Over(seconds, way => thing.Position = Vector3.Lerp(start, goal.Position, way) + lift * MathF.Sin(way * MathF.PI));
    }

    /// <summary>From one size a little beyond another, and back to that.</summary>
    public IEnumerator Pop(Transform thing, float from = 0, float to = 1) => Over(PressMotion.IsCalm ? 0 : 0.35f, way =>
    {
        const float Overshoot = 0.25f;
        float scale = float.Lerp(from, to, TweenHelper.EaseOutCubic(way)) + (way < 1 ? Overshoot * MathF.Sin(way * MathF.PI) : 0);
        thing.LocalScale = new Vector3(scale, scale, 1);
    });
}
