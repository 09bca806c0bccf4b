namespace Noxa;

/// <summary>What the catalogue says about one level.</summary>
public sealed class LevelDefinition(int type, int timeLock, int[] scoresForStars)
{
    public LevelDefinition() : this(0, 0, [])
    {
    }

    public LevelDefinition(JsonNode json)
        : this(json["Type"].AsInt, json["TimeLock"].AsInt, [.. json["Scores"].Items.Select(score => score.AsInt)])
    {
    }

    public int Type { get; set; } = type;

    /// <summary>Above 0: whoever wins this level for the first time waits so many seconds at the gate behind it.</summary>
    public int TimeLock { get; set; } = timeLock;

    /// <summary>The score for one star, for two, and so on.</summary>
    public int[] Scores { get; set; } = scoresForStars;

    public int GetStarsForScore(int score)
    {
        int stars = 0;
        while (stars < Scores.Length && score >= Scores[stars]) stars++;
        return stars;
    }

    public int GetScoreForStars(int stars) => stars < 1 || stars > Scores.Length ? 0 : Scores[stars - 1];

    public JsonNode ToJson() =>
        JsonNode.NewObject(("Type", Type), ("TimeLock", TimeLock), ("Scores", JsonNode.NewArray(Scores.Select(score => (JsonNode)score))));
}
