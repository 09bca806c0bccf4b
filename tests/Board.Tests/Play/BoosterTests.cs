/*
 * Tests boosters, both those the player uses from outside the board and those that lie on it as
 * pieces. ActivateBooster mostly just notes the hit, and the next CollectMatches carries it out;
 * the hand, Grabber, takes its piece at once. Boosters on the board go off through a swap, through
 * a match or through another booster's blast. The remaining tests cover fields won during a level,
 * suggestions and a shuffle that cannot be done.
 */
using static Noxa.Switcher.GameBoardStepData;

namespace Noxa.Switcher.Tests;

public class BoosterTests
{
    /// <summary>
    /// A checkerboard without a match, so that each empty cell in a result is the booster's doing.
    /// </summary>
    private const string Plain =
        """
        R G R G R
        G R G R G
        R G R G R
        G R G R G
        """;

    /// <summary>
    /// Ranges are cut off at the edge of the board. Dynamite reaches one cell each way, which
    /// leaves 2 × 2 cells in the corner, and a bomb reaches two, which leaves 3 × 3. The tornado
    /// takes the whole row and column of its cell.
    /// </summary>
    public static TheoryData<BoosterType, Position, string> Ranges => new()
    {
        { BoosterType.Wand, new(1, 1), "R G R G R\nG . G R G\nR G R G R\nG R G R G" },
        { BoosterType.Dynamite, new(0, 0), ". . R G R\n. . G R G\nR G R G R\nG R G R G" },
        { BoosterType.Bomb, new(0, 0), ". . . G R\n. . . R G\n. . . G R\nG R G R G" },
        { BoosterType.MagicTornado, new(1, 1), "R . R G R\n. . . . .\nR . R G R\nG . G R G" },
        { BoosterType.StarBall, new(1, 1), ". . . . .\n. . . . .\n. . . . .\n. . . . ." },
    };

    [Theory]
    [MemberData(nameof(Ranges))]
    public void Boosters_hit_their_range_with_the_next_step(BoosterType type, Position position, string after)
    {
        var board = TestBoard.From(Plain);
        board.ActivateBooster(type, position, null);
        // Nothing may have changed yet: the hit waits for CollectMatches.
        board.AssertPieces(Plain);

        board.CollectMatches();
        board.AssertPieces(after);
        Assert.True(board.PillowsStillFalling());
    }

    [Fact]
    public void The_hand_takes_a_plain_piece_at_once_and_nothing_else()
    {
        var board = TestBoard.From("R BombBooster G");
        board.ActivateBooster(BoosterType.Grabber, new(1, 0), null);
        board.ActivateBooster(BoosterType.Grabber, new(2, 0), null);
        board.AssertPieces("R BombBooster .");
        // The refused grab at the bomb leaves no entry in the step data either.
        Assert.Single(board.StepData.Get(CollectionType.ByBooster));
    }

    [Fact]
    public void What_acts_last_in_a_turn_does_so_after_the_hand_too()
    {
        var board = TestBoard.From("# # #\nR G B\nG R G");
        var stepper = new BoardStepper(board, new GameState(9, 0, false, false));
        int late = 0;
        stepper.OnLateUpdated += () => late++;
        board.ActivateBooster(BoosterType.Grabber, new(0, 1), null);
        stepper.Wake();
        // Runs the board until it rests. The handler must have been called once over the whole
        // run, not once for each step.
        while (stepper.Step() is not (BoardActivity.Settled or BoardActivity.Stuck)) { }
        Assert.Equal(1, late);
    }

    [Fact]
    public void A_booster_on_the_board_fires_where_it_was_swapped_to()
    {
        var board = TestBoard.From("R DynamiteBooster G R G\nG R G R G\nR G R G R");
        Assert.True(board.SwapWouldActivateBooster(new(2, 0), new(1, 0)));
        // The swap takes the dynamite from column 1 to column 2, so columns 1 to 3 are cleared.
        // Fired from its old cell it would have cleared columns 0 to 2.
        board.MakeMove(new(1, 0), new(2, 0));
        board.CollectMatches();
        board.AssertPieces("R . . . G\nG . . . G\nR G R G R");
    }

