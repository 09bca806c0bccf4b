namespace Noxa;

/// <summary>Decides whether a won level is followed by an ad.</summary>
public interface ILevelWinAdLogic
{
    void LevelStart(Level level);

    void LevelEnd(LevelEndReason reason);

    /// <summary>The place whose ad follows the last level; null for none.</summary>
    string? GetAdPlace();
}

/// <summary>Holds that decision for the run.</summary>
public sealed partial class LevelWinAdLogic
{
    public const string Interstitial = "levelWin";
    public const string Rewarded = "levelWinRewarded";

    public static ILevelWinAdLogic? instance;
}
