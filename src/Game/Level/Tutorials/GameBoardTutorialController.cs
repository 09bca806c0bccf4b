using Noxa.Switcher;

namespace Noxa;

/// <summary>
/// Runs tutorials one after the other, each with its overlay over the present screen. It answers what the running step wants, and takes
/// reports of what has happened; the step hears of them with the next update.
/// </summary>
public sealed partial class GameBoardTutorialController : Component, ITutorialRunner
{
    private const string NightmareTutorial = "gameNightmare", CoinTutorial = "gameSpecialCoins", AmuletTutorial = "InGameAmulet";
    private const string BoosterMachineTutorial = "InGameSpecialBoosters";

    private readonly Queue<(Tutorial Script, string? Name)> TutorialQueue = new();

    private Tutorial? Tutorial;

    /// <summary>What the running script was asked for by; a level's own one has none.</summary>
    private string? TutorialName;

    private Stage CurrentStage;

    private enum Stage
    {
        Inactive,
        Available,
        Loading,
        Running,
        Unloading,
        Done,
    }

    /// <summary>Takes up what the level has to teach.</summary>
    /// <param name="level">Its own script comes first.</param>
    /// <param name="notLevelTutorials">A level without one may explain what the player brings into it.</param>
    public bool TutorialExistsForLevel(Level level, bool notLevelTutorials)
    {
        if (TutorialQueue.Count == 0 && Game.instance is { Resources: { } scripts } game)
        {
            if (!game.IsNightmare) Enqueue(scripts.LoadTutorial(level), name: null, isOnce: true);
            else if (!IsFinished(NightmareTutorial)) Enqueue(scripts.LoadTutorial("Nightmare"), NightmareTutorial);
            if (TutorialQueue.Count == 0 && notLevelTutorials) ExplainBelongings(game, scripts);
        }
        return BecomeAvailable();
    }

    public bool TutorialExistForName(string name) => Run(Game.instance?.Resources.LoadTutorial(name), name);

    /// <summary>Takes up a script, unless it is done.</summary>
    /// <returns>Whether any script waits now.</returns>
    public bool Run(string? script, string? name = null)
    {
        Enqueue(script, name, isOnce: true);
        return BecomeAvailable();
    }

    /// <summary>Whether the running script, or the one that comes next, goes by a name or is shown in such a scene.</summary>
    public bool CurrentIs(string name) =>
        TutorialQueue.TryPeek(out var next) && (next.Name == name || Shows(next.Script, name))
        || Tutorial is not null && (TutorialName == name || Tutorial.OneTimeIdentifier == name || Shows(Tutorial, name));

    /// <summary>Goes on by one report and one step at most.</summary>
    /// <returns>Whether no script waits any more.</returns>
    public bool UpdateState()
    {
        switch (CurrentStage)
        {
            case Stage.Available:
                StartTutorial();
                return false;
            case Stage.Running:
                HandOverReport();
                if (!Tutorial!.UpdateState()) return false;
                (Tutorial.FrameSwitcher as TutorialFrameSwitcher)?.LeaveEcho();
                Finish(string.IsNullOrEmpty(Tutorial.OneTimeIdentifier) ? TutorialName : Tutorial.OneTimeIdentifier);
                break;
        }
        return TutorialQueue.Count == 0;
    }

    /// <summary>Ends the script at once. It counts as done unless it is a level's own.</summary>
    public void ForceFinish()
    {
        if (CurrentStage == Stage.Loading) isGivenUp = true;
        else if (CurrentStage == Stage.Running)
            Finish(TutorialName is not null && Tutorial!.OneTimeIdentifier is { Length: > 0 } own ? own : TutorialName);
    }

    private static bool Shows(Tutorial script, string name) => script.OverlaySceneName?.Contains(name) == true;

    private static bool IsFinished(string? name) => !string.IsNullOrEmpty(name) && Tutorials.instance?.IsDone(name) == true;

    /// <summary>Boosters that the player fires by swapping them.</summary>
    private static bool CanBeSwapped(SpecialBoosterType type) =>
        type is SpecialBoosterType.MagicTornado or SpecialBoosterType.StarBall or SpecialBoosterType.Dynamite or SpecialBoosterType.Bomb;

    private void ExplainBelongings(Game game, IGameResources scripts)
    {
        if (game is { HasCoins: true, CoinType: ElementType.Coin } && !IsFinished(CoinTutorial))
            Enqueue(scripts.LoadTutorial("Coins"), CoinTutorial);
        else if (game is { AmuletActive: true, AmuletMoves: > 0 } && !IsFinished(AmuletTutorial))
            Enqueue(scripts.LoadTutorial(AmuletTutorial), AmuletTutorial);
        else if (game.HasSpecialBoosters() && game.UnlockedBoosters.Any(booster => CanBeSwapped(booster.Type))
            && !IsFinished(BoosterMachineTutorial))
            Enqueue(scripts.LoadTutorial(BoosterMachineTutorial), BoosterMachineTutorial);
    }

    /// <param name="script">Missing ones are skipped.</param>
    /// <param name="name">Marks the script as done, unless it brings an identifier of its own.</param>
    /// <param name="isOnce">Skips it when its own identifier is done.</param>
    private void Enqueue(string? script, string? name, bool isOnce = false)
    {
        if (string.IsNullOrEmpty(script)) return;
        var tutorial = TutorialSerializer.Load(script);
        if (!isOnce || !IsFinished(tutorial.OneTimeIdentifier)) TutorialQueue.Enqueue((tutorial, name));
    }

    private bool BecomeAvailable()
    {
        if (TutorialQueue.Count == 0) return false;
        // A script that runs comes to its end first.
        if (CurrentStage is Stage.Inactive or Stage.Done) CurrentStage = Stage.Available;
        return true;
    }

    private void Finish(string? name)
    {
        if (!string.IsNullOrEmpty(name)) Tutorials.instance?.SetDone(name);
        StartRoutine(UnloadOverlay());
    }
}
