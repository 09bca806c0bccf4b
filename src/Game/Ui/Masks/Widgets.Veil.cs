using Noxa.Assets;
using static Noxa.Engine.UiBuilder;

namespace Noxa.Ui;

public static partial class Widgets
{
    /// <summary>Darkens the screen and takes all presses, but for the windows that are cut into it.</summary>
    public static PopupMasks Veil()
    {
        var veil = Make<VeilGraphic>("Veil").With(new WindowCover()).Color(Palette.Veil).With(new CanvasRaycastFilter());
        (veil.Corners, veil.RaycastTarget) = (Art.Find(Pictures.Interface.Window), true);
        var masks = Make<PopupMasks>("Windows").Fill();
        veil.Containing(masks);
        return masks;
    }
}
