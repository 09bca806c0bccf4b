using System.Numerics;

namespace Noxa.Engine;

/// <summary>Places the children of its rectangle by a rule. Sleeping ones and those that are free take no room.</summary>
public abstract class LayoutGroup : Component, ILayoutContent, ILayoutStep
{
    private readonly List<RectTransform> items = [];
    private Padding padding;

    public Padding Padding
    {
        get => padding;
        set => Change(ref padding, value);
    }

    public abstract float PreferredWidth { get; }

    public RectTransform RectTransform => (RectTransform)Transform;

    public abstract float PreferredHeight(float width);

    void ILayoutStep.Arrange()
    {
        Layout.FitOwnSize(RectTransform);
        Arrange(FindItems(), RectTransform.Size - new Vector2(padding.Horizontal, padding.Vertical));
    }

    protected abstract void Arrange(List<RectTransform> children, Vector2 room);

    /// <summary>The list is the group's own and lasts until the next call.</summary>
    protected List<RectTransform> FindItems()
    {
        items.Clear();
        for (int i = 0; i < Transform.ChildCount; i++)
            if (Transform.GetChild(i) is RectTransform { IsFree: false, SceneObject.Active: true } child) items.Add(child);
        return items;
    }

    /// <summary>Puts a child's upper left corner at a place counted from the padding's upper left corner, y down.</summary>
    protected void Place(RectTransform child, Vector2 corner, Vector2 size)
    {
        child.AnchorMin = child.AnchorMax = new Vector2(0, 1);
        child.SizeDelta = size;
        var position = new Vector2(
            padding.Left + corner.X + size.X * child.Pivot.X, -padding.Top - corner.Y - size.Y * (1 - child.Pivot.Y));
        if (child.AnchoredPosition != position) child.AnchoredPosition = position;
    }

    protected override void OnEnable() => UiChanges.NoteLayout();

    protected override void OnDisable() => UiChanges.NoteLayout();

    protected static void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        UiChanges.NoteLayout();
    }
}
