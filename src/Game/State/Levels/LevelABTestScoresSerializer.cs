/*
 * Turns a JSON array into levels with their scores, keeping the order of both.
 */
namespace Noxa;

public static class LevelABTestScoresSerializer
{
    public static LevelAbTestScore[] Load(string data) =>
        [.. JsonNode.Parse(data).Items.Select(item => new LevelAbTestScore(
            new Level(item["level"].AsInt),
            [.. item["scores"].Items.Select(score => score.AsInt)]))];
}
