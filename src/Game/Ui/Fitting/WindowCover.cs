using System.Numerics;

namespace Noxa;

/// <summary>
/// Stretches a rectangle over all that the window shows, however wide or high that is and wherever the rectangle's parent stands.
/// </summary>
public sealed class WindowCover : Component
{
    protected override void OnEnable() => Fit();

    /// <summary>Late enough for what a routine has just moved under another parent.</summary>
    protected override void LateUpdate() => Fit();

    private void Fit()
    {
        if (Transform is not RectTransform { Parent: RectTransform parent } rect) return;
        var seen = Screen.Visible;
        var from = UiSpace.FromStage(parent, new Vector2(seen.X, seen.Y));
        var to = UiSpace.FromStage(parent, new Vector2(seen.Right, seen.Top));
        rect.AnchorMin = rect.AnchorMax = RectTransform.Middle;
        rect.SizeDelta = to - from;
        rect.AnchoredPosition = (from + to) / 2 - parent.Rect.Center;
    }
}
