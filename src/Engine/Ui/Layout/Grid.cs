/*
 * Measures and places children in rows of a fixed number of columns. The preferred sizes answer a
 * parent or fitter that hugs the grid, and Arrange then places the children. Measuring and
 * arranging both go through ColumnWidth and RowHeight, so a height measured for a width matches
 * the rows that are placed later.
 */
using System.Numerics;

namespace Noxa.Engine;

/// <summary>Lines its children up in cells of one size, row by row.</summary>
public sealed class Grid : LayoutGroup
{
    private int columns = 2;
    private Vector2 gap;
    private Vector2 cell;
    private Align lastRow = Align.Center;

    public int Columns
    {
        get => columns;
        // At least one column, since the row loops step by this number and ColumnWidth divides by
        // it.
        set => Change(ref columns, Math.Max(1, value));
    }

    public Vector2 Gap
    {
        get => gap;
        set => Change(ref gap, value);
    }

    /// <summary>
    /// Size of a cell. Without a width the columns share the room; without a height each row is as high as its highest child.
    /// </summary>
    public Vector2 Cell
    {
        get => cell;
        set => Change(ref cell, value);
    }

    /// <summary>Where the last row stands when it isn't full.</summary>
    public Align LastRow
    {
        get => lastRow;
        set => Change(ref lastRow, value);
    }

    public override float PreferredWidth
    {
        get
        {
            float width = cell.X;
            if (width == 0)
                foreach (var child in FindItems()) width = Math.Max(width, Layout.PreferredWidth(child));
            // Each column brings a gap and the last one is taken back: 3 columns of 100 with a gap
            // of 10 need 320.
            return Padding.Horizontal + columns * (width + gap.X) - gap.X;
        }
    }

    public override float PreferredHeight(float width)
    {
        var children = FindItems();
        // Starting one gap below zero leaves gaps only between rows; without children the result
        // is the padding alone.
        float height = -gap.Y, columnWidth = ColumnWidth(width - Padding.Horizontal);
        for (int first = 0; first < children.Count; first += columns) height += RowHeight(children, first, columnWidth) + gap.Y;
        return Padding.Vertical + Math.Max(0, height);
    }

    protected override void Arrange(List<RectTransform> children, Vector2 room)
    {
        float width = ColumnWidth(room.X), top = 0;
        // Centres the columns when cells of a set width don't use up the room: 320 in a room of
        // 500 starts at 90.
        float start = (room.X - columns * (width + gap.X) + gap.X) / 2;
        for (int first = 0; first < children.Count; first += columns)
        {
            float height = RowHeight(children, first, width);
            int count = Math.Min(columns, children.Count - first);
            // Zero for a full row. With one of 3 columns empty, width 100 and gap 10, Center moves
            // the row by 55 and End by 110; Spread counts as Start.
            float missing = (columns - count) * (width + gap.X) * (lastRow switch { Align.Center => 0.5f, Align.End => 1, _ => 0 });
            for (int column = 0; column < count; column++)
            {
                var child = children[first + column];
                // Hug and Fill both take the cell's width; only Fill takes the row's height.
                var size = new Vector2(
                    child.Horizontal == Sizing.Fixed ? child.Size.X : width,
                    child.Vertical == Sizing.Fill ? height : Layout.PreferredHeight(child, width));
                // A child of another size than its cell is centred in it.
                var corner = new Vector2(start + missing + column * (width + gap.X), top) + (new Vector2(width, height) - size) / 2;
                Place(child, corner, size);
            }
            top += height + gap.Y;
        }
    }

    /// <summary>
    /// The inverse of the sum in PreferredWidth: a room of 320 gives (320 + 10) / 3 - 10 = 100.
    /// </summary>
    private float ColumnWidth(float room) => cell.X > 0 ? cell.X : Math.Max(0, (room + gap.X) / columns - gap.X);

    private float RowHeight(List<RectTransform> children, int first, float width)
    {
        float height = cell.Y;
        if (height > 0) return height;
        for (int i = first; i < Math.Min(first + columns, children.Count); i++)
            height = Math.Max(height, Layout.PreferredHeight(children[i], width));
        return height;
    }
}
