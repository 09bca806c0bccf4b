using Noxa.Backend;

namespace Noxa;

/// <summary>What is sent, and what the answer settles: exactly what was sent, nothing that happened meanwhile.</summary>
public sealed partial class Synchronization
{
    /// <summary>Whether the device knows something that the server does not.</summary>
    private bool IsNeeded =>
        Services.Progress.HasPendingWins()
        || Services.Progress.CurrentLevel != Services.Profiles.GetProgressForId(Services.Player.Id)
        || Book.NextRewardCode is not null
        || Services.OfflineStore.HasPendingBuyForGold()
        || Session.HasLostCalls
        || Session.HasNewPlayer
        || Services.Team.HasStrangers;

    private void DoSynchronization()
    {
        if (!isForced && !HasNewLogin && !IsNeeded)
        {
            End(ErrorCause.NotNeeded);
            return;
        }
        State = SyncState.Sync;
        // The first one of a run may come before the start has asked for them, and what a lost answer said of them isn't said again.
        bool allEvents = wantsAllEvents || SuccessfulSynchronizationsCount == 0 || Session.HasLostCalls;
        // Whoever asks from here on wants more than this call can bring.
        bool wasForced = isForced;
        wantsAllEvents = isForced = false;
        var (progress, player) = (Services.Progress, Services.Player);
        var wins = progress.GetPendingWins();
        var nightmareWins = progress.GetPendingNightmareWins();
        bool meetsPeople = Session.HasNewPlayer || Services.Team.HasStrangers;
        Services.Team.SynchronizationStart();
        Session.Sync(
            allEvents, nightmareWins, wins, progress.LastLevel, progress.CurrentLevel, player.Id, player.Gold, 0, 0,
            progress.GetSecondsToUnlockNextLevel(progress.CurrentLevel), Book.NextRewardCode, (_, result) =>
            {
                if (result == Result.Finished) Settle(wins.Keys.Where(IsAsSent), meetsPeople);
                else
                {
                    (wantsAllEvents, isForced) = (wantsAllEvents || allEvents, isForced || wasForced);
                    Services.Tracking.RewardReceived(null, null, "error", null);
                }
                End(result == Result.Finished ? ErrorCause.NoError : ErrorCause.SyncFailure);
            }, TellRequest);

        bool IsAsSent(Level level) =>
            progress.GetScoreForLevel(level) == wins[level] && progress.IsLevelWonOnNightmare(level) == nightmareWins.Contains(level);
    }

    private void Settle(IEnumerable<Level> wins, bool meetsPeople)
    {
        SuccessfulSynchronizationsCount++;
        Services.Progress.ClearPendingWins(wins);
        Services.Progress.Save();
        coveredChanges = changesAtStart;
        if (Services.GoldMine.IsEnabled) Session.GoldMine(false, null);
        Services.Team.SynchronizationEnd();
        meetsPeople |= SuccessfulSynchronizationsCount == 1;
        if (Services.Team.HasJustUnlocked || (meetsPeople && Services.Team.IsUnlocked()))
            Session.RequestCenter(false, ProductId.Invalid, 0, null);
    }
}
