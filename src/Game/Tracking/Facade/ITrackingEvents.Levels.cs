using Noxa.Backend.Internal;

namespace Noxa.Backend;

public partial interface ITrackingEvents
{
    void StartGame(Level level, bool nightmare, string gameHash, int amulet, int specialBoostersAmount, int specialItems) { }

    void EndGame(
        Level level, bool nightmare, string? gameHash, int score, int movesLeft, LevelEndReason reason, int coins, float coinsTimeLeft,
        List<int>? coinsRequired, int amulet, Coins.CoinIcon coinIcon, int specialItems, float specialItemsTimeLeft,
        List<int>? specialItemsRequired, int specialBoostersAmount)
    { }

    /// <summary>The board hangs.</summary>
    void GamePlayLock(StuckBoard board) { }

    void NoPossibleMoves(StuckBoard board) { }

    /// <summary>What the player has, after the first win of an early level.</summary>
    /// <param name="adsSeen">By place.</param>
    void InitialProgress(Level level, string hash, InventoryTrackingData inventory, IReadOnlyDictionary<string, int> adsSeen, int gold) { }

    /// <summary>The player didn't want to see the end of a won level.</summary>
    void GameSkipped(Level level, bool nightmare) { }

    void LevelUp(int level, int amulet, int specialBoostersAmount, int specialItems, int coins) { }

    /// <summary>How many tries the player's newest level took.</summary>
    /// <param name="withBM">All of them were played with the booster machine.</param>
    /// <param name="withTimeBM">All of them were played while it ran for a time.</param>
    void AttemptsToWin(int attempts, Level level, bool withBM, bool withTimeBM, bool lastLevel) { }
}
