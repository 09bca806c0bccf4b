/*
 * Passes the start, end and progress of levels on to the tracking providers through lambdas given
 * to Tell. The game hash given at the start can be given again at the end, but nothing here
 * remembers it or checks that the two calls pair up.
 */
using Noxa.Backend.Internal;

namespace Noxa.Backend;

public sealed partial class TrackingEvents
{
    public void StartGame(Level level, bool nightmare, string gameHash, int amulet, int specialBoostersAmount, int specialItems) =>
        Tell(provider => provider.StartGame(level, nightmare, gameHash, amulet, specialBoostersAmount, specialItems));

    /// <summary>
    /// The hash may be null here, though StartGame requires one. Many neighbours are plain
    /// integers, and the order differs from StartGame: the special boosters amount comes last,
    /// after the special items. Match arguments by name when editing, because a swap still
    /// compiles.
    /// </summary>
    public void EndGame(
        Level level, bool nightmare, string? gameHash, int score, int movesLeft, LevelEndReason reason, int coins, float coinsTimeLeft,
        List<int>? coinsRequired, int amulet, Coins.CoinIcon coinIcon, int specialItems, float specialItemsTimeLeft,
        List<int>? specialItemsRequired, int specialBoostersAmount) =>
        Tell(provider => provider.EndGame(level, nightmare, gameHash, score, movesLeft, reason, coins, coinsTimeLeft, coinsRequired,
            amulet, coinIcon, specialItems, specialItemsTimeLeft, specialItemsRequired, specialBoostersAmount));

    public void GamePlayLock(StuckBoard board) => Tell(provider => provider.GamePlayLock(board));

    public void NoPossibleMoves(StuckBoard board) => Tell(provider => provider.NoPossibleMoves(board));

    public void InitialProgress(
        Level level, string hash, InventoryTrackingData inventory, IReadOnlyDictionary<string, int> adsSeen, int gold) =>
        Tell(provider => provider.InitialProgress(level, hash, inventory, adsSeen, gold));

    public void GameSkipped(Level level, bool nightmare) => Tell(provider => provider.GameSkipped(level, nightmare));

    /// <summary>
    /// The level is a plain integer here, not a Level as in the other level reports, and the four
    /// counts after it are integers too.
    /// </summary>
    public void LevelUp(int level, int amulet, int specialBoostersAmount, int specialItems, int coins) =>
        Tell(provider => provider.LevelUp(level, amulet, specialBoostersAmount, specialItems, coins));

    public void AttemptsToWin(int attempts, Level level, bool withBM, bool withTimeBM, bool lastLevel) =>
        Tell(provider => provider.AttemptsToWin(attempts, level, withBM, withTimeBM, lastLevel));
}
