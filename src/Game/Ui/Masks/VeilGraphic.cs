using System.Numerics;

namespace Noxa;

/// <summary>Darkens everything but the windows of the filter beside it.</summary>
public sealed class VeilGraphic : Graphic
{
    private readonly List<float> columns = [];
    private readonly List<float> rows = [];
    private readonly List<Rect> windows = [];

    /// <summary>Fills the corners around a window, and has a border.</summary>
    public Sprite? Corners;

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
        foreach (var window in windows)
            if (Corners is not null && !window.IsEmpty) list.DrawSliced(Corners, window, Sprite.PixelsPerUnit, place, look);
    }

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
