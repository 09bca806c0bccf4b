using Noxa.Backend;

namespace Noxa;

/// <summary>
/// The game's one way to the server, and the place that decides what happens without it: levels, purchases for gold and items work offline,
/// and the server hears of them when it is back.
/// </summary>
public interface ISession : IApi
{
    /// <summary>Raised when a login has named the player.</summary>
    event LoginLoggedInCallback? OnLoginLoggedIn;

    /// <summary>Called every frame: starts the next waiting call, and returns how many still wait.</summary>
    int Update();

    /// <summary>A login is on its way.</summary>
    bool PendingLogin { get; }

    /// <summary>Some call got no answer; the next one that is told to the server sends it again first.</summary>
    bool HasLostCalls => false;

    /// <summary>Somebody else plays, and the server has not told all about them yet.</summary>
    bool HasNewPlayer => false;

    /// <summary>The server has not said how the gold mine stands, or what the team asks for, though it was asked.</summary>
    bool LacksAnswers => false;

    void AskAgain()
    {
    }

    /// <summary>Takes over the data that ships with the game, as if a server had sent it.</summary>
    void InitWithOfflineData(JsonNode data, bool fullUpdate);

    void UpdateNightmareActiveState(bool saveProgress);

    void PollAfterSuccessfulBuyItem();

    void ProcessFallbackProduct(ProductId id, int amount);

    void AddProductLocally(ProductId id, int amount);

    void AddReward(RewardItem reward);

    /// <summary>Whatever the work changes is kept as a whole, or not at all.</summary>
    void Together(Action work) => work();

    /// <summary>A level is won, though its end is still to come: a game that is killed meanwhile has it on record.</summary>
    void NoteWin(Level level, bool isNightmare, int score, int coins, int specialItems)
    {
    }

    /// <summary>The ad after a win is watched. The server pays for it with the level's end, whenever it hears of that.</summary>
    void NoteWatchedAd(Level level, Level lastLevel, bool isNightmare, int score)
    {
    }

    /// <summary>Books the end on the device. An <see cref="IApi.EndGame"/> that skips that tells the server of it.</summary>
    long EndGameLocally(
        Level level, Level lastLevel, bool isNightmare, LevelEndReason reason, int score, int coins, int specialItems, bool watchedAd,
        EndGameResponseDelegate? responseDelegate);

    /// <summary>Forgets everything that was ever saved.</summary>
    void ClearAllData();
}

public delegate void LoginLoggedInCallback();
