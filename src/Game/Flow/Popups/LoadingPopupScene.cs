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
        var (veil, sign) = (Area(Color.Clear).With(new WindowCover()), WaitingSign().Asleep());
        return Layers(Cover(), veil, sign).Named("Loading").With(new PopupIdentifier())
            .With(new LateSign { Veil = veil, Sign = sign.SceneObject });
    }
}
