/*
 * Measures and places children one after another along a line, with one code path for rows and
 * columns. Arrange settles widths first, then heights, because a child's height can depend on its
 * width. ShareOut evens out the lengths along the line, for widths in a row and for heights in a
 * column. PreferredHeight goes through the same FindWidths, so the measured height fits the widths
 * that are given later.
 */
using System.Numerics;

namespace Noxa.Engine;

/// <summary>Lines its children up, as a row from left to right or as a column from top to bottom.</summary>
public sealed class Stack : LayoutGroup
{
    private bool isColumn;
    private float gap;
    private Align align, across = Align.Center;

    public bool IsColumn
    {
        get => isColumn;
        set => Change(ref isColumn, value);
    }

    public float Gap
    {
        get => gap;
        set => Change(ref gap, value);
    }

    /// <summary>Where the children stand along the line when they don't fill it.</summary>
    public Align Align
    {
        get => align;
        set => Change(ref align, value);
    }

    /// <summary>Where each child stands across the line.</summary>
    public Align Across
    {
        get => across;
        set => Change(ref across, value);
    }

    public override float PreferredWidth
    {
        get
        {
            // The list is this group's own; measuring a child that is itself a group fills that
            // child's list, so this loop isn't disturbed.
            var children = FindItems();
            float sum = 0, widest = 0;
            foreach (var child in children)
            {
                float width = Layout.PreferredWidth(child);
                sum += width;
                widest = Math.Max(widest, width);
            }
            return Padding.Horizontal + (isColumn ? widest : sum + Gaps(children));
        }
    }

    public override float PreferredHeight(float width)
    {
        var children = FindItems();
        float room = width - Padding.Horizontal;
        Span<float> widths = stackalloc float[children.Count];
        // Wrapping texts need their final width before they can tell their height.
        FindWidths(children, room, widths);
        float sum = 0, highest = 0;
        for (int i = 0; i < children.Count; i++)
        {
            // A child that fills counts with its content's height here, though FindHeights starts
            // it from zero in a column.
            float height = Layout.PreferredHeight(children[i], widths[i]);
            sum += height;
            highest = Math.Max(highest, height);
        }
        return Padding.Vertical + (isColumn ? sum + Gaps(children) : highest);
    }

    protected override void Arrange(List<RectTransform> children, Vector2 room)
    {
        if (children.Count == 0) return;
        Span<float> widths = stackalloc float[children.Count], heights = stackalloc float[children.Count];
        FindWidths(children, room.X, widths);
        FindHeights(children, room.Y, widths, heights);
        // The same memory under another name: the sizes along the line, whichever way it runs.
        var lengths = isColumn ? heights : widths;

        // What is left after gaps and children; negative when they stick out, and then Center lets
        // them do so equally at both ends.
        float free = (isColumn ? room.Y : room.X) - Gaps(children);
        foreach (float length in lengths) free -= length;
        // Three children of 100 in a room of 400 with a gap of 10 leave 80 free, so Spread puts 50
        // between them, at 0, 150 and 300. A single child has nothing to spread and stands at the
        // start.
        float between = gap + (align == Align.Spread && children.Count > 1 ? Math.Max(0, free) / (children.Count - 1) : 0);
        float at = free * ShareBefore(align);
        for (int i = 0; i < children.Count; i++)
        {
            var size = new Vector2(widths[i], heights[i]);
            // Worked out for both directions, but only the part across the line is used below.
            var aside = (room - size) * ShareBefore(across);
            Place(children[i], isColumn ? new Vector2(aside.X, at) : new Vector2(at, aside.Y), size);
            at += lengths[i] + between;
        }
    }

    /// <summary>
    /// Spread gives 0: along the line its room goes between the children, and across the line it
    /// equals Start.
    /// </summary>
    private static float ShareBefore(Align align) => align switch { Align.Center => 0.5f, Align.End => 1, _ => 0 };

    /// <summary>
    /// The lower bound keeps an empty stack from counting a gap of minus one.
    /// </summary>
    private float Gaps(List<RectTransform> children) => gap * Math.Max(0, children.Count - 1);

    private void FindWidths(List<RectTransform> children, float room, Span<float> widths)
    {
        for (int i = 0; i < children.Count; i++)
        {
            var child = children[i];
            if (isColumn) widths[i] = child.Horizontal == Sizing.Fill ? room : Layout.PreferredWidth(child);
            else widths[i] = child.Horizontal == Sizing.Fill ? 0 : Layout.PreferredWidth(child);

            // What hugs its content never sticks out: a text shrinks instead.
            if (isColumn && child.Horizontal == Sizing.Hug) widths[i] = Math.Min(widths[i], room);
        }
        if (!isColumn) ShareOut(children, room, widths, ofWidths: true);
    }

    private void FindHeights(List<RectTransform> children, float room, Span<float> widths, Span<float> heights)
    {
        for (int i = 0; i < children.Count; i++)
        {
            var child = children[i];
            // Across a row, filling means the full height; along a column it waits for ShareOut.
            if (child.Vertical == Sizing.Fill) heights[i] = isColumn ? 0 : room;
            else heights[i] = Layout.PreferredHeight(child, widths[i]);
        }
        if (isColumn) ShareOut(children, room, heights, ofWidths: false);
    }

    /// <summary>Gives free room to those that fill it, and takes missing room from those that hug their content.</summary>
    private void ShareOut(List<RectTransform> children, float room, Span<float> lengths, bool ofWidths)
    {
        // Lengths come in with zero for those that fill. The totals must be complete before any
        // length changes, hence two loops over the children.
        float free = room - Gaps(children), shares = 0, hugged = 0;
        for (int i = 0; i < children.Count; i++)
        {
            free -= lengths[i];
            var sizing = ofWidths ? children[i].Horizontal : children[i].Vertical;
            if (sizing == Sizing.Fill) shares += children[i].Share;
            else if (sizing == Sizing.Hug) hugged += lengths[i];
        }
        for (int i = 0; i < children.Count; i++)
        {
            var sizing = ofWidths ? children[i].Horizontal : children[i].Vertical;
            // Shares of 1 and 2 with 210 free become 70 and 140. Without free room the length
            // stays zero.
            if (free > 0 && sizing == Sizing.Fill) lengths[i] = free * children[i].Share / shares;
            // Hugging children shrink in proportion: 150 and 100 in a room of 200 lack 50, so each
            // keeps 0.8 of its length, 120 and 80. Fixed ones keep their size, so the lack can
            // exceed all that hugs; the lower bound then stops at zero.
            if (free < 0 && sizing == Sizing.Hug) lengths[i] = Math.Max(0, lengths[i] * (1 + free / hugged));
        }
    }
}
