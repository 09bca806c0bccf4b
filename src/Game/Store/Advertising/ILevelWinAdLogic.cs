namespace Noxa;

/// <summary>Decides whether a won level is followed by an ad.</summary>
public interface ILevelWinAdLogic
{
    void LevelStart(Level level);

    void LevelEnd(LevelEndReason reason);

    /// <summary>The place whose ad follows the last level; null for none.</summary>
    string? GetAdPlace();
}
