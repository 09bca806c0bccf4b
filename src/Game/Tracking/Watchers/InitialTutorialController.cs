/*
 * Sends numbered tutorial steps to DevToDevService and keeps the sent ones in a StateDocument, so
 * that a later run can skip them. The static hooks for loading, moves and results turn a level and
 * an offset into a step number and reach CompleteStep through Instance; without an Instance they
 * do nothing. Start and end have flags of their own and go through ReportOnce. Both paths save
 * after sending.
 */
namespace Noxa.Tracking;

/// <summary>
/// Reports each step of a newcomer's way once, from the start of the program to the end of the tenth level, and leaves no gaps.
/// </summary>
public sealed class InitialTutorialController : IInitialTutorialController
{
    public const string CACHE_NAME = "initialTutorialController";
    private const int TUTORIAL_START = -1, TUTORIAL_FINISH = -2;
    private const int LastLevel = 10, StepsPerLevel = 10;
    private const int FirstMoveStep = 4, SixthMoveStep = 5, LastMoveStep = 6, ResultStep = 8;

    private readonly DevToDevService service;
    private readonly StateDocument document;
    private readonly SortedSet<int> reported = [];
    private bool started, completed;

    public InitialTutorialController(IStatePersistence statePersistence, DevToDevService service)
    {
        (this.service, document) = (service, new StateDocument(CACHE_NAME, statePersistence));
        var kept = document.Load("Failed to load the first session's steps.");
        (started, completed) = (kept["started"].AsBool, kept["completed"].AsBool);
        // The step is the member's name in each entry; its value is ignored, and names that are no
        // number are skipped.
        foreach (var (step, _) in kept["steps"].SelectMany(entry => entry.Members))
            if (int.TryParse(step, out int number)) reported.Add(number);
    }

    public static IInitialTutorialController? Instance { get; set; }

    /// <summary>Tells how far the loading of the player's newest level has come.</summary>
    public static void ReportLoading(Level level, string name, int step)
    {
        // Replays of older levels end here, and so does everything while there is no
        // PlayerProgress.
        if (Instance is not { } steps || level != PlayerProgress.instance?.CurrentLevel) return;
        if (steps.IsLevelInTutorialRange(level)) steps.CompleteStep(name, steps.GetLevelStep(level) + step, completeMissing: true);
    }

    /// <summary>The player sees how a level has ended. Who has left it has not come that far.</summary>
    public static void ReportResult(StateFlow.LevelPopup result)
    {
        if (result.Reason != LevelEndReason.UserQuit) ReportLoading(result.Level, "Level End popup configured", ResultStep);
    }

    /// <summary>Told before each move is counted.</summary>
    public static void OnCurrentInGameMoves(int startMovesCount, int moves)
    {
        // The moves count down: from 20, the steps come at 20, 15 and 1. From 6, a count of 1 fits
        // both later cases, and SixthMoveStep wins.
        int step = moves == startMovesCount ? FirstMoveStep : startMovesCount == moves + 5 ? SixthMoveStep : moves == 1 ? LastMoveStep : 0;
        if (step != 0 && Game.instance is { } game) ReportLoading(game.CurrentLevel, "", step);
    }

    public void StartInitialTutorial() => ReportOnce(ref started, TUTORIAL_START);

    public void EndInitialTutorial() => ReportOnce(ref completed, TUTORIAL_FINISH);

    public bool IsLevelInTutorialRange(Level level) => level.ToInt() <= LastLevel;

    /// <summary>
    /// Level 3 gives 30, so its result, at offset 8, becomes step 38.
    /// </summary>
    public int GetLevelStep(Level level) => level.ToInt() * StepsPerLevel;

    public void CompleteStep(string name, int step, bool completeMissing)
    {
        if (reported.Contains(step)) return;
        // With 1 to 7 reported, step 14 with completeMissing sends 8 to 14 in rising order.
        for (int next = 1; next <= step; next++)
        {
            if (reported.Contains(next)) continue;
            if (completeMissing || next == step) reported.Add(next);
            service.Tutorial(next);
        }
        Save();
    }

    private void ReportOnce(ref bool isReported, int step)
    {
        if (isReported) return;
        service.Tutorial(step);
        // The flag is the caller's own field, passed by ref, and has to be set before Save writes
        // it down.
        isReported = true;
        Save();
    }

    private void Save() => document.Jot(JsonNode.NewObject(
        ("started", started), ("completed", completed),
        ("steps", JsonNode.NewArray(reported.Select(step => JsonNode.NewObject(($"{step}", TUTORIAL_FINISH)))))));
}
