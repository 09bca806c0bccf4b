using System.Numerics;

namespace Noxa.Engine;

/// <summary>One property of one part over time. Tracks change what is there, so several motions can play on one puppet.</summary>
internal sealed class MotionTrack(int part, MotionChannel channel, MotionKey[] keys)
{
    public ReadOnlySpan<MotionKey> Keys => keys;

    /// <summary>Adds this track's value at a time to the pose, in part when the motion is only fading in.</summary>
    public void Apply(Span<PartPose> pose, float time, float weight)
    {
        var value = MotionKey.Sample(keys, time);
        ref var target = ref pose[part];
        switch (channel)
        {
            case MotionChannel.Move:
                target.Move += new Vector2(value.X, value.Y) * weight;
                break;
            case MotionChannel.Turn:
                target.Turn += value.X * weight;
                break;
            case MotionChannel.Spin:
                target.Spin += value.X * weight;
                break;
            case MotionChannel.Scale:
                target.Scale *= Vector2.One + new Vector2(value.X - 1, value.Y - 1) * weight;
                break;
            case MotionChannel.Lean:
                target.Lean += value.X * weight;
                break;
            case MotionChannel.Shut:
                target.Shut = Math.Max(target.Shut, value.X * weight);
                break;
            case MotionChannel.Alpha:
            case MotionChannel.Tint:
                target.Tint *= Vector4.One + (value - Vector4.One) * weight;
                break;
            case MotionChannel.Flash:
                target.Flash = Math.Max(target.Flash, value.X * weight);
                break;
            case MotionChannel.Fill:
                target.Fill = float.Lerp(target.Fill, value.X, weight);
                break;
            case MotionChannel.Show when weight >= 0.5f:
                target.IsShown = value.X > 0;
                break;
        }
    }
}
