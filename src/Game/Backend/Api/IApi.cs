namespace Noxa.Backend;

/// <summary>What the game asks of its server. Each call returns a number that its answer carries, too.</summary>
public partial interface IApi
{
    bool IsLoggedIn { get; }

    long StartGame(Level level, bool nightmare, StartGameResponseDelegate responseDelegate);

    long EndGame(
        Level level, Level lastLevel, bool isNightmare, LevelEndReason reason, int score, int coins, int specialItems, bool watchedAd,
        bool skipLocal, bool forceOnline, EndGameResponseDelegate responseDelegate);

    /// <summary>Asks for the player's current level, logging in first when need be.</summary>
    long CurrentLevel(string deviceId, bool immediately, ResponseDelegate responseDelegate);
}
