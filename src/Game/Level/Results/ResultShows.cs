/*
 * Builds the canvas that lies over the board when a level ends, with one show each for praise, a
 * win and a loss. Each show's method assembles its pictures and words, gives them timed plans from
 * ResultMotions and passes them to Show, which adds the veil and the sound and puts the whole to
 * sleep. Build then hands the shows, keyed by kind, to the controller, whose PlayAnimation wakes
 * one of them.
 */
using System.Numerics;
using Noxa.Assets;
using Noxa.Switcher.View;
using Noxa.Ui;
using static Noxa.Animation.InGameFullScreenAnimationController;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Animation;

/// <summary>What is seen over the board when a level ends.</summary>
public static class ResultShows
{
    /// <summary>
    /// WonTime is the real length of the won show, which is done when its text has played. The lost
    /// show ends by its own ShowTime, also 2.5 seconds, so LostTime must change together with it,
    /// or the words are cut off or leave the veil standing alone.
    /// </summary>
    private const float PraiseTime = 1.7f, WonTime = 3, LostTime = 2.5f;

    private static readonly Template Firework = new("Firework", MakeFirework);

    /// <param name="departing">What leaves a won level, and which way.</param>
    public static Canvas Build(params (Transform Part, Vector3 Way)[] departing)
    {
        // Shared on purpose: the won show calls Leave on it, and as a component of the sheet it
        // gets the updates that move the parts.
        var departure = new Departure { Parts = departing };
        var sheet = Canvas("Results").Fill();
        (sheet.OverrideSorting, sheet.SortingLayer, sheet.SortingOrder) = (true, Layers.UI, 1);
        var shows = new Dictionary<Animations, InGameAnimation>
        {
            [Animations.Congratulation] = Praise(),
            [Animations.Won] = Won(departure),
            [Animations.Lost] = Lost(),
        };
        foreach (var show in shows.Values) sheet.Containing(show);
        return sheet.With(departure).With(new InGameFullScreenAnimationController { AnimationsData = shows });
    }

    private static CongratulationAnimationController Praise()
    {
        var words = Words("result.praise.done", 96, PraiseTime).At(360, 600);
        return Show(
            new CongratulationAnimationController
            {
                TextAnimation = words.GetComponent<Animator>()!,
                LocalizedText = words.GetComponent<LocalizedText>()!,
                Fallback = "result.praise.done",
                TextForStar = new()
                {
                    [1] = ["result.praise.good", "result.praise.nice"],
                    [2] = ["result.praise.great", "result.praise.super"],
                    [3] = ["result.praise.fantastic", "result.praise.brilliant"],
                },
            },
            Sounds.GoalsAll, "Praise", Rays(600, 760, PraiseTime), words);
    }

    private static LevelWonAnimationController Won(Departure departure)
    {
        var words = Words("result.won", 92, WonTime).At(360, 730);
        // Belongs to the fireworks alone: each won show first destroys all children of this node.
        var fireworks = Make<RectTransform>("Fireworks").Size(0, 0).At(360, 900);
        // The show picks by number of stars minus one, so the order counts. The names are given in
        // the order of falling: of three, the large middle star comes last, starting at 0.5 + 2 ×
        // 0.3 = 1.1 seconds and landing at 1.35.
        Animator[] stars = [Stars("Left"), Stars("Left", "Middle"), Stars("Left", "Right", "Middle")];
        var nightcap = Picture(Pictures.Interface.Nightcap, 260).At(360, 500).With(new CanvasGroup())
            .SceneObject.Add<Animator>(it => it.Plan = ResultMotions.Words(WonTime));
        return Show(
            new LevelWonAnimationController
            {
                TextAnimation = words.GetComponent<Animator>()!,
                StarsAnimations = stars,
                NightmareAnimation = nightcap,
                FireworkTemplate = Firework,
                FireworkParent = fireworks,
                Departure = departure,
            },
            Music.JingleLevelWon, "Won", Rays(520, 1100, WonTime), fireworks, stars[0], stars[1], stars[2], nightcap, words);
    }

    private static LevelLostAnimationController Lost()
    {
        // This key is only the text to begin with; OnConfigure sets the fitting one at each show.
        var words = Words("result.no_moves", 84, LostTime).At(360, 800);
        var guide = Figure(Pictures.Characters.Guide, 360).At(360, 540).With(new CanvasGroup())
            .With(new Animator { Plan = ResultMotions.Words(LostTime) });
        return Show(
            new LevelLostAnimationController
            {
                GuideAnimation = guide.Puppet,
                TextAnimation = words.GetComponent<Animator>()!,
                LostTranslation = words.GetComponent<LocalizedText>()!,
                OutOfMovesTranslationKey = "result.no_moves",
                NoPossibleMovesTranslationKey = "result.no_matches",
            },
            Sounds.MovesOut, "Lost", guide, words);
    }

