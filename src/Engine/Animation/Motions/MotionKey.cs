using System.Numerics;

namespace Noxa.Engine;

/// <summary>A value that a track reaches at a time. <paramref name="Ease"/> is the way to it from the key before.</summary>
public readonly record struct MotionKey(float Time, Vector4 Value, Ease Ease = Ease.Smooth)
{
    /// <summary>The value between the keys; before the first and after the last one it stands still.</summary>
    internal static Vector4 Sample(MotionKey[] keys, float time)
    {
        int next = 0;
        while (next < keys.Length && keys[next].Time <= time) next++;
        if (next == 0) return keys[0].Value;
        ref readonly var from = ref keys[next - 1];
        if (next == keys.Length) return from.Value;
        ref readonly var to = ref keys[next];
        return from.Value + (to.Value - from.Value) * to.Ease.At((time - from.Time) / (to.Time - from.Time));
    }
}
