using Noxa.Animation;
using Noxa.Assets;
using static Noxa.Engine.UiBuilder;

namespace Noxa.Ui;

public static partial class Widgets
{
    /// <summary>"Loading", with dots that come one by one. They stand beside the word, so that it keeps its place.</summary>
    public static Text LoadingWord(float size)
    {
        var style = Lettering.OnViolet with { Size = size };
        var dots = Say("loading.dots", style, "").Named("Dots").Left().Size(size * 2, size * 2).At(Corner.Right, size + 2);
        return Say("loading.title", style).Containing(dots)
            .With(new DotsAnimation { Text = dots.GetComponent<LocalizedText>(), Speed = 0.3f });
    }

    /// <summary>Says over a dimmed screen that the game has not forgotten the player; it sleeps until the wait grows long.</summary>
    public static RectTransform WaitingSign() => Layers(
            Figure(Pictures.Board.PillowPurpleLarge, 160).At(Corner.Middle, 0, -40).With(new Floating { Height = 14, Seconds = 0.9f }),
            LoadingWord(36).At(Corner.Middle, 0, 90))
        .Named("Sign");

    /// <summary>Unseen, it takes the pointer from all that lies below.</summary>
    public static Image Cover()
    {
        var cover = Area(Color.Clear).Named("Cover").With(new WindowCover());
        cover.RaycastTarget = true;
        return cover;
    }

    private static Canvas Indicator()
    {
        var (cover, sign) = (Cover().Asleep(), Layers(Area(Palette.Veil).With(new WindowCover()), WaitingSign()).Asleep());
        var sheet = Make<Canvas>("Waiting").Fill().Containing(cover, sign);
        (sheet.OverrideSorting, sheet.SortingLayer, sheet.SortingOrder) = (true, Layers.Tips, 2);
        return sheet.With(new LoadingIndicator { Cover = cover.SceneObject, LoadingAnimation = sign.SceneObject });
    }
}