    /// <summary>It sleeps until it is its turn.</summary>
    private static T Show<T>(T show, string clip, string name, params ReadOnlySpan<Node> content) where T : InGameAnimation
    {
        // The veil's own alpha is the goal of the fade: the base class remembers the colour at the
        // first show and dims up to it.
        var veil = Area(Palette.Veil).With(new WindowCover());
        (show.Background, show.ClipToPlay) = (veil, AudioClip.Named(clip));
        return Make<RectTransform>(name).Fill().Containing(veil).Containing(content).Asleep().With(show).GetComponent<T>()!;
    }

    private static Text Words(string key, float size, float seconds) =>
        Say(key, Lettering.OnViolet with { Size = size }).Size(660, size * 1.5f)
        .With(new CanvasGroup()).With(new Animator { Plan = ResultMotions.Words(seconds) });

    /// <summary>
    /// The spinning picture is a child of its own, so that its turning stays apart from the scale
    /// and alpha that the plan drives on the parent.
    /// </summary>
    private static RectTransform Rays(float y, float size, float seconds) =>
        Make<RectTransform>("Rays").Size(size, size).At(360, y).With(new CanvasGroup())
            .With(new Animator { Plan = ResultMotions.Words(seconds) })
            .Containing(Picture(Pictures.Effects.Rays, size).Color(Palette.Gold.WithAlpha(0.5f)).At(Corner.Middle).With(new MapSpin()));

    /// <summary>Three places, some of which are filled.</summary>
    private static Animator Stars(params ReadOnlySpan<string> won)
    {
        var places = Make<RectTransform>($"Stars{won.Length}").Size(560, 300).At(360, 520).With(new CanvasGroup());
        foreach (string place in (string[])["Left", "Right", "Middle"]) places.Containing(Star(Pictures.Interface.StarEmpty, place));
        // The name ties a won star to its track in ResultMotions.Stars, which finds it by that
        // name. The empty places lie beneath and don't get it here, so they stay put while the won
        // ones fall.
        foreach (string place in won) places.Containing(Star(Pictures.Interface.StarWon, place).Named(place));
        return places.With(new Animator { Plan = ResultMotions.Stars(WonTime, won) }).GetComponent<Animator>()!;
    }

    /// <summary>
    /// Places are measured within the 560 by 300 box made in Stars: 96 and 464 both lie 184 from
    /// the middle at 280. Any name other than Left and Right lands in the middle.
    /// </summary>
    private static Image Star(string picture, string place) => place switch
    {
        "Left" => Picture(picture, 176).At(96, 180),
        "Right" => Picture(picture, 176).At(464, 180),
        _ => Picture(picture, 232).At(280, 130),
    };

    /// <summary>Bursts far above its place, so that its turn spreads several over the sky.</summary>
    private static SceneObject MakeFirework()
    {
        var burst = new SceneObject("Burst").Add<ParticleSystem>(it =>
        {
            (it.SortingLayer, it.SortingOrder) = (Layers.UI, 2);
            // With eight fireworks the last starts after about 7 × 0.2 = 1.4 seconds. Its burst of
            // 0.1 and a lifetime of up to 1.3 end near 2.8, just within WonTime.
            it.Effect = new ParticleEffect
            {
                Sprites = [Art.Find(Pictures.Effects.Star), Art.Find(Pictures.Effects.Spark), Art.Find(Pictures.Effects.Confetti)],
                Duration = 0.1f,
                Burst = 40,
                Lifetime = new Between(0.7f, 1.3f),
                Speed = new Between(150, 420),
                Drag = 0.8f,
                Gravity = new Vector2(0, -260),
                Size = new Between(30, 70),
                Sizes = [1, 1, 0],
                Spin = new Between(-180, 180),
                Tints = [Palette.Gold, Palette.Ribbon, Palette.Go, Color.White, Tints.Of(Switcher.ElementColor.Blue)],
            };
        });
        // The won show turns the parent, not the burst, so this distance becomes the radius of an
        // arc: at 30 degrees the burst moves 520 × 0.5 = 260 to the side.
        burst.Transform.LocalPosition = new Vector3(0, 520, 0);
        return Make<RectTransform>("Firework").Size(0, 0).Containing(burst).SceneObject;
    }
}
