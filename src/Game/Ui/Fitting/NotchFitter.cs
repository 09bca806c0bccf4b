/*
 * Moves the root's vertical anchors to the insets of the current orientation, as fractions of the
 * screen's height; the base class decides when to fit.
 */
using System.Numerics;

namespace Noxa;

/// <summary>Keeps a screen between the insets of the upper and lower edge.</summary>
public sealed class NotchFitter : PortraitFitter
{
    public RectTransform? UiRootRectTransform;

    protected override void Fit()
    {
        if (UiRootRectTransform is not { } root || !root.IsAlive()) return;
        float height = Screen.PixelHeight;
        // An inset of 120 on a height of 2400 puts the lower anchor at 0.05.
        root.AnchorMin = root.AnchorMin with { Y = NotchConfigurator.GetSafeInsetBottomInPixels(Orientation) / height };
        root.AnchorMax = root.AnchorMax with { Y = 1 - NotchConfigurator.GetSafeInsetTopInPixels(Orientation) / height };
        // Without offsets the edges lie exactly on the anchors.
        root.OffsetMin = root.OffsetMax = Vector2.Zero;
    }
}
