/*
 * Keeps the team locked and disabled, whatever levels, synchronizations or events report. Requests
 * that are handed in are dropped, so GetReadyPlayerRequests stays at 0. Only RequestsFetchNeeded
 * and SkipSyncOnMap remember what callers write.
 */
using Noxa.Backend.Internal;

namespace Noxa;

/// <summary>The team stays closed.</summary>
internal sealed class NoTeam : IOrvioTeamManager
{
    public bool HasJustUnlocked => false;

    public int WeekEndsInSeconds => 0;

    /// <summary>
    /// No fetch clears this here: once set to true, it stays so until a caller resets it.
    /// </summary>
    public bool RequestsFetchNeeded { get; set; }

    public bool IsUnlocked() => false;

    public bool CanRequestItem(RewardItem item) => false;

    public void LevelStart(Level level)
    {
    }

    public void LevelEnd(LevelEndReason reason)
    {
    }

    public void SynchronizationStart()
    {
    }

    public void SynchronizationEnd()
    {
    }

    public void ClearNonExistingFriends()
    {
    }

    public void HandleRequests(RequestDto[] requests)
    {
    }

    public void HandleNextRequests(NextRequestDto[] nextRequests)
    {
    }

    public bool IsEnabled => false;

    public bool IsAtEndOfGame => false;

    public bool CanShowTournamentAfterGameEnd => false;

    public bool SkipSyncOnMap { get; set; }

    public int GetReadyPlayerRequests() => 0;

    public RewardItem? GetAnyReadyItemToAsk() => null;

    public void HandleEvent(Backend.Events.OrvioTeamEvent news)
    {
    }

    public void ResetJustUnlocked()
    {
    }
}
