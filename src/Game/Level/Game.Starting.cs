/*
 * Starts an attempt: OnStart is raised, the session is asked for the level, and its answer passes
 * through TakeLevel before the caller's callback hears the result. TakeLevel clears what the
 * former attempt left, sets up boosters, data and events, and goes on to BeginAttempt only for a
 * finished answer with a board. CurrentLevel and IsNightmare are read again when the answer comes,
 * so they must not change in between.
 */
using Noxa.Backend;

namespace Noxa;

public sealed partial class Game
{
    /// <summary>An attempt begins; nothing is loaded yet.</summary>
    public event GameStart? OnStart;

    public void Start(GameStarted? callback)
    {
        OnStart?.Invoke();
        session.StartGame(CurrentLevel, IsNightmare, (_, result, moves, levelData, abTest) =>
        {
            var started = TakeLevel(result, moves, levelData, abTest);
            callback?.Invoke(started);
        });
    }

    /// <summary>The editor has handed its level over already; the rules that players get are still to be set.</summary>
    public void StartEdited() => OnStart?.Invoke();

    private GameStartResult TakeLevel(Result result, int moves, string? levelData, bool abTest)
    {
        LevelAbTest = abTest;
        ResetLast();
        ForgetBoosters();
        (outcome, isEndReported) = (null, false);
        if (levelData is not null)
        {
            // Added before GameData is built, which takes the final limit: 20 moves and an amulet
            // worth 3 give 23.
            moves += PutOnAmulet();
            StartBoosterMachine();
            orvioTeamManager.LevelStart(CurrentLevel);
        }
        Data = new GameData(moves, levelData);
        TakeEvents();
        TutorialsDone = tutorials.AllTutorials.ToHashSet();
        // The answer to a player without lives brings no level.
        bool hasLevel = !string.IsNullOrEmpty(levelData);
        if (result == Result.Finished && hasLevel) BeginAttempt();
        // Follows BeginAttempt, so that a level that did begin is logged with its new seed.
        Crashlytics.Instance?.GetLevelTracker().LevelStart(
            CurrentLevel.ToInt(), RandomSeed, HasCoins, ExtraCoins, HasCoinsEndSwipe, amuletBoosters.IsActiveOn(CurrentLevel),
            SpecialBoostersActive, specialBoosters.UnlockedBoosters, TutorialsDone);
        if (result != Result.Finished) return GameStartResult.Error;
        return hasLevel ? GameStartResult.Started : GameStartResult.NoLives;
    }

    private void BeginAttempt()
    {
        tryAgainSettings.Reset();
        // Without a player the comparison is null with false, which is false, so no life is at
        // stake.
        CanLoseLife = Player.instance?.IsImmortal == false;
        RandomSeed = Seed.Instance?.GetNextSeed() ?? 0;
        // Drawn before tracking.StartGame, which sends it along.
        Hash = HashGenerator.GetNextHash();
        tracking.StartGame(CurrentLevel, IsNightmare, Hash, AmuletMoves, SpecialBoostersAmount, HasSpecialItems ? 1 : 0);
        bool hasBoosters = HasSpecialBoosters();
        gameTracker.LevelStart(
            CurrentLevel, IsNightmare, hasBoosters && !IsTimeBoosterMachineEnabled, hasBoosters && IsTimeBoosterMachineEnabled);
        lastPlayedLevel.Level = CurrentLevel;
    }
}
