using System.Numerics;

namespace Noxa;

/// <summary>A thick outline around a text, with a coloured glint on its letters if wanted.</summary>
public sealed class FontOutline : TextEffect
{
    private const int CornersOfLetter = 6;

    private readonly List<TextVertex> letters = [];

    public float M_size = 3;
    public bool GlintEffect;

    /// <summary>The corner of each letter that shines.</summary>
    public int GlintVertex;

    /// <summary>How many corners beside it shine too.</summary>
    public int GlintWidth;

    public Color GlintColor = Color.White;

    public override void ModifyMesh(List<TextVertex> triangles)
    {
        letters.Clear();
        letters.AddRange(triangles);
        if (GlintEffect) AddGlint();
        triangles.Clear();
        float s = M_size;
        foreach (var offset in (ReadOnlySpan<Vector2>)[new(s, s), new(s, -s), new(-s, s), new(-s, -s), new(0, 1.5f * s), new(1.5f * s, 0),
            new(-1.5f * s, 0), new(0, -1.5f * s)])
            foreach (var corner in letters) triangles.Add(corner with { Position = corner.Position + offset, Color = EffectColor });
        triangles.AddRange(letters);
    }

    private void AddGlint()
    {
        for (int i = -GlintWidth; i <= GlintWidth; i++)
        {
            int corner = ((i + GlintVertex) % CornersOfLetter + CornersOfLetter) % CornersOfLetter;
            for (int k = corner; k < letters.Count; k += CornersOfLetter) letters[k] = letters[k] with { Color = GlintColor };
        }
    }
}
