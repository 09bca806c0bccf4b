/*
 * Holds one float a pixel and derives grown or blurred masks from it. From fills a mask by sending
 * a bitmap's alpha through a curve. Grow and Blur each give Filter a function for a single row,
 * and Filter applies it to the rows and then to the columns by turning the grid twice. Both return
 * a new mask and leave their own values as they were.
 */
using System.Numerics;

namespace Noxa.Content;

/// <summary>One alpha value a pixel, 0 to 255, for the soft shapes of outlines.</summary>
internal sealed class Mask(int width, int height)
{
    private float[] values = new float[width * height];

    /// <summary>
    /// Outside the mask this reads 0, so a caller may look past an edge.
    /// </summary>
    public float this[int x, int y] => x >= 0 && y >= 0 && x < width && y < height ? values[y * width + x] : 0;

    public static Mask From(Bitmap bitmap, Func<byte, float> curve)
    {
        // The curve runs once for each of the 256 alphas; pixels then look their value up. Alpha
        // is the last of a pixel's four bytes.
        var table = Enumerable.Range(0, 256).Select(alpha => curve((byte)alpha)).ToArray();
        var mask = new Mask(bitmap.Width, bitmap.Height);
        for (int i = 0; i < mask.values.Length; i++) mask.values[i] = table[bitmap.Pixels[i * 4 + 3]];
        return mask;
    }

    /// <summary>Each value becomes the greatest within a square of this radius.</summary>
    public Mask Grow(int radius) => Filter(radius, (row, target) =>
    {
        for (int x = 0; x < target.Length; x++)
        {
            float greatest = 0;
            // The row begins radius values before x = 0, so row[x + radius] is the pixel itself.
            // With radius 2, i runs from 0 to 4 and covers x − 2 to x + 2.
            for (int i = 0; i <= 2 * radius; i++) greatest = Math.Max(greatest, row[x + i]);
            target[x] = greatest;
        }
    });

    public Mask Blur(float sigma)
    {
        // Weights beyond three sigma are negligible. Sigma 1.5 gives 4.5, so radius 5 and 11
        // weights.
        int radius = (int)MathF.Ceiling(3 * sigma);
        var weights = Enumerable.Range(-radius, 2 * radius + 1).Select(i => MathF.Exp(-i * i / (2 * sigma * sigma))).ToArray();
        float sum = weights.Sum();
        // With a sum of 1, an even area keeps its value.
        for (int i = 0; i < weights.Length; i++) weights[i] /= sum;
        return Filter(radius, (row, target) =>
        {
            // The target is reused from row to row and the weights add to it, so it must start at
            // zero.
            target.Clear();
            for (int i = 0; i < weights.Length; i++) AddWeighted(row.Slice(i, target.Length), weights[i], target);
        });
    }

    private static void AddWeighted(ReadOnlySpan<float> row, float weight, Span<float> target)
    {
        int x = 0;
        for (; x <= target.Length - Vector<float>.Count; x += Vector<float>.Count)
            (new Vector<float>(target[x..]) + new Vector<float>(row[x..]) * weight).CopyTo(target[x..]);
        // Values left over when the width isn't a multiple of the vector size.
        for (; x < target.Length; x++) target[x] += row[x] * weight;
    }

    private delegate void RowFilter(ReadOnlySpan<float> row, Span<float> target);

    /// <summary>Filters all rows and then all columns; a row has room of <paramref name="radius"/> at both ends.</summary>
    private Mask Filter(int radius, RowFilter filter)
    {
        var turned = FilterAndTurn(values, width, height, radius, filter);
        return new Mask(width, height) { values = FilterAndTurn(turned, height, width, radius, filter) };
    }

    private static float[] FilterAndTurn(float[] values, int width, int height, int radius, RowFilter filter)
    {
        var result = new float[values.Length];
        var row = new float[width + 2 * radius];
        var filtered = new float[width];
        for (int y = 0; y < height; y++)
        {
            // Only the middle is overwritten; the ends keep their zeros, so what lies outside
            // counts as empty.
            values.AsSpan(y * width, width).CopyTo(row.AsSpan(radius));
            filter(row, filtered);
            // Writes (x, y) to column x's own row, so the second call, with width and height
            // swapped, filters columns and turns the grid back.
            for (int x = 0; x < width; x++) result[x * height + y] = filtered[x];
        }
        return result;
    }
}
