/*
 * Draws one sprite again and again along a rounded rectangle, as a dashed line. Draw works out the
 * line's length and how many stitches go on it, then asks Along for the point and direction at the
 * middle of each stitch's share. Along walks side, corner, side, corner, taking each length off
 * the way until the rest falls within a piece.
 */
using System.Numerics;

namespace Noxa.Engine;

/// <summary>Stitches along the edge of its rectangle, evenly spread around the corners.</summary>
public sealed class Seam : Graphic
{
    /// <summary>One stitch, lying.</summary>
    public Sprite? Sprite;

    /// <summary>From the rectangle's edge to the middle of the stitches.</summary>
    public Padding Inset = 10;

    public float Radius = 22;

    public float Stitch = 11;

    public float Gap = 6;

    public float Width = 3;

    protected internal override void Draw(DrawList list, in Look look)
    {
        if (Sprite is null) return;
        var rect = RectTransform.Rect;
        var line = Rect.FromEdges(rect.X + Inset.Left, rect.Y + Inset.Bottom, rect.Right - Inset.Right, rect.Top - Inset.Top);
        // No corner is rounder than half the shorter side: a line of 80 by 40 cuts a radius of 22
        // to 20, leaving 40 across and 0 up.
        float radius = Math.Min(Radius, Math.Min(line.Width, line.Height) / 2);
        float across = line.Width - 2 * radius, up = line.Height - 2 * radius, corner = radius * MathF.PI / 2;
        float length = 2 * (across + up) + 4 * corner;
        // A whole number of stitches closes the line evenly, so the real gap gives a little: a
        // length of 205.7 over 17 rounds to 12 stitches, 17.1 apart.
        int count = Math.Max(1, (int)MathF.Round(length / (Stitch + Gap)));
        var place = RectTransform.WorldMatrix;
        var stitch = Rect.Around(Vector2.Zero, new Vector2(Stitch, Width));
        for (int i = 0; i < count; i++)
        {
            var (point, angle) = Along(line, radius, across, up, corner, (i + 0.5f) * length / count);
            list.Draw(Sprite, stitch, Matrix3x2.CreateRotation(angle) * Matrix3x2.CreateTranslation(point) * place, look);
        }
    }

    /// <summary>The place so far along the line, from the start of the lower edge counter-clockwise, and its direction.</summary>
    private static (Vector2 Point, float Angle) Along(Rect line, float radius, float across, float up, float corner, float way)
    {
        for (int side = 0; ; side++)
        {
            float straight = side % 2 == 0 ? across : up, turn = side * MathF.PI / 2;
            var forward = new Vector2(MathF.Cos(turn), MathF.Sin(turn));
            // Forward turned a quarter left; going against it by the radius leads from an arc's
            // middle out to the line.
            var inward = new Vector2(-forward.Y, forward.X);
            // The middle of the corner's arc before this side.
            var center = side switch
            {
                0 => new Vector2(line.X + radius, line.Y + radius),
                1 => new Vector2(line.Right - radius, line.Y + radius),
                2 => new Vector2(line.Right - radius, line.Top - radius),
                _ => new Vector2(line.X + radius, line.Top - radius),
            };
            if (way <= straight || side > 3) return (center - inward * radius + forward * way, turn);
            way -= straight;
            if (way <= corner)
            {
                // Arc length over radius is the angle; the lower bound avoids dividing by zero.
                float angle = way / Math.Max(radius, 0.001f);
                var end = center + forward * straight;
                return (end + (forward * MathF.Sin(angle) - inward * MathF.Cos(angle)) * radius, turn + angle);
            }
            way -= corner;
        }
    }
}
