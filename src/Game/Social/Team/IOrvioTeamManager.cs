using Noxa.Backend.Internal;

namespace Noxa;

/// <summary>The player's team of friends.</summary>
public partial interface IOrvioTeamManager
{
    /// <summary>The last synchronization has opened the team.</summary>
    bool HasJustUnlocked { get; }

    bool IsUnlocked();

    /// <summary>Remembers whether the team is open, so that the end can tell what has changed.</summary>
    void SynchronizationStart();

    void SynchronizationEnd();

    void ClearNonExistingFriends();

    void HandleRequests(RequestDto[] requests);

    void HandleNextRequests(NextRequestDto[] nextRequests);
}
