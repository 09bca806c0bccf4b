namespace Noxa.Engine;

/// <summary>
/// A sprite cut into nine at its border: corners keep their size, edges and middle are stretched. Empty parts are left out.
/// </summary>
internal sealed class SpriteSlices
{
    /// <summary>Borders that meet, as those of a pill do, still need a middle to stretch.</summary>
    private const float LeastMiddle = 0.001f;

    private readonly Slice[] all;

    public SpriteSlices(Sprite sprite)
    {
        var (border, size, filled) = (sprite.Border, sprite.Size, sprite.Filled);
        (Left, Right) = (Math.Min(0, filled.X), Math.Max(1, filled.Right));
        (Bottom, Top) = (Math.Min(0, filled.Y), Math.Max(1, filled.Top));
        ReadOnlySpan<float> columns = [Left, border.X / size.X, Math.Max(1 - border.Z / size.X, border.X / size.X + LeastMiddle), Right];
        ReadOnlySpan<float> rows = [Bottom, border.Y / size.Y, Math.Max(1 - border.W / size.Y, border.Y / size.Y + LeastMiddle), Top];
        var found = new List<Slice>();
        for (int row = 0; row < 3; row++)
            for (int column = 0; column < 3; column++)
            {
                var part = Rect.FromEdges(columns[column], rows[row], columns[column + 1], rows[row + 1]);
                if (sprite.Cut(part) is var (texels, area)) found.Add(new Slice(column, row, texels, area));
            }
        all = [.. found];
    }

    /// <summary>Edges of the whole as shares of the sprite's size: shadows may reach beyond 0 and 1.</summary>
    public float Left { get; }

    public float Right { get; }

    public float Bottom { get; }

    public float Top { get; }

    public ReadOnlySpan<Slice> All => all;

    /// <param name="Column">From 0, left, to 2.</param>
    /// <param name="Row">From 0, lowest, to 2.</param>
    /// <param name="Texels">The part of the texture, y counted down.</param>
    /// <param name="Filled">What of its cell it fills, from 0 to 1.</param>
    public readonly record struct Slice(int Column, int Row, Rect Texels, Rect Filled);
}
