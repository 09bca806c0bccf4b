using System.Numerics;
using Noxa.Assets;

namespace Noxa;

/// <summary>
/// Lets the stars of a won level fall into their places, one after the other, while the score rolls up to its value. A tap ends the show.
/// </summary>
public sealed class StarShow : Component
{
    private const float FirstStar = 0.45f, Pause = 0.3f, FallTime = 0.25f, FallFrom = 2.2f;
    private const float ShakeTime = 0.22f, ShakeWidth = 4, ShakeSpeed = 70, RollTime = 1.2f;

    private static readonly string[] Chord = [Sounds.Star1, Sounds.Star2, Sounds.Star3];

    /// <summary>In the order in which they fall for one star, for two, and for three.</summary>
    public RectTransform[] Stars = [];
    public ParticleSystem? Feathers;

    /// <summary>Shakes when a star lands.</summary>
    public RectTransform? Panel;
    public Text? Score;

    private int won, landed, score;
    private float time = float.PositiveInfinity;
    private float shake = float.PositiveInfinity;

    private float End => Math.Max(RollTime, FirstStar + Pause * won);

    public void Begin(int stars, int reachedScore)
    {
        (won, landed, score, time) = (Math.Min(stars, Stars.Length), 0, reachedScore, 0);
        foreach (var star in Stars) star.SceneObject.Active = false;
        Show();
    }

    protected override void Update()
    {
        Shake();
        if (time >= End) return;
        time += Time.DeltaTime;
        if (Input.GetMouseButtonDown(0) || PressMotion.IsCalm) time = End;
        Show();
    }

    private void Show()
    {
        if (Score.IsAlive())
            Score.Value = ScoreCounter.FormatScore((int)(score * TweenHelper.EaseOutCubic(Math.Clamp(time / RollTime, 0, 1))));
        for (int i = 0; i < won; i++)
        {
            float fall = (time - FirstStar - Pause * i) / FallTime;
            if (fall < 0) break;
            var star = PlaceOf(i);
            star.SceneObject.Active = true;
            float scale = float.Lerp(FallFrom, 1, Math.Min(1, fall * fall));
            star.LocalScale = new Vector3(scale, scale, 1);
            if (fall >= 1 && landed == i) Land(star);
        }
    }

    /// <summary>The middle one comes last, and only two stars leave the right place free.</summary>
    private RectTransform PlaceOf(int star) => won == 2 && star == 1 ? Stars[2] : Stars[star];

    private void Land(RectTransform star)
    {
        SoundController.Say(Chord[landed++]);
        if (landed == Chord.Length) SoundController.Say(Music.JingleThreeStars);
        shake = 0;
        if (!Feathers.IsAlive() || PressMotion.IsCalm) return;
        Feathers.Transform.Position = star.Position;
        Feathers.Play();
    }

    private void Shake()
    {
        if (!Panel.IsAlive() || shake > ShakeTime) return;
        shake += Time.DeltaTime;
        float rest = Math.Max(0, 1 - shake / ShakeTime);
        Panel.Pose = new Pose(1, new Vector2(ShakeWidth * rest * MathF.Sin(shake * ShakeSpeed), 0));
    }
}
