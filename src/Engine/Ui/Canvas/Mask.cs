/*
 * Insets its own rectangle by the padding and notes a tree change whenever it is switched on or
 * off.
 */
namespace Noxa.Engine;

/// <summary>Shows what lies below it only within its rectangle.</summary>
public sealed class Mask : Component
{
    /// <summary>
    /// A positive side makes the opening smaller, a negative one widens it.
    /// </summary>
    public Padding Padding;

    internal Rect Opening
    {
        get
        {
            var rect = ((RectTransform)Transform).Rect;
            return Rect.FromEdges(rect.X + Padding.Left, rect.Y + Padding.Bottom, rect.Right - Padding.Right, rect.Top - Padding.Top);
        }
    }

    protected override void OnEnable() => UiChanges.NoteTree();

    protected override void OnDisable() => UiChanges.NoteTree();
}
