using Noxa.Assets;
using static Noxa.Engine.UiBuilder;

namespace Noxa.Ui;

public static partial class Widgets
{
    /// <summary>Darkens the screen, but for the windows that are cut into it. Presses go through.</summary>
    public static PopupMasks Veil()
    {
        var veil = Make<VeilGraphic>("Veil").With(new WindowCover()).Color(Palette.Veil).With(new CanvasRaycastFilter());
        veil.Corners = Art.Find(Pictures.Interface.Window);
        var masks = Make<PopupMasks>("Windows").Fill();
        veil.Containing(masks);
        return masks;
    }
}
