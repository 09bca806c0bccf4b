namespace Noxa;

/// <summary>What the game gets to play: the level, and perhaps a recorded game. That lasts for the run, to be watched again.</summary>
public sealed partial class LevelEditorGameBoard
{
    /// <summary>The recorded actions of the player.</summary>
    [field: PerRun]
    public static string? MovesReplay { get; set; }

    /// <summary>The document that was imported last.</summary>
    [field: PerRun]
    public static string? ReplayData { get; set; }

    /// <summary>The number of the recorded level decides how its colours change places, and whether cascades leave bonuses.</summary>
    [field: PerRun]
    public static int ReplayLevel { get; set; }

    [field: PerRun]
    public static int Seed { get; set; }

    [field: PerRun]
    public static bool StellarField { get; set; }

    [field: PerRun]
    public static bool NightmareState { get; set; }

    [field: PerRun]
    public static bool CoinsState { get; set; }

    [field: PerRun]
    public static bool CloverState { get; set; }

    [field: PerRun]
    public static bool SpecialItemsState { get; set; }

    [field: PerRun]
    public static Coins.CoinIcon? CoinType { get; set; }

    [field: PerRun]
    public static SpecialItems.ItemIcon SpecialItemsType { get; set; }

    [field: PerRun]
    public static int AmuletMoves { get; set; }

    [field: PerRun]
    public static List<SpecialBoosterDefinition>? SpecialBoosters { get; set; }

    [field: PerRun]
    public static string[]? TutorialsDone { get; set; }

    public static bool IsReplaying => !string.IsNullOrEmpty(MovesReplay) || ReplayData is not null;

    /// <summary>Lets the boxes and the game know of changed replay settings.</summary>
    public void TakeReplay()
    {
        OnLevelChanged?.Invoke();
        RefreshBoard(addUndoStep: false);
    }

    /// <summary>The next game is an ordinary one. What no box shows goes too, or it would slip into the next replay unseen.</summary>
    public void EndReplay()
    {
        (MovesReplay, ReplayData, CoinType, AmuletMoves, SpecialBoosters, TutorialsDone) = (null, null, null, 0, null, null);
        TakeReplay();
    }

    private void HandOver(string json)
    {
        var game = Game.instance!;
        bool replays = IsReplaying;
        game.SetupAmulet(replays ? AmuletMoves : 0);
        game.EditLevel(new Game.GameData(Moves + game.AmuletMoves, json));
        game.RandomSeed = replays ? Seed : Noxa.Seed.Instance?.GetNextSeed() ?? 0;
        game.PlayerActivity = MovesReplay ?? "";
        game.ReplayedLevel = replays && ReplayLevel > 0 ? new Level(ReplayLevel) : null;
        game.IsNightmare = replays && NightmareState;
        Options.instance!.UseStellarFieldBooster = replays && StellarField;
        var coin = CoinsState ? CoinType ?? Coins.CoinIcon.Coin : CloverState ? Coins.CoinIcon.Clover : (Coins.CoinIcon?)null;
        game.SetupExtras(replays ? coin : null, replays && SpecialItemsState ? SpecialItemsType : null, SpecialBoosters ?? []);
        if (SpecialBoosters is not null) DebugSpecialBoostersGameSpawner.EditorSetup(SpecialBoosters);
        Universe.instance!.SetLevel(Level.Editor, 0, 0, scores, saveImmediately: false);

        var tutorials = Tutorials.instance!;
        if (TutorialsDone is null || tutorials.AllTutorials.ToHashSet().SetEquals(TutorialsDone)) return;
        tutorials.Reset();
        foreach (string name in TutorialsDone) tutorials.SetDone(name);
    }
}
