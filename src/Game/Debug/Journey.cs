using Noxa.StateFlow;
using Noxa.Switcher;

namespace Noxa;

/// <summary>
/// Plays the game as a patient person would, by clicks and drags on the screen alone: whatever stands in the way is answered.
/// </summary>
/// <param name="game">What is played.</param>
/// <param name="choose">
/// Finds the next move; without it, the player takes the one whose line lies among most that the goals ask for.
/// </param>
public sealed class Journey(Rehearsal game, Func<GameBoard, IReadOnlyList<Requirement>, Move?>? choose = null)
{
    private const double SwapSeconds = 0.1;
    private const int MostActs = 2000, MostTries = 6;
    private const int PopupsToTell = 12;

    private readonly Queue<string> popups = new();
    private int losses, purchases, tries;
    private GameBoardController? known;

    private static GameBoardController Board => Find<GameBoardController>();

    private static int Current => PlayerProgress.instance?.CurrentLevel.ToInt() ?? 0;

    /// <summary>Plays on until the level is won for the first time.</summary>
    /// <exception cref="TimeoutException">The message names the level that can't be passed.</exception>
    public void PlayThrough(int level)
    {
        while (!IsWon(level))
        {
            int current = Current;
            tries = 0;
            for (int acts = 0; Current == current && !IsWon(level); acts++)
            {
                if (tries > MostTries) throw new TimeoutException($"Level {current} was lost {MostTries} times in a row.");
                if (acts == MostActs) throw new TimeoutException($"Level {current} leads nowhere: {Situation()}");
                Act();
            }
        }
    }

    /// <summary>Says yes to all that comes, until the map is free. No level is begun.</summary>
    public void ReturnToMap()
    {
        for (int acts = 0; acts < MostActs; acts++)
        {
            game.WaitForRest();
            if (game.Screen == SceneNames.Map && !Flow.instance!.IsBusy) return;
            if (Flow.instance!.CurrentAction is InteractivePopup { SceneName: Ui.LevelStartPopup.Name })
                game.Host.PressKey(KeyCode.Escape);
            else Act();
        }
        throw new TimeoutException($"There is no way back to the map: {Situation()}");
    }

    /// <summary>After the last level none is left to go on to.</summary>
    private static bool IsWon(int level) =>
        Current > level || PlayerProgress.instance?.GetStarsForLevel(new Level(level)) > 0;

    private string Situation() =>
        $"{game.Screen}, popup {(Flow.instance!.CurrentAction as InteractivePopup)?.SceneName ?? "none"}"
        + $", lives {Player.instance!.Lives}, gold {Player.instance.Gold}, lately {string.Join(", ", popups)}"
        + (game.Screen == SceneNames.InGame ? $", board {Board.DescribeWhatHoldsTheBoard()}" : "");

    private static bool CanPay(ProductId product) => Player.instance!.Gold >= Products.instance!.Get(product)!.Price;

    private static T Find<T>() where T : class =>
        World.Current.Scenes.Active.Roots.Select(root => root.SceneObject.GetComponentInChildren<T>()).First(found => found.IsAlive())!;

    /// <summary>What a popup asks for its one offer in gold, which no key pays.</summary>
    private static SceneObject? FindPrice(InteractivePopup popup)
    {
        // It sells on the side.
        if (popup.SceneName == Ui.LevelStartPopup.Name) return null;
        foreach (var price in World.Current.Track<BuyProductButton>())
            if (price.Name == "Buy") return price.SceneObject;
        return null;
    }

    private static Move? LookAround(GameBoard board, IGameState state) =>
        new ScoringMoveFinder(new MatchFinder(), state).FindMove(board.GetBoardForLayer(GameBoard.BoardLayer.Pillows));

    private void Act()
    {
        game.WaitForRest();
        if (Player.instance is { Lives: 0 }) GoForAWalk();
        if (Flow.instance!.CurrentAction is InteractivePopup popup) Answer(popup);
        else if (game.Screen == SceneNames.InGame && !Flow.instance.IsBusy) Play();
        else if (game.Screen == SceneNames.Map || Flow.instance.IsBusy) game.Host.PressKey(KeyCode.Return);
        else game.Host.Click("Play");
    }

    private void Answer(InteractivePopup popup)
    {
        popups.Enqueue(popup.SceneName);
        if (popups.Count > PopupsToTell) popups.Dequeue();
        if (popup is LevelOutOfMoves && (!CanPay(ProductId.EndSwipePackage3) || purchases > losses))
        {
            losses++;
            game.Host.Click("GiveUp");
            return;
        }
        if (popup is LevelOutOfMoves) purchases++;
        if (popup.SceneName == Ui.EpisodePopups.Locked && !CanPay(ProductId.LevelUnlock))
        {
            GoForAWalk();
            game.Host.PressKey(KeyCode.Escape);
            return;
        }
        // What is still there after many a yes wants a no.
        bool isStubborn = popups.Count == PopupsToTell && popups.All(name => name == popup.SceneName);
        if (isStubborn) popups.Clear();
        if (isStubborn) game.Host.PressKey(KeyCode.Escape);
        else if (FindPrice(popup) is { } price) game.Host.Click(price);
        else game.Host.PressKey(KeyCode.Return);
    }

    /// <summary>Long enough for hearts to grow again and for a gate to open.</summary>
    private void GoForAWalk()
    {
        game.Host.Clock.UtcNow += TimeSpan.FromHours(2);
        game.Host.Wait(1);
    }

    private void Play()
    {
        var board = Board;
        var tutorial = Find<GameBoardTutorialController>();
        if (tutorial.HasLoadedTutorial)
        {
            game.SkipTutorial();
            return;
        }
        Await(() => !board.IsBusy || Flow.instance!.IsBusy || board.IsGameEnding);
        if (Flow.instance!.IsBusy) return;
        if (board != known) Begin(board);
        if (board.IsGameEnding)
        {
            // Moves that were just bought bring the board back.
            Await(() => Flow.instance.IsBusy || !board.IsGameEnding);
            return;
        }
        var state = GameBoardController.GameState!;
        if ((choose is null ? LookAround(board.GameBoard, state) : choose(board.GameBoard, state.Requirements)) is not { } move)
        {
            game.Host.Wait(1);
            return;
        }
        game.Host.Drag(board.GetScreenPoint(move.From), board.GetScreenPoint(move.To), SwapSeconds);
    }

    /// <summary>This player doesn't plan ahead, so each lost try doubles the moves.</summary>
    private void Begin(GameBoardController board)
    {
        known = board;
        if (tries > 0) board.DebugSetMovesRemaining(GameBoardController.GameState!.Moves << tries);
        tries++;
    }

    private void Await(Func<bool> condition)
    {
        const double patience = 120;
        for (double end = Time.UnscaledNow + patience; !condition(); game.Host.Step())
            if (Time.UnscaledNow > end) throw new TimeoutException($"Level {Current} hangs: {Situation()}");
    }
}
