using System.Numerics;

namespace Noxa.Engine;

/// <summary>A passing change of a rectangle's look: scaled about its middle, then moved.</summary>
public readonly record struct Pose(Vector2 Scale, Vector2 Shift = default)
{
    public static readonly Pose Rest = new(1);

    public Pose(float scale, Vector2 shift = default) : this(new Vector2(scale), shift)
    {
    }

    internal Matrix3x2 Matrix(Vector2 middle)
    {
        var matrix = Matrix3x2.CreateScale(Scale, middle);
        matrix.Translation += Shift;
        return matrix;
    }
}
