namespace Noxa;

/// <summary>The catalogue of all levels that there are.</summary>
public interface IUniverse
{
    LevelDefinition? GetLevel(Level level);

    /// <summary>The level whose number is the number of definitions.</summary>
    Level GetLastSupportedLevel();
}
