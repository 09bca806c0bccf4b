using Noxa.Backend;

namespace Noxa;

/// <summary>Levels without lives, rewards and server, until the real session takes this place.</summary>
internal sealed class FreePlaySession(IGameResources resources, PlayerProgress progress) : ISession
{
    private long lastId;

    public bool IsLoggedIn => false;

    public bool PendingLogin => false;

    public long StartGame(Level level, bool nightmare, StartGameResponseDelegate responseDelegate)
    {
        long id = ++lastId;
        resources.Loadlevel(level, false, (moves, data) =>
        {
            bool isLoaded = moves > 0 && !string.IsNullOrEmpty(data);
            responseDelegate(id, isLoaded ? Result.Finished : Result.Failed, isLoaded ? moves : 0, isLoaded ? data : null, false);
        });
        return id;
    }

    public long EndGame(
        Level level, Level lastLevel, bool isNightmare, LevelEndReason reason, int score, int coins, int specialItems, bool watchedAd,
        bool skipLocal, bool forceOnline, EndGameResponseDelegate responseDelegate) =>
        EndGameLocally(level, lastLevel, isNightmare, reason, score, coins, specialItems, watchedAd, responseDelegate);

    public long EndGameLocally(
        Level level, Level lastLevel, bool isNightmare, LevelEndReason reason, int score, int coins, int specialItems, bool watchedAd,
        EndGameResponseDelegate responseDelegate)
    {
        if (reason == LevelEndReason.Success) progress.Win(level);
        responseDelegate(++lastId, Result.Finished, true);
        return lastId;
    }

    public long CurrentLevel(string deviceId, bool immediately, ResponseDelegate responseDelegate)
    {
        responseDelegate(++lastId, Result.NoResponse);
        return lastId;
    }

    public void UpdateNightmareActiveState(bool saveProgress)
    {
    }

    public void Update()
    {
    }
}
