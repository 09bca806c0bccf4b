using System.Numerics;

namespace Noxa.Engine;

/// <summary>One property of one object over a clip's time.</summary>
/// <param name="Path">From the animator's object, as in "Panel/Title"; empty for the object itself.</param>
/// <param name="Property">What changes.</param>
/// <param name="Keys">In the order of their times.</param>
internal sealed record ClipTrack(string Path, IAnimatedProperty Property, MotionKey[] Keys)
{
    public Vector4 At(float time) => MotionKey.Sample(Keys, time);
}
