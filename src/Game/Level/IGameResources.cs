namespace Noxa;

/// <param name="moves">0 when the level could not be loaded.</param>
/// <param name="data">The board as text, or null.</param>
public delegate void LevelLoaded(int moves, string? data);

/// <summary>The files of the levels.</summary>
public interface IGameResources
{
    /// <summary>Returns at once; the callback always comes.</summary>
    void Loadlevel(Level level, bool abTest, LevelLoaded callback);

    /// <summary>The level's tutorial script, or null when no loaded bundle has one.</summary>
    string? LoadTutorial(Level level);

    string? LoadTutorial(string specialName);
}
