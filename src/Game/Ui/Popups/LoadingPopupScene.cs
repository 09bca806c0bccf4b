using Noxa.Assets;
using Noxa.StateFlow;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>Keeps the player's hands off while something is under way; only a long wait becomes visible.</summary>
public static class LoadingPopupScene
{
    public const string Name = "PopupLoading";

    [Scene(Name)]
    public static RectTransform Build()
    {
        var cover = Area(Color.Clear).Named("Cover").Fill(-Screen.Height);
        cover.RaycastTarget = true;
        var sign = Figure(Pictures.Board.PillowPurpleLarge, 160).Named("Sign").At(Corner.Middle).Asleep();
        return Layers(cover, sign).Named("Loading").With(new PopupIdentifier()).With(new LateSign { Sign = sign.SceneObject });
    }
}
