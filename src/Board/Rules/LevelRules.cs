namespace Noxa.Switcher;

/// <summary>
/// What a level's number changes in its rules. The game and the solver both ask here, or levels would be tuned for another game.
/// </summary>
public static class LevelRules
{
    private const int FirstLevelWithAutoBonuses = 13;

    /// <summary>These teach by their colours, or are being edited.</summary>
    private static readonly int[] LevelsWithoutColorRandomization = [1, 2, 3, 51, Level.Editor.ToInt()];

    /// <summary>Long matches leave bonuses in cascades, too, where the game's data allows it.</summary>
    public static bool HasAutoBonuses(int level) => level >= FirstLevelWithAutoBonuses;

    /// <summary>The colours change places with each attempt.</summary>
    public static bool HasRandomColors(int level) => !LevelsWithoutColorRandomization.Contains(level);
}
