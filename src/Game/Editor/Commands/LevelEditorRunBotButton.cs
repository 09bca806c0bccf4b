/*
 * Sends the level to a bot over HTTP and shows the results it answers with. RunBot refreshes the
 * board and starts a routine, which builds the address, waits for the answer without blocking the
 * editor and passes it to Show or ShowFailure. IsBotRunning and the disabled button keep a second
 * run from starting meanwhile.
 */
using System.Collections;

namespace Noxa;

/// <summary>Lets a bot play the level many times, and shows how it fared.</summary>
public sealed class LevelEditorRunBotButton : Component
{
    /// <summary>With so many moves more than the level has.</summary>
    public static readonly string[] AttemptKeys = ["2", "1", "0", "-1", "-2"];

    /// <summary>Where 'Solver serve' listens, asked unless the designer names another address.</summary>
    public const string LocalBot = "http://127.0.0.1:8417";

    private const int TestRounds = 100, FinalSeconds = 75;

    public int Seconds = 15;
    public LevelEditorGameBoard Editor = null!;
    public Button Button = null!;
    public Text ResultText = null!, ScoresDetails = null!;
    /// <summary>
    /// Matched by position with AttemptKeys, so the first text shows the result for "2".
    /// </summary>
    public Text[] AttemptsDetails = [];
    public SceneObject DetailsRoot = null!;
    public bool RunAsFinal;

    [NotCopied]
    public bool IsBotRunning { get; private set; }

    public void RunBot()
    {
        // The running check comes first, so a click during a run adds no undo step. A failed
        // refresh sends nothing.
        if (!IsBotRunning && Editor.RefreshBoard(addUndoStep: true)) StartRoutine(RunBotAsync());
    }

    protected override void Start() => ResultText.Value = "Bot Idle";

    private IEnumerator RunBotAsync()
    {
        (ResultText.Value, IsBotRunning, Button.Interactable, DetailsRoot.Active) = ("Running...", true, false, false);
        // The finally block frees the button on every way out, also when reading the answer
        // throws. Otherwise no further run could be started.
        try
        {
            // Level and settings travel in the address; the body is a single space.
            using var request = new WebRequest(MakeAddress(), body: " "u8.ToArray());
            // A final run may take 75 seconds, another one the number set in Seconds, 15 by
            // default.
            request.TimeoutSeconds = RunAsFinal ? FinalSeconds : Seconds;
            yield return request.SendExtension();
            if (request.ResponseCode != 200) ShowFailure(request.ResponseCode);
            else if (JsonNode.TryParse(request.Text, out var answer) && answer.IsObject) Show(answer);
            else ResultText.Value = "Error parsing Bot response.";
        }
        finally
        {
            (IsBotRunning, Button.Interactable) = (false, true);
        }
    }

    private string MakeAddress()
    {
        // An empty BotUrl counts as none. The slash is added only where it is missing, so an
        // address works with or without it.
        string url = LevelEditorGameBoard.BotUrl is { Length: > 0 } named ? named : LocalBot;
        // Counts on a level being shown, which is why RunBot refreshes the board first.
        string level = Convert.ToBase64String(System.Text.Encoding.UTF8.GetBytes(Editor.ShownLevel!));
        // Gives &score1=, &score2= and &score3=, each with the score for that many stars.
        string scores = string.Concat(Enumerable.Range(1, 3).Select(stars => $"&score{stars}={Editor.GetScoreForStars(stars)}"));
        return $"{url}{(url.EndsWith('/') ? "" : "/")}test_level/?moves={Editor.Moves}{scores}&rounds={TestRounds}"
            + $"&level_data={level}&final={(RunAsFinal ? 1 : 0)}";
    }

    private void ShowFailure(long code)
    {
        ResultText.Value = $"Bot Failed. Code: {code}";
        // Code 0 means that no HTTP answer came at all. A bot that answers with 500 is running, so
        // the hint to start one would mislead.
        if (code == 0) Editor.BrokenWarning.Tell("No bot has answered. Start one with 'Solver serve' and enter its address.");
    }

    private void Show(JsonNode answer)
    {
        string errors = answer["errors"].AsInt >= 1 ? $" Errors: {answer["errors"].AsText}" : "";
        ResultText.Value = $"Result ID: {answer["id"].AsText} Wins: {answer["won"].AsText} / {answer["total"].AsText}{errors}";
        // Zip ends with the shorter list, so with three texts only "2", "1" and "0" are shown.
        foreach (var (key, text) in AttemptKeys.Zip(AttemptsDetails)) text.Value = $"{key}\n{answer["attempts"][key].AsDouble:F2}";
        ScoresDetails.Value = "Scores:"
            + string.Concat(Enumerable.Range(0, 3).Select(i => $" {i}: {answer["suggested_scores"][i].AsInt}"));
        // Shown last, once the texts are filled; RunBotAsync hides the details at the start of
        // each run.
        DetailsRoot.Active = true;
    }
}
