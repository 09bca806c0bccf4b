using Noxa.Assets;

namespace Noxa;

/// <summary>
/// The stars of a won level stand in their places: the player has just seen them fall. Only the score still rolls up to its value.
/// </summary>
public sealed class StarShow : Component
{
    /// <summary>From the first one that is won to the last.</summary>
    public SceneObject[] Stars = [];
    public ParticleSystem? Feathers;
    public Text? Score;

    private RollingNumber score;
    private int won;

    public void Begin(int stars, int reachedScore)
    {
        won = stars;
        for (int i = 0; i < Stars.Length; i++) Stars[i].Active = i < stars;
        score.Set(0);
        score.RollTo(reachedScore);
        Show();
    }

    public void Cheer()
    {
        if (won == Stars.Length) SoundController.Say(Music.JingleThreeStars);
        if (won > 0 && !PressMotion.IsCalm && Feathers.IsAlive()) Feathers.Play();
    }

    protected override void Update()
    {
        if (score.Advance(Time.DeltaTime)) Show();
    }

    private void Show()
    {
        if (Score.IsAlive()) Score.Value = ScoreCounter.FormatScore(score.Shown);
    }
}
