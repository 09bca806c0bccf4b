/*
 * Bakes a JSON list of map signs from the tutorial script. Make walks the script once, remembers
 * the level whose script it is in, and adds a sign at the first "explain" line that names an
 * ElementType.
 */
using System.Text;
using Noxa.Switcher;

namespace Noxa.Content;

/// <summary>The signs that the map shows beside levels: the first new element that a level's tutorial explains.</summary>
internal static class LevelHints
{
    private const string LevelWord = "level ";
    private const string ExplainWord = "explain ";

    public static BakeJob Job => new("texts/LevelHints.json", [TutorialScripts.File], () => Encoding.UTF8.GetBytes(Make().ToString()));

    private static JsonNode Make()
    {
        // Level.Invalid means that no sign is sought: before the first title, in scripts without a
        // level, and after a sign is found.
        var (hints, level) = (JsonNode.NewArray(), Level.Invalid);
        foreach (string line in File.ReadLines(TutorialScripts.File))
        {
            // Only the end is trimmed, since the space in front tells a step from a title.
            string text = line.Split('#')[0].TrimEnd();
            if (text == "") continue;
            if (!char.IsWhiteSpace(text[0]))
                level = text.StartsWith(LevelWord, StringComparison.Ordinal)
                    ? new Level(int.Parse(text[LevelWord.Length..]))
                    : Level.Invalid;
            else if (level.IsValid() && text.Trim() is var step && step.StartsWith(ExplainWord, StringComparison.Ordinal)
                && FindElement(step) is { } element)
            {
                hints.Add(JsonNode.NewObject(
                    ("tip", JsonNode.NewObject(("id", element), ("coords", $"{level.WorldId}:{level.EpisodeId}:{level.LevelId}")))));
                // Ends the search in this script, so later explanations add no second sign.
                level = Level.Invalid;
            }
        }
        return hints;
    }

    /// <summary>Scripts also explain goals, counters and the like.</summary>
    private static string? FindElement(string step) =>
        step.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries).Skip(2)
            .FirstOrDefault(word => Enum.TryParse<ElementType>(word, out _));
}
