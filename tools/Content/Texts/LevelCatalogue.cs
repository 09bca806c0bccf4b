using Noxa.Levels;

namespace Noxa.Content;

/// <summary>
/// What the game knows of its levels before it loads any: how many there are, what scores bring stars, and where gates stand. Made of the
/// drawings, so that a new level needs no other entry.
/// </summary>
internal static class LevelCatalogue
{
    private const int GateSeconds = 3600;

    /// <summary>Until the solver has measured a level.</summary>
    private static readonly int[] UsualScores = [1000, 3000, 5000];

    /// <summary>In the order in which they are played.</summary>
    public static string[] Sources => LevelDrawing.FindFiles(LevelsStep.Folder);

    /// <summary>Worlds of episodes of levels, as a server would send it.</summary>
    public static JsonNode MakeUniverse() =>
        JsonNode.NewArray(
            [JsonNode.NewArray(Sources.Chunk(Level.LevelsPerEpisode).Select(episode => JsonNode.NewArray(episode.Select(Define))))]);

    /// <summary>The game numbers levels by their places, so a gap would move all that follow.</summary>
    public static IEnumerable<string> Check()
    {
        foreach (var (place, file) in Sources.Index())
        {
            if (LevelDrawing.NumberOf(file) == place + 1) continue;
            yield return $"{Place.Shown(file)}: level {place + 1} is missing before it; levels are numbered without gaps";
            yield break;
        }
    }

    private static JsonNode Define(string file)
    {
        int[] stars = LevelsStep.Read(file).Stars;
        var scores = JsonNode.NewArray((stars.Length > 0 ? stars : UsualScores).Select(score => (JsonNode)score));
        return new Level(LevelDrawing.NumberOf(file)).IsLastInEpisode()
            ? JsonNode.NewObject(("scores", scores), ("timeLock", GateSeconds))
            : JsonNode.NewObject(("scores", scores));
    }
}
