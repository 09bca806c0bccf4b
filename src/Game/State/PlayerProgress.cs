namespace Noxa;

/// <summary>How far the player has come. Wins last as long as the run.</summary>
public sealed partial class PlayerProgress(ILastPlayedLevel lastPlayedLevel, int levelCount)
{
    public delegate void ProgressChanged();

    public static PlayerProgress? instance;

    private readonly HashSet<Level> won = [];

    public static event ProgressChanged? OnProgressChanged;

    /// <summary>The next level to play.</summary>
    public Level CurrentLevel { get; private set; } = Level.Min;

    public Level LastLevel { get; } = new(levelCount);

    public Level ActualLevel => IsLevelWon(LastLevel) && lastPlayedLevel.Level.IsValid() ? lastPlayedLevel.Level : CurrentLevel;

    /// <summary>A newcomer goes straight into the first level.</summary>
    public bool ShouldStartFirstLevel() => CurrentLevel == Level.Min;

    public bool IsLevelWon(Level level) => won.Contains(level);

    public Level GetSuggestedLevel(bool beginLastPlayedNM) => CurrentLevel;

    public void Win(Level level)
    {
        won.Add(level);
        if (level == CurrentLevel && CurrentLevel < LastLevel) CurrentLevel = level.Next();
        OnProgressChanged?.Invoke();
    }
}
