using Noxa.Assets;
using static Noxa.Engine.UiBuilder;

namespace Noxa.Ui;

public static partial class Widgets
{
    /// <summary>An inset with a column that may be longer than it is; a thumb at its side says so.</summary>
    public static Image Scrolling(float gap, params ReadOnlySpan<Node> children)
    {
        var area = Scroll(gap, children).Fill(new Padding(24, 16, 36, 16));
        var thumb = Plate(Pictures.Interface.Thumb).Named("Thumb").Color(Palette.Caption.WithAlpha(0.55f)).Size(12, 56).At(Corner.Middle);
        var track = Make<ScrollThumb>("Track").Fill(new Padding(0, 24, 0, 24)).Containing(thumb);
        var rect = (RectTransform)track.Transform;
        (rect.AnchorMin, rect.OffsetMin) = (Corner.BottomRight, rect.OffsetMin with { X = -36 });
        (track.Area, track.Thumb) = (area, thumb);
        return Inset(area, track);
    }
}
