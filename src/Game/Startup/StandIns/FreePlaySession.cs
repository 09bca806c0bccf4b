/*
 * Plays the part of a session without any server: levels come from the resources, wins and used
 * items go straight into the player's progress and inventory, and the outcome is reported through
 * the caller's delegate. Request numbers come from one counter that all requests share. StartGame
 * answers when the level's load calls back; the others call their delegate before they return.
 * What has no meaning without a server is answered with Failed or NoResponse, or does nothing.
 */
using Noxa.Backend;

namespace Noxa;

/// <summary>Levels without lives, rewards and server, until the real session takes this place.</summary>
internal sealed class FreePlaySession(
    IGameResources resources, IPlayerProgressState progress, IPlayerInventoryState inventory, IProducts products) : ISession
{
    private long lastId;

    public bool IsLoggedIn => false;

    public bool PendingLogin => false;

    public long StartGame(Level level, bool nightmare, StartGameResponseDelegate? responseDelegate)
    {
        // Held in a local, since other requests may raise the counter before the load calls back.
        long id = ++lastId;
        resources.Loadlevel(level, false, (moves, data) =>
        {
            // Both are needed: 25 moves with empty data is still answered as Failed, with 0 moves
            // and null.
            bool isLoaded = moves > 0 && !string.IsNullOrEmpty(data);
            responseDelegate?.Invoke(id, isLoaded ? Result.Finished : Result.Failed, isLoaded ? moves : 0, isLoaded ? data : null, false);
        });
        return id;
    }

    /// <summary>
    /// The flags skipLocal and forceOnline have no effect here: each end of a game takes the local
    /// way.
    /// </summary>
    public long EndGame(
        Level level, Level lastLevel, bool isNightmare, LevelEndReason reason, int score, int coins, int specialItems, bool watchedAd,
        bool skipLocal, bool forceOnline, EndGameResponseDelegate? responseDelegate) =>
        EndGameLocally(level, lastLevel, isNightmare, reason, score, coins, specialItems, watchedAd, responseDelegate);

    public long EndGameLocally(
        Level level, Level lastLevel, bool isNightmare, LevelEndReason reason, int score, int coins, int specialItems, bool watchedAd,
        EndGameResponseDelegate? responseDelegate)
    {
        // A win is booked with at least 1000 points: 640 becomes 1000, while 2500 stays. Other
        // reasons book nothing, yet are answered with Finished too.
        if (reason == LevelEndReason.Success) progress.WinLevel(level, Math.Max(1000, score), isNightmare, isLocal: true);
        responseDelegate?.Invoke(++lastId, Result.Finished, true);
        return lastId;
    }

    public long CurrentLevel(string? deviceId, bool immediately, ResponseDelegate? responseDelegate)
    {
        return Answer(Result.NoResponse, responseDelegate);
    }

    public long RemoveItems(ProductId itemId, int amount, ResponseDelegate? responseDelegate)
    {
        // Taking away is adding a negative amount: for 3 items, AddItem gets -3.
        inventory.AddItem(products.Get(itemId), -amount);
        return Answer(Result.Finished, responseDelegate);
    }

    public long SetTutorial(string tutorialName, ResponseDelegate? responseDelegate) => Answer(Result.Failed, responseDelegate);

    public long DebugResetProgress(Level level, ResponseDelegate? responseDelegate, bool withRocket) => Answer(Result.Failed, responseDelegate);

    public long DebugResetNightmare(int hatCount, Level minLevel, ResponseDelegate? responseDelegate) => Answer(Result.Failed, responseDelegate);

    public long DebugResetTutorials(ResponseDelegate? responseDelegate) => Answer(Result.Failed, responseDelegate);

    public void UpdateNightmareActiveState(bool saveProgress)
    {
    }

    public void Update()
    {
    }

    private long Answer(Result result, ResponseDelegate? responseDelegate)
    {
        responseDelegate?.Invoke(++lastId, result);
        return lastId;
    }
}
