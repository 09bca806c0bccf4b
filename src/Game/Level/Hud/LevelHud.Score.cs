using System.Numerics;
using Noxa.Assets;
using Noxa.Design;
using Noxa.Ui;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa;

public static partial class LevelHud
{
    private const float BarWidth = 592, Edge = 4, StarSize = 68;

    /// <summary>Where the middle of a star stands at the score 0, and how far it is from there to the last one.</summary>
    private const float FirstStar = 16, StarTrack = 536;

    /// <summary>The bar reaches so far beyond the middle of a star that was just won.</summary>
    private const float Lead = 36;

    private static Slider ScoreBar()
    {
        var score = Write("0", Lettering.OnGold with { Size = 32 }).Left();
        var fill = Area(Art.Find(Pictures.Interface.ScoreFill), Color.White);
        var track = Make<RectTransform>("Track").Containing(fill);
        (track.AnchorMin, track.AnchorMax) = (Corner.TopLeft, Corner.TopLeft);
        track.Size(StarTrack, 48).At(FirstStar + Lead + StarTrack / 2, 28);
        fill.RectTransform.OffsetMin = new Vector2(Edge - FirstStar - Lead, 0);

        // A mark begins at its score and ends a tenth of the way later; it is its middle that counts.
        var marks = Make<RectTransform>("Stars").Size(StarTrack, 56).At(FirstStar + StarTrack * 0.45f, 28);
        RectTransform[] markers = [StarMark("OneStar"), StarMark("TwoStars"), StarMark("ThreeStars")];
        marks.Containing(markers[0], markers[1], markers[2]);

        var star = Figure(Pictures.Interface.StarWon, 170).At(Corner.Middle).Asleep();
        var flight = AbovePieces("EarnedStar", Make<RectTransform>("Place").Size(0, 0).At(BarWidth / 2 - 48, 330).Containing(star));

        var bar = Area(Art.Find(Pictures.Interface.ScoreBar), Color.White).Named("Score").Size(BarWidth, 60)
            .Containing(track, marks, score.At(Corner.TopLeft, 0, 28), flight).SceneObject.Add<Slider>();
        score.Pivot(Corner.Left).RectTransform.AnchoredPosition = new Vector2(28, -28);
        (bar.Fill, bar.Interactable) = (fill.RectTransform, false);
        return bar.With(new ScoreCounter
        {
            Score = score,
            Progress = bar,
            StarMarkers = markers,
            StarAnimation = star,
            DimmedStar = Art.Find(Pictures.Interface.StarEmpty),
            HighlightedStar = Art.Find(Pictures.Interface.StarWon),
        });
    }

    private static RectTransform StarMark(string name)
    {
        var star = Picture(Pictures.Interface.StarEmpty, StarSize).At(Corner.Middle, 0, -2).With(new Animator { Plan = HudMotions.Pulse });
        star.RaycastTarget = true;
        star.Explained("game.tooltip.stars", TooltipConfigurator.Orientation.Bottom);
        return Make<RectTransform>(name).FillHeight().Containing(star).Asleep();
    }
}
