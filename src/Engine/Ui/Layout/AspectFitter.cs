/*
 * Sets the size of its own rectangle from a ratio of width to height. Enabling it or setting a
 * property reports a layout change. Layout calls Arrange on outer objects first, so a parent sized
 * by its own layout step is settled before its room is read here.
 */
using System.Numerics;

namespace Noxa.Engine;

/// <summary>Keeps its rectangle's shape.</summary>
public sealed class AspectFitter : Component, ILayoutStep
{
    private float ratio = 1;
    private AspectMode mode = AspectMode.FitInParent;

    /// <summary>Width for one unit of height.</summary>
    public float Ratio
    {
        get => ratio;
        set
        {
            // Arrange divides by the ratio, so it has to stay above zero.
            ratio = Math.Max(0.001f, value);
            UiChanges.NoteLayout();
        }
    }

    public AspectMode Mode
    {
        get => mode;
        set
        {
            mode = value;
            UiChanges.NoteLayout();
        }
    }

    void ILayoutStep.Arrange()
    {
        var rect = (RectTransform)Transform;
        var size = rect.Size;
        var room = rect.ParentRect.Size;
        // A room of 200 by 100 with ratio 1 is wider: fitting gives 100 by 100, covering 200 by
        // 200.
        bool isWider = room.X > room.Y * ratio;
        rect.Size = mode switch
        {
            AspectMode.HeightFollowsWidth => size with { Y = size.X / ratio },
            AspectMode.WidthFollowsHeight => size with { X = size.Y * ratio },
            AspectMode.CoverParent => isWider ? new Vector2(room.X, room.X / ratio) : new Vector2(room.Y * ratio, room.Y),
            _ => isWider ? new Vector2(room.Y * ratio, room.Y) : new Vector2(room.X, room.X / ratio),
        };
    }

    protected override void OnEnable() => UiChanges.NoteLayout();
}
