namespace Noxa.Animation;

/// <summary>Praises the player as soon as all goals are met.</summary>
public sealed class CongratulationAnimationController : InGameAnimation
{
    /// <summary>What a level of the nightmare is always worth.</summary>
    private const int StarsInNightmare = 3;

    /// <summary>Runs once each time that it is shown.</summary>
    public Animator TextAnimation = null!;

    public LocalizedText LocalizedText = null!;

    /// <summary>Words by the number of stars, one of which is chosen.</summary>
    public Dictionary<int, string[]> TextForStar = [];

    /// <summary>For a score without words of its own.</summary>
    public string Fallback = "";

    public override bool IsDone => TextAnimation.NormalizedTime >= 1;

    protected override void OnConfigure(Level level, int score, bool hasMoves)
    {
        int stars = Game.instance is { IsNightmare: true } ? StarsInNightmare : StarsFor(level, score);
        LocalizedText.Say(TextForStar.TryGetValue(stars, out string[]? words) ? words[Chance().Next(0, words.Length)] : Fallback);
        TextAnimation.Play(ResultMotions.Show);
    }
}
