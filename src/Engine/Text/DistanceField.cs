/*
 * Of merges the outline's contours, Flatten breaks them into straight lines, and Distance measures
 * every texel against every line, so the cost grows with area times lines. The sign of a distance
 * comes from counting the lines crossed on the way to the right. The result is mapped evenly to
 * one byte.
 */
using System.Numerics;
using SkiaSharp;

namespace Noxa.Engine;

/// <summary>
/// A glyph as distances from its outline, exact to the texel: 0 is <c>outside</c> pixels or more away from it, 255 <c>inside</c> pixels
/// or more within.
/// </summary>
/// <param name="Left">First column, from the outline's origin.</param>
/// <param name="Top">First row, from the outline's origin, y down.</param>
public sealed record DistanceField(int Left, int Top, int Width, int Height, byte[] Pixels)
{
    private const int CurveSteps = 8;

    /// <param name="outline">In pixels, y down. Contours may overlap.</param>
    /// <returns>None for an empty outline.</returns>
    public static DistanceField? Of(SKPath outline, float inside, float outside)
    {
        // Where contours overlap, the crossing count would come out even and leave a hole, so they
        // are merged first.
        using var simple = outline.Simplify() ?? new SKPath(outline);
        var lines = Flatten(simple);
        if (lines.Count == 0) return null;
        var bounds = simple.TightBounds;
        // Bounds grow by the outer range and are rounded outwards: from 2.3 with a range of 4, the
        // first column is -2.
        int left = (int)MathF.Floor(bounds.Left - outside), top = (int)MathF.Floor(bounds.Top - outside);
        int width = (int)MathF.Ceiling(bounds.Right + outside) - left, height = (int)MathF.Ceiling(bounds.Bottom + outside) - top;
        var pixels = new byte[width * height];
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
            {
                float distance = Distance(lines, new Vector2(left + x + 0.5f, top + y + 0.5f));
                // With inside 2 and outside 6, a texel 6 pixels away gives 0, one on the outline 6
                // / 8 * 255 = 191, and one 2 pixels within 255. The added half rounds.
                pixels[y * width + x] = (byte)(Math.Clamp((distance + outside) / (inside + outside), 0, 1) * 255 + 0.5f);
            }
        return new DistanceField(left, top, width, height, pixels);
    }

    /// <summary>To the nearest line, positive within the outline.</summary>
    private static float Distance(List<(Vector2 From, Vector2 To)> lines, Vector2 point)
    {
        float nearest = float.MaxValue;
        bool within = false;
        foreach (var (from, to) in lines)
        {
            var way = to - from;
            // Clamped to the ends of the line. A line without length would divide by zero here;
            // Flatten adds none.
            float part = Math.Clamp(Vector2.Dot(point - from, way) / way.LengthSquared(), 0, 1);
            nearest = Math.Min(nearest, Vector2.DistanceSquared(point, from + way * part));
            // A corner at the point's own height counts once: at y 5, a line from 3 to 5 isn't
            // crossed, but the next from 5 to 8 is. Level lines fail the first test, so way.Y
            // isn't zero in the division.
            if (from.Y > point.Y != to.Y > point.Y && point.X < from.X + (point.Y - from.Y) / way.Y * way.X) within = !within;
        }
        return within ? MathF.Sqrt(nearest) : -MathF.Sqrt(nearest);
    }

    private static List<(Vector2 From, Vector2 To)> Flatten(SKPath path)
    {
        var lines = new List<(Vector2, Vector2)>();
        var points = new SKPoint[4];
        // Open contours are closed, since crossings tell inside from outside only for closed ones.
        using var parts = path.CreateIterator(forceClose: true);
        for (var verb = parts.Next(points); verb != SKPathVerb.Done; verb = parts.Next(points))
        {
            // The first point is where the pen stands. Verbs without a case below, such as a move,
            // add no line.
            Vector2 a = points[0], b = points[1], c = points[2], d = points[3];
            var last = a;
            switch (verb)
            {
                case SKPathVerb.Line:
                    Add(b);
                    break;
                case SKPathVerb.Quad:
                    Curve(t => Quadratic(a, b, c, t));
                    break;
                case SKPathVerb.Conic:
                    // The weight pulls the curve towards b; with weight 1 the divisor is 1 and
                    // this is the plain quadratic.
                    float weight = parts.ConicWeight();
                    Curve(t => ((1 - t) * (1 - t) * a + 2 * t * (1 - t) * weight * b + t * t * c)
                        / ((1 - t) * (1 - t) + 2 * t * (1 - t) * weight + t * t));
                    break;
                case SKPathVerb.Cubic:
                    Curve(t => Vector2.Lerp(Quadratic(a, b, c, t), Quadratic(b, c, d, t), t));
                    break;
            }

            void Curve(Func<float, Vector2> at)
            {
                // Starts at 1 because the start point is already in last; the final step has t = 1
                // and so meets the next part.
                for (int step = 1; step <= CurveSteps; step++) Add(at(step / (float)CurveSteps));
            }

            void Add(Vector2 next)
            {
                if (next != last) lines.Add((last, next));
                last = next;
            }
        }
        return lines;
    }

    private static Vector2 Quadratic(Vector2 a, Vector2 b, Vector2 c, float t) =>
        Vector2.Lerp(Vector2.Lerp(a, b, t), Vector2.Lerp(b, c, t), t);
}
