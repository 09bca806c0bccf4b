using System.Numerics;

namespace Noxa;

/// <summary>
/// Stretches a sheet over the height of the window, so that what hangs on its edges keeps its distance from those of the window.
/// </summary>
public sealed class WindowHeight : Component
{
    /// <summary>So much of a wide window's spare room the sheet takes on each side.</summary>
    public float Margin;

    protected override void OnEnable() => Fit();

    protected override void Update() => Fit();

    private void Fit()
    {
        var rect = (RectTransform)Transform;
        rect.AnchorMin = rect.AnchorMax = RectTransform.Middle;
        rect.SizeDelta = new Vector2(Math.Min(Screen.Visible.Width, Screen.Width + 2 * Margin), Screen.Visible.Height);
    }
}
