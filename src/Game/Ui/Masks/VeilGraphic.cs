using System.Numerics;

namespace Noxa;

/// <summary>Darkens everything but the windows of the filter beside it.</summary>
public sealed class VeilGraphic : Graphic
{
    private const float Blurred = 0.015f, Slack = 0.5f;

    private readonly List<float> columns = [];
    private readonly List<float> rows = [];
    private readonly List<Rect> windows = [];

    /// <summary>A square with a round hole; its border says how round.</summary>
    public Sprite? Corners;

    /// <summary>Of a window's shorter side; with a half, a small window is a circle.</summary>
    public float MostRounding = 0.5f;

    protected override void Draw(DrawList list, in Look look)
    {
        var (area, place) = (RectTransform.Rect, RectTransform.WorldMatrix);
        windows.Clear();
        if (GetComponent<CanvasRaycastFilter>() is { } filter)
            foreach (var region in filter.Regions) windows.Add(region.Transform(RectTransform.InverseMatrix).Intersect(area));

        Cut(columns, area.X, area.Right, static window => (window.X, window.Right));
        Cut(rows, area.Y, area.Top, static window => (window.Y, window.Top));
        for (int column = 1; column < columns.Count; column++)
            for (int row = 1; row < rows.Count; row++)
            {
                var cell = Rect.FromEdges(columns[column - 1], rows[row - 1], columns[column], rows[row]);
                if (!cell.IsEmpty && !IsOpen(cell.Center)) list.Fill(cell, place, look);
            }
        if (Corners is not { } corners) return;
        foreach (var window in windows)
            foreach (var corner in (ReadOnlySpan<Vector2>)[Corner.BottomLeft, Corner.BottomRight, Corner.TopLeft, Corner.TopRight])
                FillCorner(list, corners, window, corner, place, look);
    }

    /// <summary>Rounds a corner, unless another window goes on there.</summary>
    private void FillCorner(DrawList list, Sprite corners, Rect window, Vector2 corner, in Matrix3x2 place, in Look look)
    {
        float radius = Math.Min(corners.Border.X * Sprite.PixelsPerUnit, Math.Min(window.Width, window.Height) * MostRounding);
        var at = new Vector2(window.X, window.Y) + corner * window.Size;
        if (radius <= 0 || windows.Exists(other => other != window && Touches(other, at))) return;
        var share = new Vector2(corners.Border.X / corners.Size.X, corners.Border.Y / corners.Size.Y);
        // The outermost pixels are mixed with what lies beside the picture.
        share -= new Vector2(Blurred);
        var part = corner + new Vector2(Blurred) * (Vector2.One - 2 * corner) - corner * share;
        var area = at - corner * radius;
        list.DrawPart(corners, new Rect(part.X, part.Y, share.X, share.Y), new Rect(area.X, area.Y, radius, radius), place, look);
    }

    /// <summary>Neighbours on the board share their edges, but for the last digits.</summary>
    private static bool Touches(Rect window, Vector2 corner) =>
        corner.X > window.X - Slack && corner.X < window.Right + Slack && corner.Y > window.Y - Slack && corner.Y < window.Top + Slack;

    private void Cut(List<float> cuts, float from, float to, Func<Rect, (float, float)> edges)
    {
        cuts.Clear();
        cuts.Add(from);
        cuts.Add(to);
        foreach (var window in windows)
        {
            var (low, high) = edges(window);
            cuts.Add(low);
            cuts.Add(high);
        }
        cuts.Sort();
    }

    private bool IsOpen(Vector2 place)
    {
        foreach (var window in windows)
            if (window.Contains(place)) return true;
        return false;
    }
}
