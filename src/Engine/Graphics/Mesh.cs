using System.Numerics;

namespace Noxa.Engine;

/// <summary>Triangles of any winding. Texture places count from the lower left corner.</summary>
public sealed class Mesh
{
    public List<Vector3> Vertices { get; } = [];

    public List<Vector2> Uvs { get; } = [];

    /// <summary>A colour for each corner, or none at all.</summary>
    public List<Color> Colors { get; } = [];

    /// <summary>Three corners each.</summary>
    public List<int> Triangles { get; } = [];

    public Rect Bounds
    {
        get
        {
            if (Vertices.Count == 0) return default;
            var (low, high) = (Vertices[0], Vertices[0]);
            foreach (var vertex in Vertices) (low, high) = (Vector3.Min(low, vertex), Vector3.Max(high, vertex));
            return Rect.FromEdges(low.X, low.Y, high.X, high.Y);
        }
    }
}
