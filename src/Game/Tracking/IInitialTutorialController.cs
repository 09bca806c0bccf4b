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

public sealed partial class InitialTutorialController
{
    private const int ResultStep = 8;

    public static IInitialTutorialController? Instance { get; set; }

    /// <summary>Tells how far the loading of the player's newest level has come.</summary>
    public static void ReportLoading(Level level, string name, int step)
    {
        if (Instance is not { } steps || level != PlayerProgress.instance?.CurrentLevel) return;
        if (steps.IsLevelInTutorialRange(level)) steps.CompleteStep(name, steps.GetLevelStep(level) + step, completeMissing: true);
    }

    /// <summary>The player sees how a level has ended. Who has left it has not come that far.</summary>
    public static void ReportResult(StateFlow.LevelPopup result)
    {
        if (result.Reason != LevelEndReason.UserQuit) ReportLoading(result.Level, "Level End popup configured", ResultStep);
    }
}
