/*
 * Follows the score of the current game state and shows it as a rolling number, a bar and up to
 * three stars. Start waits for a state and Configure lays out the bar from the level's star
 * scores; Update then passes each new score to UpdateScore and draws the rolling number. New stars
 * go from LetStarsFly through AnimateStar to Land, which calls LetStarsFly again. The fields
 * isAnimating and achievedStars keep that loop to one flight at a time. When another game state
 * appears, the wait begins again.
 */
using System.Collections;
using Noxa.Animation;
using Noxa.Assets;
using Noxa.Switcher;

namespace Noxa;

/// <summary>The score as a number and as a bar that ends at three stars. A star flies to its mark on the bar when it is earned.</summary>
public sealed class ScoreCounter : Component
{
    private const int MostStars = 3;
    private const float FlightTime = 0.5f;

    /// <summary>So much of the bar belongs to the number: the first star stands behind it, however soon it is won.</summary>
    private const float NumberShare = 0.32f;

    private const string KEY_STARS = "game.tooltip.stars.stars", KEY_STAR = "game.tooltip.stars.star";

    private static readonly string[] StarAchievedClips = [Sounds.Star1, Sounds.Star2, Sounds.Star3];

    public Text Score = null!;
    public Slider Progress = null!;

    /// <summary>For one star, two and three; each holds the picture of its star.</summary>
    public RectTransform[] StarMarkers = [];

    /// <summary>Appears and flies.</summary>
    public PuppetGraphic StarAnimation = null!;

    public Sprite DimmedStar = null!;
    public Sprite HighlightedStar = null!;

    private GameState? GameState;
    private LevelDefinition? LevelDefinition;
    private int LastScore = -1;
    /// <summary>
    /// The highest star that has landed; it stays unchanged during a flight.
    /// </summary>
    private int achievedStars;
    private bool isAnimating;
    private RollingNumber shown;

    /// <summary>The way in which all screens write a score.</summary>
    public static string FormatScore(int value) => value.ToString("#,#0", Numbers.Format);

    public void Configure(GameState state)
    {
        GameState = state;
        LevelDefinition = Game.instance is { } game ? Universe.instance?.GetLevel(game.CurrentLevel) : null;
        // Set before the markers, because ShareOf divides by it. Without a level or a score for
        // three stars, the huge maximum keeps that division from being one by zero.
        Progress.MaxValue = ScoreFor(MostStars) is > 0 and var most ? most : int.MaxValue;
        for (int stars = 1; stars <= MostStars; stars++)
        {
            SetMarkerPosition(StarMarkers[stars - 1], stars == MostStars ? 1 : ShareOf(ScoreFor(stars)));
            StarMarkers[stars - 1].SceneObject.Active = ScoreFor(stars) > 0;
            // Dimming makes no sound, so a new level starts quietly.
            ToggleStars(stars, active: false);
            ConfigureTooltip(stars);
        }
        achievedStars = 0;
        // The number starts at 0 and rolls to the state's score, which may already be above 0.
        shown.Set(0);
        UpdateScore(state.Score);
        // Needed for a score of 0, where Advance never reports a change and nothing would be
        // written.
        Show(shown.Shown);
    }

    protected override void Start() => StartRoutine(ConfigureWhenReady());

    protected override void Update()
    {
        if (GameState is null) return;
        if (GameState != GameBoardController.GameState)
        {
            GameState = null;
            StartRoutine(ConfigureWhenReady());
            return;
        }
        if (GameState.Score != LastScore) UpdateScore(GameState.Score);
        if (shown.Advance(Time.DeltaTime)) Show(shown.Shown);
    }

    private static void SetMarkerPosition(RectTransform marker, float fraction)
    {
        // The marker spans a tenth of its parent's width, with its left edge at the fraction.
        const float width = 0.1f;
        (marker.AnchorMin, marker.AnchorMax) = (marker.AnchorMin with { X = fraction }, marker.AnchorMax with { X = fraction + width });
    }

    private IEnumerator ConfigureWhenReady()
    {
        while (GameBoardController.GameState is null) yield return null;
        Configure(GameBoardController.GameState);
    }

    private int ScoreFor(int stars) => LevelDefinition?.GetScoreForStars(stars) ?? 0;

