/*
 * Holds one part's displacement, which motion tracks change in place, and turns it into a matrix.
 * Begin with Rest, since a default value has zero Scale, Tint and Fill and so shows nothing. Turn,
 * Spin and Lean are degrees; Move becomes a distance only when ToMatrix multiplies it by the unit.
 */
using System.Numerics;

namespace Noxa.Engine;

/// <summary>How far a part is from its rest.</summary>
internal struct PartPose
{
    // Shut eyes leave a line.
    private const float ShutHeight = 0.1f;

    public Vector2 Move;
    public Vector2 Scale;
    public Vector4 Tint;
    public float Turn;
    public float Spin;
    public float Lean;
    public float Shut;
    public float Flash;
    public float Fill;
    public bool IsShown;

    public static PartPose Rest(bool isShown) => new() { Scale = Vector2.One, Tint = Vector4.One, Fill = 1, IsShown = isShown };

    /// <summary>
    /// Angles blend as plain numbers, so from 350 to 0 degrees the part turns all the way back.
    /// IsShown switches at once.
    /// </summary>
    public static PartPose Mix(in PartPose from, in PartPose to, float part) => new()
    {
        Move = Vector2.Lerp(from.Move, to.Move, part),
        Scale = Vector2.Lerp(from.Scale, to.Scale, part),
        Tint = Vector4.Lerp(from.Tint, to.Tint, part),
        Turn = float.Lerp(from.Turn, to.Turn, part),
        Spin = float.Lerp(from.Spin, to.Spin, part),
        Lean = float.Lerp(from.Lean, to.Lean, part),
        Shut = float.Lerp(from.Shut, to.Shut, part),
        Flash = float.Lerp(from.Flash, to.Flash, part),
        Fill = float.Lerp(from.Fill, to.Fill, part),
        IsShown = to.IsShown,
    };

    /// <summary>Leads from the part at rest to the part as it is posed.</summary>
    public readonly Matrix3x2 ToMatrix(Vector2 joint, Vector2 middle, float unit)
    {
        float up = Scale.Y;
        var from = -joint;
        var to = joint + Move * unit;
        if (Shut != 0)
        {
            float height = 1 - Shut * (1 - ShutHeight);
            up *= height;
            // Keeps the middle in place while the height shrinks about the joint: 3 above it at
            // height 0.1 becomes 30, and 30 × 0.1 is 3 again.
            from.Y = -middle.Y + (middle.Y - joint.Y) / height;
        }
        var (sin, cos) = Turn == 0 ? (0f, 1f) : MathF.SinCos(float.DegreesToRadians(Turn));
        float slant = Lean == 0 ? 0 : -MathF.Tan(float.DegreesToRadians(Lean)) * up;
        var matrix = new Matrix3x2(Scale.X * cos, Scale.X * sin, slant * cos - up * sin, slant * sin + up * cos, 0, 0);
        matrix.Translation = Vector2.Transform(from, matrix) + to;
        // With row vectors the left matrix acts first: spin about the resting middle, then scale,
        // lean and turn.
        return Spin == 0 ? matrix : Matrix3x2.CreateRotation(float.DegreesToRadians(Spin), middle) * matrix;
    }
}
