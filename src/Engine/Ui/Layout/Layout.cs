namespace Noxa.Engine;

/// <summary>Sizes and places what rows, columns, grids and fitters hold, once a frame, and only when something changed.</summary>
public static class Layout
{
    private static List<(int Depth, ILayoutStep Step)>? spareSteps = [];

    /// <summary>Puts everything below a rectangle in its place at once, so that its sizes can be read.</summary>
    public static void RebuildNow(RectTransform rect)
    {
        var steps = TakeSteps();
        Collect(rect, 0, steps);
        Run(steps);
    }

    internal static void Run(ActiveList<ILayoutStep> running)
    {
        var steps = TakeSteps();
        for (int i = 0; i < running.Count; i++)
            if (running[i] is Component { IsDestroyed: false } component) steps.Add((DepthOf(component.Transform), (ILayoutStep)component));
        Run(steps);
    }

    internal static float PreferredWidth(RectTransform rect)
    {
        if (rect.Horizontal == Sizing.Fixed) return rect.Size.X;
        float width = 0;
        foreach (var component in rect.SceneObject.ComponentSpan)
            if (component is ILayoutContent content) width = Math.Max(width, content.PreferredWidth);
        return width;
    }

    internal static float PreferredHeight(RectTransform rect, float width)
    {
        if (rect.Vertical == Sizing.Fixed) return rect.Size.Y;
        float height = 0;
        foreach (var component in rect.SceneObject.ComponentSpan)
            if (component is ILayoutContent content) height = Math.Max(height, content.PreferredHeight(width));
        return height;
    }

    /// <summary>For a rectangle that hugs its content but stands in no row, column or grid.</summary>
    internal static void FitOwnSize(RectTransform rect)
    {
        if (rect is { Horizontal: not Sizing.Hug, Vertical: not Sizing.Hug } || IsManaged(rect)) return;
        var size = rect.Size;
        if (rect.Horizontal == Sizing.Hug) size.X = PreferredWidth(rect);
        if (rect.Vertical == Sizing.Hug) size.Y = PreferredHeight(rect, size.X);
        rect.Size = size;
    }

    private static bool IsManaged(RectTransform rect) =>
        !rect.IsFree && rect.Parent is RectTransform parent && parent.SceneObject.GetComponent<LayoutGroup>() is { Enabled: true };

    private static void Run(List<(int Depth, ILayoutStep Step)> steps)
    {
        // Steps of one depth don't touch each other, so their order is free.
        steps.Sort(static (a, b) => a.Depth.CompareTo(b.Depth));
        foreach (var (_, step) in steps) step.Arrange();
        steps.Clear();
        spareSteps = steps;
    }

    private static void Collect(Transform at, int depth, List<(int Depth, ILayoutStep Step)> steps)
    {
        if (!at.SceneObject.Active) return;
        foreach (var component in at.SceneObject.ComponentSpan)
            if (component is ILayoutStep step && component.Enabled) steps.Add((depth, step));
        for (int i = 0; i < at.ChildCount; i++) Collect(at.GetChild(i), depth + 1, steps);
    }

    /// <summary>An arrangement may itself ask for a layout, so the list in use is out of reach.</summary>
    private static List<(int Depth, ILayoutStep Step)> TakeSteps() => Interlocked.Exchange(ref spareSteps, null) ?? [];

    private static int DepthOf(Transform at)
    {
        int depth = 0;
        while (at.Parent is { } parent) (at, depth) = (parent, depth + 1);
        return depth;
    }
}
