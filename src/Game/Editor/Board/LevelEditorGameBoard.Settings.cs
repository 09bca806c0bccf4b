/*
 * Keeps the moves, colours, star scores, goals and drops that the editor's fields read and write.
 * Colours and drops live in LevelPreset and goals in Requirements, so they change with the level,
 * while the scores belong to the board. The setters don't refresh the board. ReadSettings must run
 * before Awake notes the stored level, because undo steps and arrived pair the level with Moves.
 */
using Noxa.Switcher;

namespace Noxa;

/// <summary>The level's numbers. They reach the game, the stored level and the undo history with the next refresh.</summary>
public sealed partial class LevelEditorGameBoard
{
    private const int LeastColors = 3, MostColors = 5;

    /// <summary>
    /// Index 0 is for one star, so callers pass 1 to 3; other numbers throw.
    /// </summary>
    private readonly int[] scores = [5000, 10000, 15000];

    [NotCopied]
    public int Moves { get; set; } = 30;

    public static string BotUrl
    {
        get => Preferences.GetString(BotUrlKey) ?? "";
        set => Preferences.SetString(BotUrlKey, value);
    }

    public int GetNumColors() => LevelPreset?.Colors ?? 0;

    /// <summary>
    /// Without a level this does nothing. With one, 7 becomes 5 and 1 becomes 3.
    /// </summary>
    public void SetNumColors(int colors) => LevelPreset?.Colors = Math.Clamp(colors, LeastColors, MostColors);

    public int GetScoreForStars(int stars) => scores[stars - 1];

    /// <summary>The others give way: no star comes before a lower one.</summary>
    public void SetScoreForStars(int stars, int score)
    {
        scores[stars - 1] = score;
        for (int i = 0; i < scores.Length; i++)
        {
            // From 5000, 10000, 15000, setting one star to 12000 gives 12000, 12000, 15000;
            // setting three stars to 8000 gives 5000, 8000, 8000. Since others may move, every
            // score is saved.
            scores[i] = i < stars ? Math.Min(scores[i], score) : Math.Max(scores[i], score);
            Preferences.SetInt(ScoreKey + (i + 1), scores[i]);
        }
        OnLevelChanged?.Invoke();
    }

    public int GetRequirementAmount(ElementType type, ElementColor color) => FindGoal(type, color)?.Amount ?? 0;

    public void SetRequirementAmount(ElementType type, ElementColor color, int amount)
    {
        if (FindGoal(type, color) is { } goal) goal.Amount = amount;
        else Requirements.Add(new Requirement(type, color, amount));
        OnRequirementsChanged?.Invoke();
    }

    public int GetDropAmount(ElementType type, ElementColor color) => FindDrop(type, color)?.AdditionalParam ?? 0;

    public void SetDropAmount(ElementType type, ElementColor color, int amount)
    {
        // The amount is kept in AdditionalParam. Without a level a new drop is not stored, though
        // the event is still raised.
        if (FindDrop(type, color) is { } drop) drop.AdditionalParam = amount;
        else LevelPreset?.Drops.Add(new PresetDrop(type, color, amount));
        OnDropsChanged?.Invoke();
    }

    private Requirement? FindGoal(ElementType type, ElementColor color) =>
        Requirements.Find(goal => (goal.Type, goal.Color) == (type, color));

    private PresetDrop? FindDrop(ElementType type, ElementColor color) =>
        LevelPreset?.Drops.Find(drop => (drop.Type, drop.Color) == (type, color));

    private void ReadSettings()
    {
        Moves = Preferences.GetInt(MovesKey, Moves);
        for (int i = 0; i < scores.Length; i++) scores[i] = Preferences.GetInt(ScoreKey + (i + 1), scores[i]);
    }
}
