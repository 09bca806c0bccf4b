using Noxa.LevelEditor;

namespace Noxa;

/// <summary>A level that makes way for another is put aside, unless nobody has changed it since it came.</summary>
public sealed partial class LevelEditorGameBoard
{
    private const string OwnWorkKey = Key + "OwnWork";

    /// <summary>The level as it came in; null when that was in an earlier run, and the designer has changed it.</summary>
    [PerRun]
    private static (string Level, int Moves)? arrived;

    internal void TakeDraft(LevelDraft draft)
    {
        if (Replace(draft.Level, draft.Moves, "opening", limitsColors: false)) BrokenWarning.Tell("Here is your draft.");
    }

    /// <returns>False when the disk doesn't take it; then it had better stay on the board.</returns>
    private bool PutAside()
    {
        // Until one is shown, the last run's level is the designer's.
        if ((ShownLevel ?? Preferences.GetString(LastPresetKey)) is not { Length: > 0 } level || (level, Moves) == arrived) return true;
        try
        {
            LevelDrafts.Keep(level, Moves);
            return true;
        }
        catch (Exception fault) when (Attempt.IsDiskFault(fault))
        {
            BrokenWarning.Warn($"Your level can't be kept as a draft, so it stays here. {fault.Message}");
            return false;
        }
    }
}
