/*
 * Turns a pasted report into the board's static replay settings and starts the game with them.
 * ImportReplayData makes JSON of the text, ParseReplayData checks it and stores its values, and
 * Replay has the board take them before it clicks Play. A FormatException on the way ends in a
 * warning.
 */
using System.Text.RegularExpressions;
using Board = Noxa.LevelEditorGameBoard;

namespace Noxa;

/// <summary>Reads the report of a player's game and plays that game again.</summary>
public sealed partial class LevelEditorReplayImportButton : Component
{
    public LevelEditorGameBoard Editor = null!;
    public InputField ReplayData = null!;
    public Button Play = null!;

    public void ImportReplayData()
    {
        string text = ReplayData.Value;
        try
        {
            // Reports are often copied from a script's console, where texts look like u'this'.
            var document = JsonNode.Parse(PrefixOfText().Replace(text, "").Replace('\'', '"'));
            if (!document.IsObject) throw new FormatException("It is no object in braces.");
            ParseReplayData(document);
            // Remembered as it was pasted, not as converted, and only once the report has been
            // read. Start fills the field from it.
            Board.ReplayData = text;
            // With a level above 0, Replay is handed to LoadLevel to run for that level. Without
            // one, the level already on the board is played.
            if (document["level"].AsInt is > 0 and var level) Editor.LoadLevel(new Level(level), Replay, limitsColors: false);
            else Replay();
        }
        catch (FormatException fault)
        {
            Editor.BrokenWarning.Warn($"That is no report of a game, so nothing has changed. {fault.Message}");
        }
    }

    protected override void Start() => ReplayData.Value = Board.ReplayData ?? "";

    /// <summary>
    /// Finds a u that follows a bracket, brace, comma or colon and stands before a quote.
    /// {u'level': u'5'} thus becomes {'level': '5'}, whose quotes are then doubled, while the u in
    /// 'menu' stays.
    /// </summary>
    [GeneratedRegex(@"(?<=[\[{,:]\s*)u(?=')")]
    private static partial Regex PrefixOfText();

    /// <summary>All that can be wrong is read before anything is set.</summary>
    private static void ParseReplayData(JsonNode document)
    {
        // Both names are checked even if coins or special items are off, so an unknown name
        // refuses the whole report.
        var coin = ReadIcon<Coins.CoinIcon>(document, "coinType");
        var item = ReadIcon<SpecialItems.ItemIcon>(document, "specialItemsType");
        // Without its double quotes, an activity given as the text "[1,2]" reads as the list
        // [1,2]. A missing one becomes null, and neither null nor an empty text has to be a list.
        string? activity = document["activity"].IsNothing ? null : document["activity"].ToString().Replace("\"", "");
        if (activity is { Length: > 0 } && !LevelEditorMovesReplay.IsRecord(activity))
            throw new FormatException("Its activity is no list.");
        List<SpecialBoosterDefinition> boosters = [.. document["unlockedSpecialBoosters"].Items.Select(pair => pair.IsArray
            ? new SpecialBoosterDefinition((SpecialBoosterType)pair[0].AsInt, pair[1].AsInt)
            : throw new FormatException("Each of its unlockedSpecialBoosters must be a pair: [type, amount]."))];

        (Board.MovesReplay, Board.SpecialBoosters) = (activity, boosters);
        (Board.Seed, Board.AmuletMoves) = (document["seed"].AsInt, document["amuletMoves"].AsInt);
        (Board.StellarField, Board.NightmareState) = (document["stellarField"].AsBool, document["nightmare"].AsBool);
        (Board.CoinsState, Board.CloverState, Board.SpecialItemsState) = (document["coins"].AsBool, false, document["specialItems"].AsBool);
        // A report with coins but no coinType leaves the type that was set before. The same goes
        // for special items below.
        if (Board.CoinsState) Board.CoinType = coin ?? Board.CoinType;
        if (Board.SpecialItemsState) Board.SpecialItemsType = item ?? Board.SpecialItemsType;
        Board.TutorialsDone = [.. document["tutorialsDone"].Items.Select(name => name.AsText)];
    }

    private static T? ReadIcon<T>(JsonNode document, string key) where T : struct, Enum
    {
        if (document[key].TextOrNone is not { } name) return null;
        // Enum.TryParse also takes numbers, so a text like '99' would pass for an icon without
        // IsDefined.
        return Enum.TryParse(name, out T icon) && Enum.IsDefined(icon) ? icon : throw new FormatException($"There is no {key} '{name}'.");
    }

    /// <summary>
    /// The settings must be taken before the click, or Play would go ahead without them.
    /// </summary>
    private void Replay()
    {
        Editor.TakeReplay();
        Play.Click();
    }
}
