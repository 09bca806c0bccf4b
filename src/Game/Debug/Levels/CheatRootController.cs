/*
 * Lets a tester win, lose or alter the level in play, through buttons that Furnish lays out. Deed
 * runs each handler inside Try, so a refusal thrown by Board, when no ready board is found,
 * reaches the tester as a message. Actions that end the level or set its moves also close the
 * panel. Adding coins or items leaves it open and calls Start again, which doubles as the refresh
 * of the counters.
 */
using static Noxa.DebugWidgets;
using static Noxa.Engine.UiBuilder;

namespace Noxa;

/// <summary>Ends or changes the level that is being played.</summary>
public sealed class CheatRootController : Component, IDebugSection
{
    /// <summary>
    /// Added to the score that the chosen stars need, so a threshold of 5000 is passed with 5010
    /// and not merely met.
    /// </summary>
    private const int PointsToSpare = 10;
    private const string NoLevel = "No level is being played.";

    private readonly Text CoinCounter = Note(), SpecialItemsCounter = Note();
    private readonly InputField moves = Entry("1");

    /// <exception cref="DebugRefusal">There is none.</exception>
    public static GameBoardController Board => FindBoard() ?? throw new DebugRefusal(NoLevel);

    /// <summary>
    /// Searches the active scene only and treats a board that isn't ready as absent. Start uses
    /// this null-returning form so that the panel can still open outside a level, while the actions
    /// go through Board and are refused.
    /// </summary>
    public static GameBoardController? FindBoard() =>
        SceneObjectUtil.FindRecursiveInSceneActive<GameBoardController>(World.Current.Scenes.Active) is { IsReady: true } board
            ? board : null;

    public Node[] Furnish() =>
    [
        Grid(3, 10, [.. Enumerable.Range(1, 3).Select(stars => (Node)Deed($"Win, {stars} of 3 stars", () => WinGameWithStars(stars)))]),
        Deeds(Deed("No match", NoMatch), Deed("Out of moves", RunOutOfMoves)),
        Labelled("Moves", moves), Deed("Set the moves", () => SetMovesRemaining(moves.Value)),
        CoinCounter, Deeds(Deed("1 coin", () => CollectCoins(1)), Deed("10 coins", () => CollectCoins(10))),
        SpecialItemsCounter, Deeds(Deed("1 item", () => CollectSpecialItems(1)), Deed("10 items", () => CollectSpecialItems(10))),
    ];

    public void WinGameWithStars(int stars)
    {
        Board.DebugWinGame(Need(Universe.instance?.GetLevel(Game.instance!.CurrentLevel)).GetScoreForStars(stars) + PointsToSpare);
        this.ClosePanel();
    }

    public void NoMatch() => Lose(LevelEndReason.NoMoreMatches);

    public void RunOutOfMoves() => Lose(LevelEndReason.OutOfMoves);

    public void SetMovesRemaining(string movesStr)
    {
        // An empty field changes nothing and leaves the panel open. Other text that isn't a whole
        // number makes Number throw before the board is touched.
        if (movesStr == "") return;
        Board.DebugSetMovesRemaining(Number(movesStr));
        this.ClosePanel();
    }

    public void CollectCoins(int amount)
    {
        Board.DebugAddCoins(amount);
        Start();
    }

    public void CollectSpecialItems(int amount)
    {
        Board.DebugAddSpecialItems(amount);
        Start();
    }

    protected override void Start()
    {
        if (FindBoard() is not { } board || Game.instance is not { } game)
        {
            // Only this line carries the message; the items counter stays as it was, which is
            // empty on a fresh panel.
            CoinCounter.Value = NoLevel;
            return;
        }
        SpecialItemsCounter.Value = $"Items:{board.DebugGetSpecialItems()}, {Word(game.HasSpecialItems)}";
        CoinCounter.Value = $"Coins:{board.DebugGetCoins()}, {Word(game.HasCoins)}\nExtra coins:{game.ExtraCoins}";
    }

    private static string Word(bool isOn) => isOn ? "Enabled" : "Disabled";

    private void Lose(LevelEndReason reason)
    {
        Board.DebugLoseGame(reason);
        this.ClosePanel();
    }
}