    /// <summary>
    /// Stretches the start of the bar when the first star comes early. With 1000 for one star and
    /// 10000 for three, 500 gives 0.16, 1000 gives 0.32 and 5500 gives 0.66. Had the first star
    /// taken 4000, the share would be plain score / most.
    /// </summary>
    private float ShareOf(int score)
    {
        float first = ScoreFor(1), most = Progress.MaxValue;
        // This also keeps both divisions below valid: past this line, first is above 0 and less
        // than most.
        if (first <= 0 || first >= most * NumberShare) return score / most;
        return score < first ? score / first * NumberShare : float.Lerp(NumberShare, 1, (score - first) / (most - first));
    }

    private void UpdateScore(int score)
    {
        LastScore = score;
        shown.RollTo(score);
        LetStarsFly();
    }

    /// <summary>Only the highest new star flies; those below it light up with it.</summary>
    private void LetStarsFly()
    {
        // A score that rises during a flight is only remembered in LastScore; Land asks again.
        if (isAnimating || LevelDefinition?.GetStarsForScore(LastScore) is not { } earned || earned <= achievedStars) return;
        earned = Math.Min(earned, MostStars);
        // From no stars to three, the first and second light up here at once and the third flies.
        for (int stars = achievedStars + 1; stars < earned; stars++) ToggleStars(stars, active: true);
        // Checked again because the cap may have lowered earned to what is already achieved.
        if (earned > achievedStars) StartRoutine(AnimateStar(earned));
    }

    private IEnumerator AnimateStar(int stars)
    {
        isAnimating = true;
        var star = StarAnimation.SceneObject;
        star.Active = true;
        var appearance = StarAnimation.Puppet.Play("spawn", 1);
        while (appearance.IsPlaying) yield return null;

        var marker = StarMarkers[stars - 1];
        // Scales the flying star to the width of the marker's picture: 60 against 120 gives 0.5.
        float size = marker.GetComponentInChildren<Image>()!.RectTransform.Size.X / StarAnimation.RectTransform.Size.X;
        Scaler.Assign(star).Setup(star, size, Scaler.Present).Time(FlightTime).StartAnimation();
        var flight = Mover.Assign(star).Setup(star, marker).XY().Curved().Time(FlightTime);
        // Attached before the start, so that the end of the flight cannot be missed.
        flight.OnAnimationEnd += _ => Land(stars);
        flight.StartAnimation();
    }

    /// <summary>
    /// Both fields must be updated before LetStarsFly runs, or it would return early or send the
    /// same star again. Position and scale are reset because the next flight reuses this object.
    /// </summary>
    private void Land(int stars)
    {
        ToggleStars(stars, active: true);
        (achievedStars, isAnimating) = (stars, false);
        StarAnimation.SceneObject.Active = false;
        StarAnimation.RectTransform.AnchoredPosition = default;
        StarAnimation.Scale(1);
        // The score may have gone on meanwhile, and need not change again.
        LetStarsFly();
    }

    private void ToggleStars(int stars, bool active)
    {
        // Configure may have just deactivated the marker, so inactive children must be searched
        // too.
        var picture = StarMarkers[stars - 1].GetComponentInChildren<Image>(includeInactive: true)!;
        picture.Sprite = active ? HighlightedStar : DimmedStar;
        if (!active) return;
        SoundController.Say(StarAchievedClips[stars - 1]);
        if (!PressMotion.IsCalm) picture.GetComponent<Animator>()?.Play(HudMotions.Play);
    }

    private void ConfigureTooltip(int stars)
    {
        string unit = Texts.instance?.Get(stars == 1 ? KEY_STAR : KEY_STARS) ?? "";
        StarMarkers[stars - 1].GetComponentInChildren<LocalizedText>(includeInactive: true)
            .Say(null, FormatScore(ScoreFor(stars)), $"{stars}", unit);
    }

    private void Show(int score)
    {
        Score.Value = FormatScore(score);
        // The bar gets the stretched share, not the raw score: in the example at ShareOf, 500
        // points fill 1600 of 10000.
        Progress.Value = ShareOf(score) * Progress.MaxValue;
    }
}
