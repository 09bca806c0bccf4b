using Noxa.Backend.Internal;

namespace Noxa;

/// <summary>The player's team of friends.</summary>
public partial interface IOrvioTeamManager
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
}

/// <summary>Holds the team of the run.</summary>
public sealed partial class OrvioTeamManager
{
    public static IOrvioTeamManager? instance;
}
