/*
 * Carries out button clicks on the board it is given: playing, loading, export, import and
 * fetching a crash report. It holds no state of its own; texts pass through the input fields, the
 * clipboard or the web form, and outcomes are told through the board's BrokenWarning.
 */
using System.Globalization;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>What the editor's plain buttons do.</summary>
public sealed class LevelEditorCommands(LevelEditorGameBoard editor)
{
    public void Play()
    {
        // The checks run in this order so that a click during a busy flow leaves the board and its
        // undo steps alone. The game is queued only if the refresh succeeds.
        if (Flow.instance is { IsBusy: false } flow && editor.RefreshBoard(addUndoStep: true))
            flow.QueueAction(DataAsset.Copy(ActionTemplates.ToGameFromEditor));
    }

    public void LoadLevel(string number)
    {
        // '0' and '-3' do parse but are no level, so they bring the same warning as 'abc'. Only a
        // wholly empty field gets the milder hint.
        if (int.TryParse(number, CultureInfo.InvariantCulture, out int level) && level > 0) editor.LoadLevel(new Level(level));
        else if (number == "") editor.BrokenWarning.Tell("Enter the level's number first.");
        else editor.BrokenWarning.Warn($"'{number}' is no level's number.");
    }

    public void ExportLevelData(InputField levelData, bool toWeb = false)
    {
        string text = editor.ExportLevelData();
        if (toWeb)
        {
            LevelEditorGameBoard.ExportLevelDataToWebForm(text);
            return;
        }
        Clipboard.Text = levelData.Value = text;
        EventSystem.Current?.Select(levelData.SceneObject);
        editor.BrokenWarning.Tell("The level is on the clipboard. Paste it behind 'board:' in a file of content/levels.");
    }

    /// <summary>Also takes a level that is packed into an object, as the game's own files are.</summary>
    public void ImportLevelData(InputField levelData, bool fromWeb = false)
    {
        string text = fromWeb ? LevelEditorGameBoard.FetchLevelDataFromWebForm() : levelData.Value;
        // Looks for levelData first and data second. {"data":"x"} gives x, while a text that is no
        // JSON, or has neither key, goes to the board as it is.
        if (JsonNode.TryParse(text, out var packed)) text = packed["levelData"].TextOrNone ?? packed["data"].TextOrNone ?? text;
        // A false result brings no message from here.
        if (editor.ImportLevelData(text)) editor.BrokenWarning.Tell("The level is imported. Moves and star scores are as they were.");
    }

    /// <summary>The newest report that the game has kept, with the level that is being edited.</summary>
    public void GetLastErrorData(InputField errorData)
    {
        if (CrashReports.ReadNewest() is not { } report)
        {
            errorData.Value = "";
            editor.BrokenWarning.Tell($"Nothing has gone wrong. The logs are in {Logger.Folder}");
            return;
        }
        Clipboard.Text = $"{report}\nRandomSeed: {Game.instance?.RandomSeed}\nLevelData: {editor.ExportLevelData()}\n";
        // The clipboard keeps the report's line breaks; the field gets the same text on one line.
        errorData.Value = Clipboard.Text.ReplaceLineEndings(" ");
        EventSystem.Current?.Select(errorData.SceneObject);
        editor.BrokenWarning.Tell($"The newest report is on the clipboard. All that are kept lie in {CrashReports.Folder}");
    }
}
