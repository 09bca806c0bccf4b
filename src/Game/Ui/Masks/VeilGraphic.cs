using System.Numerics;

namespace Noxa;

/// <summary>Darkens everything but the windows of the filter beside it.</summary>
public sealed class VeilGraphic : Graphic
{
    /// <summary>The share of the picture beside its hole, which keeps the edge from mixing with other pictures.</summary>
    private const float Rim = 2 / 68f;

    private const float Slack = 0.5f;

    private readonly List<float> columns = [];
    private readonly List<float> rows = [];
    private readonly List<Rect> windows = [];
    private readonly List<float> roundings = [];

    /// <summary>A square with a round hole and a narrow rim; its border says how round a window is that doesn't say so itself.</summary>
    public Sprite? Corners;

    /// <summary>Of such a window's shorter side; with a half, a small one is a circle.</summary>
    public float MostRounding = 0.5f;

    protected override void Draw(DrawList list, in Look look)
    {
        var (area, place) = (RectTransform.Rect, RectTransform.WorldMatrix);
        windows.Clear();
        roundings.Clear();
        if (GetComponent<CanvasRaycastFilter>() is { } filter)
            foreach (var (window, region) in filter.Regions)
            {
                windows.Add(region.Transform(RectTransform.InverseMatrix).Intersect(area));
                roundings.Add(window.GetComponent<CanvasTutorialMask>()?.Rounding ?? 0);
            }

        Cut(columns, area.X, area.Right, static window => (window.X, window.Right));
        Cut(rows, area.Y, area.Top, static window => (window.Y, window.Top));
        for (int column = 1; column < columns.Count; column++)
            for (int row = 1; row < rows.Count; row++)
            {
                var cell = Rect.FromEdges(columns[column - 1], rows[row - 1], columns[column], rows[row]);
                if (!cell.IsEmpty && !IsOpen(cell.Center)) list.Fill(cell, place, look);
            }
        if (Corners is not { } corners) return;
        for (int i = 0; i < windows.Count; i++)
            foreach (var corner in (ReadOnlySpan<Vector2>)[Corner.BottomLeft, Corner.BottomRight, Corner.TopLeft, Corner.TopRight])
                FillCorner(list, corners, windows[i], roundings[i], corner, place, look);
    }

    /// <summary>Rounds a corner, unless another window goes on there.</summary>
    private void FillCorner(DrawList list, Sprite corners, Rect window, float rounding, Vector2 corner, in Matrix3x2 place, in Look look)
    {
        float side = Math.Min(window.Width, window.Height);
        float radius = rounding > 0 ? Math.Min(rounding, side / 2) : Math.Min(corners.Border.X * Sprite.PixelsPerUnit, side * MostRounding);
        var at = new Vector2(window.X, window.Y) + corner * window.Size;
        if (radius <= 0 || windows.Exists(other => other != window && Touches(other, at))) return;
        var share = new Vector2(corners.Border.X / corners.Size.X, corners.Border.Y / corners.Size.Y);
        share -= new Vector2(Rim);
        var part = corner + new Vector2(Rim) * (Vector2.One - 2 * corner) - corner * share;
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
