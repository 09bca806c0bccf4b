using System.Numerics;

namespace Noxa.Engine;

/// <summary>
/// A rectangle that hangs on its parent's rectangle. Each edge hangs on an anchor: a place of the parent from (0, 0), lower left, to
/// (1, 1). With both anchors on one point the rectangle has its own size; apart they stretch it.
/// </summary>
public sealed class RectTransform : Transform
{
    private Vector2 anchorMin = Middle, anchorMax = Middle, pivot = Middle;
    private Vector2 sizeDelta = new(100, 100);
    private Sizing horizontal, vertical;
    private float share = 1;
    private bool isFree;
    private Vector2 size, anchorPoint;
    private Pose pose = Pose.Rest;
    private Transform? measuredIn;
    private bool rectStale = true;

    public static readonly Vector2 Middle = new(0.5f, 0.5f);

    public Vector2 AnchorMin
    {
        get => anchorMin;
        set => Set(ref anchorMin, value);
    }

    public Vector2 AnchorMax
    {
        get => anchorMax;
        set => Set(ref anchorMax, value);
    }

    /// <summary>The point of the rectangle that is its position and the centre of its turns, from (0, 0) to (1, 1).</summary>
    public Vector2 Pivot
    {
        get => pivot;
        set => Set(ref pivot, value);
    }

    /// <summary>How much larger the rectangle is than the space between its anchors.</summary>
    public Vector2 SizeDelta
    {
        get => sizeDelta;
        set => Set(ref sizeDelta, value);
    }

    /// <summary>The pivot's place, from the anchors.</summary>
    [NotCopied]
    public Vector2 AnchoredPosition
    {
        get => new(base.LocalPosition.X, base.LocalPosition.Y);
        set => base.LocalPosition = new Vector3(value, base.LocalPosition.Z);
    }

    [NotCopied]
    public override Vector3 LocalPosition
    {
        get
        {
            Measure();
            return base.LocalPosition + new Vector3(anchorPoint, 0);
        }
        set
        {
            Measure();
            base.LocalPosition = value - new Vector3(anchorPoint, 0);
        }
    }

    /// <summary>The lower left corner, from the lower left anchor.</summary>
    [NotCopied]
    public Vector2 OffsetMin
    {
        get => AnchoredPosition - sizeDelta * pivot;
        set
        {
            var moved = value - OffsetMin;
            SizeDelta -= moved;
            AnchoredPosition += moved * (Vector2.One - pivot);
        }
    }

    /// <summary>The upper right corner, from the upper right anchor.</summary>
    [NotCopied]
    public Vector2 OffsetMax
    {
        get => AnchoredPosition + sizeDelta * (Vector2.One - pivot);
        set
        {
            var moved = value - OffsetMax;
            SizeDelta += moved;
            AnchoredPosition += moved * pivot;
        }
    }

    /// <summary>How a layout decides the width.</summary>
    public Sizing Horizontal
    {
        get => horizontal;
        set => Set(ref horizontal, value);
    }

    /// <summary>How a layout decides the height.</summary>
    public Sizing Vertical
    {
        get => vertical;
        set => Set(ref vertical, value);
    }

    /// <summary>Its share of free space, beside others that fill it.</summary>
    public float Share
    {
        get => share;
        set => Set(ref share, value);
    }

    /// <summary>Stands where it was put, even in a row or column.</summary>
    public bool IsFree
    {
        get => isFree;
        set => Set(ref isFree, value);
    }

    [NotCopied]
    public Vector2 Size
    {
        get
        {
            Measure();
            return size;
        }
        set => SizeDelta += value - Size;
    }

    /// <summary>The rectangle in its own space: the pivot is (0, 0).</summary>
    public Rect Rect
    {
        get
        {
            Measure();
            return new Rect(-pivot.X * size.X, -pivot.Y * size.Y, size.X, size.Y);
        }
    }

    /// <summary>The parent's rectangle in its own space; a parent without one is a point.</summary>
    public Rect ParentRect => Parent is RectTransform parent ? parent.Rect : default;

    /// <summary>Lower left, upper left, upper right, lower right.</summary>
    public void GetWorldCorners(Span<Vector3> corners)
    {
        var rect = Rect;
        corners[0] = TransformPoint(new Vector3(rect.X, rect.Y, 0));
        corners[1] = TransformPoint(new Vector3(rect.X, rect.Top, 0));
        corners[2] = TransformPoint(new Vector3(rect.Right, rect.Top, 0));
        corners[3] = TransformPoint(new Vector3(rect.Right, rect.Y, 0));
    }

    /// <summary>Whether a point of the world lies in the rectangle, grown on all sides by some units.</summary>
    public bool Contains(Vector2 worldPoint, float margin = 0)
    {
        if (WorldMatrix.GetDeterminant() == 0) return false;
        var point = Vector2.Transform(worldPoint, InverseMatrix);
        if (pose != Pose.Rest) point = Vector2.Transform(point, pose.Matrix(Rect.Center));
        return Rect.Grow(margin).Contains(point);
    }

    /// <summary>
    /// How the rectangle feels under the finger: drawn smaller, larger or moved, children included. Layout, hit area and the scale that
    /// animations set know nothing of it.
    /// </summary>
    [NotCopied]
    public Pose Pose
    {
        get => pose;
        set
        {
            if (pose == value) return;
            pose = value;
            MarkStale();
        }
    }

    protected override void FindLocalMatrix(out Matrix3x2 matrix)
    {
        Measure();
        base.FindLocalMatrix(out matrix);
        matrix.Translation += anchorPoint;
        if (pose != Pose.Rest) matrix = pose.Matrix(Rect.Center) * matrix;
    }

    protected override void ParentChanged()
    {
        RectChanged();
        UiChanges.NoteTree();
    }

    protected override void OrderChanged() => UiChanges.NoteTree();

    protected override void OnEnable() => UiChanges.NoteTree();

    protected override void OnDisable() => UiChanges.NoteTree();

    private void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        RectChanged();
        UiChanges.NoteLayout();
    }

    private void RectChanged()
    {
        MarkStale();
        if (rectStale) return;
        rectStale = true;
        for (int i = 0; i < ChildCount; i++)
            if (GetChild(i) is RectTransform child) child.RectChanged();
    }

    private void Measure()
    {
        // A new parent is noticed here as well: keeping the world place asks for the rectangle before anybody is told.
        if (!rectStale && ReferenceEquals(measuredIn, Parent)) return;
        rectStale = false;
        measuredIn = Parent;
        var around = ParentRect;
        var low = new Vector2(around.X, around.Y) + anchorMin * around.Size;
        var between = (anchorMax - anchorMin) * around.Size;
        size = between + sizeDelta;
        anchorPoint = low + between * pivot;
    }
}
