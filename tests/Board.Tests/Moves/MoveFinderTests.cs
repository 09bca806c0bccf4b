/*
 * Checks how moves are found, rated and hinted at, and how a board without moves is shuffled.
 * MoveFinder is compared with a plain search that tries each swap on random boards;
 * ScoringMoveFinder and HintFinder are given goals and must prefer the move that serves them.
 * Whole games show that hints don't disturb play. MoveFinder, the hints and the shuffler all work
 * with the one MatchFinder created for the test.
 */
using Noxa.Solver;
using Noxa.Solver.Stress;

namespace Noxa.Switcher.Tests;

public class MoveFinderTests
{
    /// <summary>
    /// The two moves that the goal tests choose between. Upper brings an R to (2, 0) and completes
    /// R R R in the top row; Lower brings a G to (2, 3) and completes G G G at the right end of the
    /// bottom row.
    /// </summary>
    private const string Upper = "(2,0) -> (3,0)", Lower = "(2,2) -> (2,3)";

    private readonly MatchFinder matchFinder = new();
    private readonly MoveFinder moveFinder;

    public MoveFinderTests() => moveFinder = new MoveFinder(matchFinder);

    [Fact]
    public void Finds_the_same_moves_as_trying_every_swap()
    {
        // The seed fixes the board, so a failing one can be built again.
        for (int seed = 0; seed < 300; seed++)
        {
            var board = RandomBoard(seed);
            var expected = new List<Move>();
            for (int y = 0; y < board.GetLength(1); y++)
            {
                for (int x = 0; x < board.GetLength(0); x++)
                {
                    // Right before down, cell by cell along the rows: the lists are compared in
                    // order, so this is also the order FindMoves must keep.
                    if (WouldMatch(board, x, y, x + 1, y)) expected.Add(new(new(x, y), new(x + 1, y)));
                    if (WouldMatch(board, x, y, x, y + 1)) expected.Add(new(new(x, y), new(x, y + 1)));
                }
            }
            Assert.Equal(expected, moveFinder.FindMoves(board));
            Assert.Equal(expected.Count > 0, moveFinder.HasMove(board));
        }
    }

    /// <summary>
    /// In the last case swapping (0, 1) with (1, 1) would line up three R further up, yet the line
    /// of U in row 4 is suggested.
    /// </summary>
    [Theory]
    [InlineData("R R B R\nG B G G\nG O O P", "(2,0) -> (3,0) [0]")]
    [InlineData("R G\nR O\nB R\nO G", "(0,2) -> (1,2) [0]")]
    [InlineData("R O\nO R\nR G\nO U\nU P\nP U\nO U", "(0,4) -> (1,4) [0]")]
    public void Suggests_purple_lines_first_then_swaps_to_the_side(string text, string move) =>
        Assert.Equal(move, moveFinder.FindMove(BoardText.ReadPieces(text))?.ToString());

    [Theory]
    [InlineData(ElementType.Moon, "(2,2) -> (2,3) [10]")]
    [InlineData(ElementType.Nut, "(2,0) -> (3,0) [0]")]
    public void The_scoring_finder_prefers_the_line_that_points_at_a_goal(ElementType goal, string move)
    {
        // With Moon as the goal, the lower line wins with 10 because it ends next to the Moon at
        // (1, 3). No Nut is on the board, so nothing scores and the upper move comes first.
        var state = new GameState(10, 0, false, false);
        state.AddRequirement(goal, ElementColor.None, 1);
        var board = BoardText.ReadPieces("R R B R O\nO P O P B\nP O G O P\nB Moon B G G");

        Assert.Equal(move, new ScoringMoveFinder(matchFinder, state).FindMove(board)?.ToString());
    }

    /// <summary>
    /// The goal waits beside the lower line, shut in with a piece of it, or under the upper one. Only gold reaches hedgehog and fly, and
    /// the cart takes red. A stand makes masks: it is worth a match as long as one is missing.
    /// </summary>
    [Theory]
    [InlineData("R R B R O\nO P O P B\nP O G O P\nB Moon B G G", ElementType.Moon, 1, Lower)]
    [InlineData("R R B R O\nO P O P B\nP O G O P\nB B O Box(B) G", ElementType.Box, 1, Lower)]
    [InlineData("R/Grass R/Grass B R O\nO P O P B\nP O G O P\nB P B G G", ElementType.Grass, 1, Upper)]
    [InlineData("R R B R O\nO Moon O P B\nP O G Hedgehog P\nB P B G G", ElementType.Hedgehog, 1, Upper)]
    [InlineData("R R B R Teleporter(Fly)\nO P O P B\nP O G O P\nB P B G G", ElementType.Fly, 1, Upper)]
    [InlineData("R R B R O\nO P O P Cart:R=9\nP O G O P\nB P B G G", ElementType.Cart, 1, Upper)]
    [InlineData("R R B R O\nBeachStand G O P B\nP O G O P\nB P B G G", ElementType.DivingMask, 1, Upper)]
    [InlineData("R R B R O\nBeachStand G O P B\nP O G O P\nB P B G G", ElementType.DivingMask, 0, Lower)]
    public void A_hint_leads_to_the_goals_and_to_what_helps_them(string text, ElementType goal, int amount, string move)
    {
        var board = TestBoard.From(text);
        board.Requirements = [new Requirement(goal, ElementColor.None, amount)];
        foreach (var piece in board.GetBoardForLayer(GameBoard.BoardLayer.Pillows)) board.InitCollector(piece!);
        board.Hints = new HintFinder(matchFinder, board);

        // Only the start is compared, as the text of a move ends with its score in brackets. The
        // two DivingMask cases differ in the amount alone: with 1 missing the line beside the
        // stand is hinted at, with 0 the stand counts for nothing.
        Assert.StartsWith(move, $"{board.GetSuggestedMove()}");
    }

