using Noxa.StateFlow;
using Noxa.Switcher;

namespace Noxa;

/// <summary>
/// Plays the game as a patient person would, by clicks and drags on the screen alone: whatever stands in the way is answered.
/// </summary>
/// <param name="game">What is played.</param>
/// <param name="choose">Finds the next move; without it, the player takes the one whose line lies among most that the goals ask for.</param>
public sealed class Journey(Rehearsal game, Func<GameBoard, IReadOnlyList<Requirement>, Move?>? choose = null)
{
    private const double SwapSeconds = 0.1;
    private const int MostActs = 600;
    private const int PopupsToTell = 12;

    private readonly Queue<string> popups = new();
    private int losses;
    private int purchases;

    private static GameBoardController Board => Find<GameBoardController>();

    /// <summary>Plays on until the level is won for the first time.</summary>
    public void PlayThrough(int level)
    {
        for (int acts = 0; PlayerProgress.instance is not { } progress || progress.CurrentLevel.ToInt() <= level; acts++)
        {
            if (acts == MostActs) throw new TimeoutException($"Level {level} leads nowhere: {Situation()}");
            Act();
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

    private string Situation() =>
        $"{game.Screen}, popup {(Flow.instance!.CurrentAction as InteractivePopup)?.SceneName ?? "none"}"
        + $", lives {Player.instance!.Lives}, gold {Player.instance.Gold}, lately {string.Join(", ", popups)}"
        + (game.Screen == SceneNames.InGame ? $", board {Board.DescribeWhatHoldsTheBoard()}" : "");

    private static bool CanPay(ProductId product) => Player.instance!.Gold >= Products.instance!.Get(product)!.Price;

    private static T Find<T>() where T : class =>
        World.Current.Scenes.Active.Roots.Select(root => root.SceneObject.GetComponentInChildren<T>()).First(found => found.IsAlive())!;

    private static Move? LookAround(GameBoard board, IGameState state) =>
        new ScoringMoveFinder(new MatchFinder(), state).FindMove(board.GetBoardForLayer(GameBoard.BoardLayer.Pillows));

    private void Act()
    {
        game.WaitForRest();
        if (Player.instance is { Lives: 0 }) GoForAWalk();
        if (Flow.instance!.CurrentAction is InteractivePopup popup) Answer(popup);
        else if (game.Screen == SceneNames.InGame) Play();
        else if (game.Screen == SceneNames.Map) game.Host.PressKey(KeyCode.Return);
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
        game.Host.PressKey(isStubborn ? KeyCode.Escape : KeyCode.Return);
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
        game.Host.WaitUntil(() => !board.IsBusy || Flow.instance!.IsBusy || board.IsGameEnding, 60);
        if (Flow.instance!.IsBusy) return;
        if (board.IsGameEnding)
        {
            game.Host.WaitUntil(() => Flow.instance.IsBusy, 120);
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
}
