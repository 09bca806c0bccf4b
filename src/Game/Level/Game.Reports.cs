/*
 * Sends tracking a snapshot of the attempt when the board is locked or has no moves left. Describe
 * reads seed, hash, boosters and tutorials at the moment of the call, so a report must go out
 * before another attempt replaces them.
 */
using Noxa.Backend;

namespace Noxa;

/// <summary>What the board has to tell about itself.</summary>
public sealed partial class Game
{
    public void TrackGamePlayLock(string playerActivity, string state, bool stellarField)
    {
        tracking.GamePlayLock(Describe(playerActivity, state, stellarField));
        // Comes after the report, so the unlocked boosters listed there are read before the
        // freeze.
        if (specialBoosters.IsActive(CurrentLevel, IsNightmare)) specialBoosters.LevelFreeze();
    }

    public void TrackNoPossibleMoves(string playerActivity, string state, bool stellarField) =>
        tracking.NoPossibleMoves(Describe(playerActivity, state, stellarField));

    public void GameplaySkipped() => tracking.GameSkipped(CurrentLevel, IsNightmare);

    private StuckBoard Describe(string playerActivity, string state, bool stellarField) => new(
        playerActivity, state, stellarField, RandomSeed, Hash, CurrentLevel, IsNightmare, HasCoins, CoinTypeName, HasSpecialItems,
        SpecialItemsTypeName, AmuletMoves, specialBoosters.UnlockedBoosters, TutorialsDone);
}
