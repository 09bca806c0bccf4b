namespace Noxa;

/// <summary>Shows how many of three stars were won, and what the next one takes.</summary>
public sealed class StarsConfigurator : Component
{
    /// <summary>The stars that are won, from the first.</summary>
    public SceneObject[] Stars = [];

    /// <summary>In the place of the star that comes next.</summary>
    public SceneObject[] Hints = [];

    public SceneObject? ScoreBox;

    /// <summary>Gives way to the target while there is a star left to win.</summary>
    public SceneObject? ScoreRequirementText;

    /// <summary>"{0}" is the score.</summary>
    public LocalizedText? ScoreTargetText;

    public void Configure(int stars, int requiredScore)
    {
        for (int i = 0; i < Stars.Length; i++) Stars[i].Active = i < stars;
        for (int i = 0; i < Hints.Length; i++) Hints[i].Active = i == stars;
        if (ScoreBox is not { Active: true }) return;
        if (ScoreTargetText.IsAlive()) ScoreTargetText.SceneObject.Active = true;
        ScoreTargetText.Say(null, ScoreCounter.FormatScore(requiredScore));
        if (stars != Stars.Length && ScoreRequirementText.IsAlive()) ScoreRequirementText.Active = false;
    }
}
