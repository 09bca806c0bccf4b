using Noxa.Backend;

namespace Noxa;

/// <summary>The game's side of its dealings with the server, which goes on without one.</summary>
public partial interface ISession : IApi
{
    bool PendingLogin { get; }

    long EndGameLocally(
        Level level, Level lastLevel, bool isNightmare, LevelEndReason reason, int score, int coins, int specialItems, bool watchedAd,
        EndGameResponseDelegate responseDelegate);

    void UpdateNightmareActiveState(bool saveProgress);

    /// <summary>Called once a frame.</summary>
    void Update();
}
