/*
 * Tests what surrounds a move: trying one out, suggesting one, and what follows from the number of
 * moves made, left or bought. Trials and suggestions leave the board as it was, while MakeMove
 * counts as a real move even when a cell is swapped with itself. The later tests cover the
 * nightmare that is due after four moves, the gold made from spare moves after a win, refill rules
 * near the end of a level, and the help that comes with bought moves.
 */
namespace Noxa.Switcher.Tests;

public class MoveTests
{
    [Fact]
    public void A_move_is_tried_and_taken_back()
    {
        const string drawn = "R R G R\nG O R G";
        var board = TestBoard.From(drawn);
        board.OnPillowSwapped += (_, _, _, _, _, _, _) => Assert.Fail("It was only a trial.");

        // Swapping the G at (2,0) with the R beside it would give R R R, and the second swap lines
        // up nothing. Neither may raise the event or leave a trace.
        Assert.True(board.SwapWouldCauseMatch(new(2, 0), new(3, 0)));
        Assert.False(board.SwapWouldCauseMatch(new(0, 0), new(0, 1)));
        board.AssertPieces(drawn);
    }

    [Fact]
    public void Suggests_the_three_pieces_that_a_move_lines_up()
    {
        var board = TestBoard.From("R R G R\nG O P G");
        // Sorted by column because the order of the suggested ids is not part of the test. The G
        // at (2,0), which would have to give way, is not among them.
        var suggestion = board.GetSuggestion().Select(id => board.GetPillowPosition(id)).OrderBy(position => position.x);
        Assert.Equal([new Position(0, 0), new Position(1, 0), new Position(3, 0)], suggestion);
        Assert.Empty(TestBoard.From("R G\nG R").GetSuggestion());
    }

    [Fact]
    public void The_piece_on_gold_closest_to_the_move_shoots()
    {
        var board = TestBoard.From("R R R R\nG O G O");
        board.MakeMove(new(3, 0), new(3, 0));
        var match = board.GetMatches()[0];
        // The move ended at (3,0), so (2,0) is one cell away and (0,0) three. Without any gold
        // there is no shooter, and the answer is INVALID.
        Assert.Equal(new Position(2, 0), board.FindShootingPillow(match, [new(0, 0), new(2, 0)]));
        Assert.Equal(Position.INVALID, board.FindShootingPillow(match, []));
    }

    [Fact]
    public void Every_fourth_move_brings_a_nightmare_when_there_is_a_piece_for_it()
    {
        var board = TestBoard.From("R/GoldTile");
        var announced = new List<(Element? Element, Position Cleared, ElementType Next)>();
        board.OnNightmareGenerated += (element, _, _, cleared, next) => announced.Add((element, cleared, next));
        board.SetupNightmare(true, true);
        for (int move = 1; move <= 4; move++)
        {
            Assert.False(board.UpdateNightmareSpawn());
            board.MakeMove(default, default);
        }
        var piece = board.GetPillowAtPosition(default)!;
        piece.Type = ElementType.None;
        // The nightmare is due after four moves but finds no plain piece. It is put off, not lost,
        // and comes as soon as the piece is back, without a further move.
        Assert.False(board.UpdateNightmareSpawn());
        piece.Type = ElementType.Pillow;
        Assert.True(board.UpdateNightmareSpawn());

        board.AssertBoard("Pumpkin");
        // The first entry has no element and only names what comes next. The second carries the
        // changed piece and the cell whose gold was cleared.
        Assert.Equal(
            [(null, Position.INVALID, ElementType.Pumpkin), (board.GetPillowAtPosition(default), default, ElementType.NightmareGhost)],
            announced);
    }

    /// <summary>The first goal alone decides where the moves that are left turn into gold.</summary>
    [Fact]
    public void A_won_level_turns_its_moves_into_gold_and_collects_it()
    {
        var board = TestBoard.From("R G R G\nG MagicBowl/GoldTile G G/GoldTile\nO G O R");
        board.Requirements =
            [new Requirement(ElementType.Pillow, ElementColor.Red, 0), new Requirement(ElementType.Pillow, ElementColor.Orange, 1)];

        var step = board.ResolveWin(3);

        // The three moves gild the three reds, as red is the first goal, although it needs 0 more
        // and orange needs 1. Together with the G at (3,1) and the bowl, which lay on gold before,
        // that makes five collected. The bowl is collected but stays, with its gold.
        board.AssertBoard(". G . G\nG MagicBowl/GoldTile G .\nO G O .");
        Assert.Equal(3, step.CreatedGoldTilesByMatches.Count);
        Assert.Equal(5, step.Get(GameBoardStepData.CollectionType.Other).Count);
        Assert.True(board.GameEndLogic && board.PillowsStillFalling());
    }

    /// <summary>At eight moves left a level's refill rule turns into one that delivers what its goal still needs, or goes.</summary>
    [Theory]
    [InlineData(3, true)]
    [InlineData(0, false)]
    public void Refill_rules_deliver_what_goals_still_need(int needed, bool stays)
    {
        var board = TestBoard.From("R G");
        board.Requirements = [new Requirement(ElementType.Moon, ElementColor.None, needed)];
        board.AddDrop(new DropRandom(new Random(1), new PresetDrop(ElementType.Moon, ElementColor.None, 10), 8));

        board.MovesLeft(9);
        Assert.IsType<DropRandom>(Assert.Single(board.Drops));
        board.MovesLeft(8);
        // The pattern alone would also be false if the old rule had stayed; the count below makes
        // sure that a rule whose goal is met is gone.
        Assert.Equal(stays, board.Drops is [DropInMoves]);
        Assert.Equal(stays ? 1 : 0, board.Drops.Count);
    }

    [Fact]
    public void Bought_moves_bring_their_help()
    {
        var board = TestBoard.From("R G\nG R");
        var activated = new List<EndSwipeType>();
        board.OnEndSwipeActivated += (_, _, _, type) => activated.Add(type);

        board.EndSwipe(EndSwipeType.StellarField, ElementType.None, 2);
        Assert.Equal(2, board.BonusCount);
        board.EndSwipe(EndSwipeType.GoldMixture, ElementType.None, 1);
        board.AssertBoard("R/GoldTile G/GoldTile\nG/GoldTile R/GoldTile");
        // One event for each call: the two fields of the first purchase are announced together.
        Assert.Equal([EndSwipeType.StellarField, EndSwipeType.GoldMixture], activated);
    }
}
