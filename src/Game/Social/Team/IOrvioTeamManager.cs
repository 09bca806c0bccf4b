using Noxa.Backend.Events;
using Noxa.Backend.Internal;

namespace Noxa;

/// <summary>The player's team of friends.</summary>
public interface IOrvioTeamManager
{
    /// <summary>The last synchronization has opened the team.</summary>
    bool HasJustUnlocked { get; }

    /// <summary>Until the members' points are counted.</summary>
    int WeekEndsInSeconds { get; }

    /// <summary>Friends may have asked for something meanwhile.</summary>
    bool RequestsFetchNeeded { get; set; }

    bool IsUnlocked();

    /// <summary>The player may ask friends for this now.</summary>
    bool CanRequestItem(RewardItem item);

    void LevelStart(Level level);

    void LevelEnd(LevelEndReason reason);

    /// <summary>Remembers whether the team is open, so that the end can tell what has changed.</summary>
    void SynchronizationStart();

    void SynchronizationEnd();

    void ClearNonExistingFriends();

    void HandleRequests(RequestDto[] requests);

    void HandleNextRequests(NextRequestDto[] nextRequests);

    /// <summary>This build has teams at all.</summary>
    bool IsEnabled { get; }

    /// <summary>The news has come with the end of a level.</summary>
    bool IsAtEndOfGame { get; }

    bool CanShowTournamentAfterGameEnd { get; }

    /// <summary>The next visit of the map need not ask for friends' requests: a popup is about to.</summary>
    bool SkipSyncOnMap { get; set; }

    /// <summary>The player's own requests that friends have fulfilled.</summary>
    int GetReadyPlayerRequests();

    RewardItem? GetAnyReadyItemToAsk();

    void HandleEvent(OrvioTeamEvent news);

    void ResetJustUnlocked();
}
