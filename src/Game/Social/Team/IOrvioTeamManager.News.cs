using Noxa.Backend.Events;

namespace Noxa;

public partial interface IOrvioTeamManager
{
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
