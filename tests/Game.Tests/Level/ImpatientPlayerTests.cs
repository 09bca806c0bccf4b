/*
 * Throws seeded random input at the running game and checks after each burst that the screen still
 * agrees with the board. The test enters a level, then alternates 25 calls of Act with one of
 * Settle, since views are compared with the board only at rest. The random numbers come from level
 * and seed, so a row draws the same ones in each run.
 */
using Noxa.StateFlow;
using Noxa.Switcher;

namespace Noxa.Tests;

/// <summary>
/// A player who waits for nothing drags, taps, arms boosters and thinks of leaving at any moment, in the whole running game.
/// </summary>
public sealed class ImpatientPlayerTests : IDisposable
{
    private const int ActsBetweenLooks = 25, MostLooks = 12;

    /// <summary>
    /// Act clicks these as names below the tray, and Enter gives out products with ids from 1 up to
    /// their count, so the list has to fit both.
    /// </summary>
    private static readonly string[] Boosters = ["Wand", "MagicTornado", "StarBall"];

    private readonly Rehearsal game = new();
    private GameBoardController board = null!;

    public void Dispose() => game.Dispose();

    /// <summary>These have ended with a booster armed, or brought a harvest so big that the watchdog took it for a hang.</summary>
    [Theory]
    [InlineData(21, 2)]
    [InlineData(33, 1)]
    [InlineData(48, 1)]
    public void TheScreenKeepsUp(int level, int seed)
    {
        var whim = new System.Random(seed * 100 + level);
        Enter(level, seed);
        for (int look = 0; look < MostLooks && !board.IsGameEnding; look++)
        {
            for (int i = 0; i < ActsBetweenLooks && !board.IsGameEnding; i++) Act(whim);
            Settle();
            // Settle also returns when the level ends, and then the board need not be at rest for
            // the audit.
            if (board.IsGameEnding) break;
            Assert.Empty(ViewAudit.Check(board));
            // Without an active button the left side becomes None, so a booster that is armed on
            // the board alone fails here, too.
            Assert.Equal(InGameBoosterButton.CurrentlyActive?.Booster.BoosterType ?? BoosterType.None,
                board.BoosterUIController.CurrentActiveBooster);
        }
        if (board.IsGameEnding) Assert.Null(InGameBoosterButton.CurrentlyActive);
        Assert.True(game.Errors.Count == 0, string.Join("\n", game.Errors));
    }

    private void Enter(int level, int seed)
    {
        game.WaitForRest();
        PlayerProgress.instance!.DebugResetProgressTo(new Level(60), withRocket: false);
        // 300 acts at most, 4 in 20 of them on the tray, make some 20 taps for each booster, so 99
        // last.
        for (int id = 1; id <= Boosters.Length; id++) PlayerInventory.instance!.AddItem(Products.instance!.Get(new ProductId(id))!, 99);
        board = game.EnterLevel(level, seed);
    }

    private void Act(System.Random whim)
    {
        var cell = new Position(whim.Next(9), whim.Next(9));
        // Of the numbers 0 to 19, 7 go to the suggested move, 4 to a drag, 4 to a tap, 4 to a
        // booster and 1 to Escape. When no move is suggested, 0 to 6 fall through to the random
        // drag, which then has 11.
        switch (whim.Next(20))
        {
            case < 7 when board.GameBoard.GetSuggestedMove() is { } move:
                game.Host.Drag(board.GetScreenPoint(move.From), board.GetScreenPoint(move.To), seconds: 0.04);
                break;
            case < 11:
                // The upper bound 2 is exclusive, so each offset is -1, 0 or 1: the drag may go
                // askew, off the board or nowhere.
                game.Host.Drag(board.GetScreenPoint(cell),
                    board.GetScreenPoint(cell + new Position(whim.Next(-1, 2), whim.Next(-1, 2))), seconds: 0.04);
                break;
            case < 15:
                game.Host.Click(board.GetScreenPoint(cell));
                break;
            case < 19:
                game.Host.Click($"Tray/{Boosters[whim.Next(Boosters.Length)]}");
                break;
            default:
                game.Host.PressKey(KeyCode.Escape);
                game.Host.Step(2);
                // Leaving would cut the run short, so the question that Escape brings up is
                // answered with staying.
                if (Flow.instance!.IsBusy && !board.IsGameEnding) game.Click("Stay");
                break;
        }
        // Two acts in three are followed by the next without a frame between them.
        game.Host.Step(whim.Next(3) == 0 ? whim.Next(60) : 0);
    }

    private void Settle()
    {
        const int calmFrames = 100;
        int calm = 0;
        try
        {
            // One busy look sets the count back to 0, so a short pause within a cascade doesn't
            // pass for rest.
            game.Host.WaitUntil(
                () => (calm = board.IsBusy || board.Elements.ElementsAreMoving ? 0 : calm + 1) == calmFrames || board.IsGameEnding, 60);
        }
        catch (TimeoutException)
        {
            Assert.Fail($"The board doesn't come to rest: {board.DescribeWhatHoldsTheBoard()}");
        }
    }
}
