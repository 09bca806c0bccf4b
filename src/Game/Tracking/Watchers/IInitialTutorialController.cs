namespace Noxa.Tracking;

/// <summary>Follows new players through their first levels, step by step, for reports.</summary>
public interface IInitialTutorialController
{
    void StartInitialTutorial();

    /// <summary>The player is no newcomer any more.</summary>
    void EndInitialTutorial();

    bool IsLevelInTutorialRange(Level level);

    /// <summary>The number of a level's first step.</summary>
    int GetLevelStep(Level level);

    /// <param name="name">What the player has reached.</param>
    /// <param name="step">Reported once.</param>
    /// <param name="completeMissing">Reports the steps before it as well, if that has not happened.</param>
    void CompleteStep(string name, int step, bool completeMissing);
}
