namespace Noxa.Backend;

/// <summary>
/// All that can be asked of the server. Every call returns its id at once and reports later, on the main thread, to the callback; a callback
/// whose scene object has gone is not called any more.
/// </summary>
public partial interface IApi
{
    bool IsLoggedIn { get; }

    long EndGame(
        Level level, Level lastLevel, bool isNightmare, LevelEndReason reason, int score, int coins, int specialItems, bool watchedAd, bool skipLocal,
        bool forceOnline, EndGameResponseDelegate? responseDelegate);

    long RemoveItems(ProductId itemId, int amount, ResponseDelegate? responseDelegate);

    long SetTutorial(string tutorialName, ResponseDelegate? responseDelegate);

    long StartGame(Level level, bool nightmare, StartGameResponseDelegate? responseDelegate);

    long CurrentLevel(string? deviceId, bool immediately, ResponseDelegate? responseDelegate);

    long DebugResetProgress(Level level, ResponseDelegate? responseDelegate, bool withRocket);

    long DebugResetNightmare(int hatCount, Level minLevel, ResponseDelegate? responseDelegate);

    long DebugResetTutorials(ResponseDelegate? responseDelegate);
}