    [Fact]
    public void A_booster_sets_off_a_wand_that_then_takes_what_the_goals_need()
    {
        // The dynamite moves to (1,0) and clears columns 0 to 2 of the upper two rows, wand
        // included. The P at (4,2) lies outside that blast, so only the wand can have taken it,
        // led by the goal and not by its own colour O.
        var board = TestBoard.From("DynamiteBooster R G R G\nG WandBooster(O) G R G\nR G R G P");
        board.Requirements = [new Requirement(ElementType.Pillow, ElementColor.Pink, 1)];
        board.MakeMove(new(1, 0), new(0, 0));
        board.CollectMatches();
        board.AssertPieces(". . . R G\n. . . R G\nR G R G .");
    }

    [Fact]
    public void Only_a_match_fires_a_wand_and_a_triple_one_hits_three_targets()
    {
        var board = TestBoard.From("R G TrippleWandBooster(B) G\nG R B B\nR G R G");
        Assert.False(board.SwapWouldActivateBooster(new(2, 0), new(1, 0)));

        board = TestBoard.From("O G R G\nB TrippleWandBooster(B) B P\nR G R G");
        board.CollectMatches();
        // Three cells come from the match B, wand, B and three from the wand's targets.
        Assert.Equal(6, board.GetAllElementsOfType(ElementType.None, false, true, false).Count);
    }

    [Fact]
    public void A_hit_reaches_the_piece_the_bonus_and_the_floor_of_a_cell()
    {
        var board = TestBoard.From(Plain);
        board.SpawnBonus(ElementType.StellarField, BonusElement.BonusFullAxis.Horizontal, new(2, 1), default, true, -1, true);
        board.ActivateBooster(BoosterType.Wand, new(2, 1), null);
        // One cell was aimed at, yet two hits are counted, since a bonus lies beneath the piece.
        Assert.Equal(2, board.MagicWandData.GetCount());

        board.CollectMatches();
        Assert.Equal(0, board.BonusCount);
        // The cell (4,2) is a row below the field and two columns aside, so its gold shows that
        // the field really fired.
        Assert.Equal(ElementType.GoldTile, board.GetPillowAtPosition(new(4, 2), GameBoard.BoardLayer.Tiles)!.Type);
    }

    [Theory]
    [InlineData(ElementType.DoubleStellarField)]
    [InlineData(ElementType.StrongStellarField)]
    public void A_stronger_field_won_in_the_midst_of_a_level_comes_at_once_and_changes_those_to_come(ElementType kind)
    {
        var board = TestBoard.From(Plain);
        board.AddBoosterMachineBoosters([new PresetBooster(kind, 1, spawnOnStart: true)]);
        Assert.True(board.SpawnBoosterMachineBoosters());
        Assert.Equal(1, board.BonusCount);
        // From now on a plain field that is about to be made is replaced by the kind that was won.
        Assert.Equal(kind, board.ModifyType(ElementType.StellarField));
    }

    [Fact]
    public void Suggests_a_booster_with_a_piece_beside_it()
    {
        var board = TestBoard.From("WandBooster(R) G BombBooster # DynamiteBooster\nR G # # B");
        var booster = board.GetPillowAtPosition(new(2, 0))!;
        var piece = board.GetPillowAtPosition(new(1, 0))!;
        // The order counts: booster first, then its neighbour. The wand at (0,0) has neighbours
        // too but is passed over, as a swap alone does not fire it.
        Assert.Equal([booster.Id, piece.Id], board.GetBoosterSuggestion());
    }

    [Fact]
    public void A_board_that_cannot_be_shuffled_stays_and_says_so()
    {
        var board = TestBoard.From("R G");
        board.OnBoosterActivated += (_, _, _, _) => Assert.Fail("Nothing was shuffled.");
        board.ActivateBooster(BoosterType.Shuffle, default, null);
        board.AssertPieces("R G");
    }
}