    [Fact]
    public void Asking_for_hints_changes_nothing_that_is_dealt()
    {
        foreach (int seed in Enumerable.Range(3000, 100))
        {
            var level = LevelMixer.Mix(seed);
            // Both games start from the same seed with equal random players. If a hint drew from
            // the board's random numbers or moved a piece, the boards or scores would part.
            Assert.Equal(Story(asks: false), Story(asks: true));

            List<string> Story(bool asks)
            {
                List<string> story = [];
                var (run, player) = (level.Start(seed), new RandomPlayer(seed));
                // The silent game has no hint finder at all, so nothing can ask it behind the
                // scenes.
                if (!asks) run.Board.Hints = null;
                while (run.Outcome == LevelOutcome.Playing && player.Choose(run) is { } move)
                {
                    // A hint must exist exactly when a move does.
                    if (asks) Assert.Equal(run.Board.HasMoves(), run.Board.GetSuggestedMove() is not null);
                    if (!run.Swap(move.From, move.To)) break;
                    story.Add($"{run.Board}{run.State.Score}");
                }
                return story;
            }
        }
    }

    [Fact]
    public void A_shuffle_gives_a_board_without_matches_but_with_a_move()
    {
        var shuffler = new BoardShuffler(matchFinder, moveFinder);
        var board = BoardText.ReadPieces("R R R R R\nB B B B B\nG G # G G\nO O O O O\nP P P P P");
        string before = BoardText.Write(board);

        var shuffled = shuffler.GetResult(board, 5);

        // The shuffler works on a copy: the board handed in stays as it was.
        Assert.Equal(before, BoardText.Write(board));
        Assert.Empty(matchFinder.FindMatches(shuffled, false, -1, -1, -1, -1));
        Assert.True(moveFinder.HasMove(shuffled));
        // Sorting the characters of both texts leaves out the order, so equal results mean that
        // the same pieces were only moved around.
        Assert.Equal(before.Order(), BoardText.Write(shuffled).Order());
    }

    /// <summary>
    /// On 2 × 2 cells no line of three fits, so the search ends with an empty result instead of
    /// running on.
    /// </summary>
    [Fact]
    public void A_board_that_no_order_helps_is_given_up() =>
        Assert.Empty(new BoardShuffler(matchFinder, moveFinder).GetMoves(BoardText.ReadPieces("R B\nG O"), 1, int.MaxValue, false, false));

    /// <summary>
    /// Sides run from 2 to 7. Of twelve draws one gives a hole, one an empty cell, one a covered R
    /// and nine a plain piece in one of three colours, few enough for lines to be common.
    /// </summary>
    private static Element?[,] RandomBoard(int seed)
    {
        var random = new Random(seed);
        var board = new Element?[random.Next(2, 8), random.Next(2, 8)];
        for (int x = 0; x < board.GetLength(0); x++)
        {
            for (int y = 0; y < board.GetLength(1); y++)
            {
                board[x, y] = random.Next(12) switch
                {
                    0 => null,
                    1 => Element.CreateEmpty(),
                    2 => BoardText.ReadPieces("GrainTile(R)")[0, 0],
                    _ => Element.Create(ElementType.Pillow, (ElementColor)random.Next(1, 4)),
                };
            }
        }
        return board;
    }

    private bool WouldMatch(Element?[,] board, int x, int y, int otherX, int otherY)
    {
        // The bounds come first, as the swap to the right or down may leave the board at its edge.
        if (otherX >= board.GetLength(0) || otherY >= board.GetLength(1) || !Element.CanSwap(board[x, y], board[otherX, otherY]))
            return false;
        (board[x, y], board[otherX, otherY]) = (board[otherX, otherY], board[x, y]);
        // The whole board is searched, so a line that was there before the swap counts too. The
        // pieces are then swapped back, because the next try and FindMoves use the same array.
        bool matches = matchFinder.FindMatches(board, false, -1, -1, -1, -1).Count > 0;
        (board[x, y], board[otherX, otherY]) = (board[otherX, otherY], board[x, y]);
        return matches;
    }
}
