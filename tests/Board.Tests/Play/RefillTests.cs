/*
 * Checks what falls into empty cells: random pieces that follow from the board's seed, or elements
 * that an IDrop rule asks for. The first tests let SpawnNewPillows fill boards of one row, some
 * with StubDrop as the rule. The later ones drive the real rules without a board and do the
 * board's part themselves: they announce updates or moves left, ask CanDrop and, for rules that
 * count, report each drop with Dropped.
 */
namespace Noxa.Switcher.Tests;

public class RefillTests
{
    [Fact]
    public void Fills_empty_tops_with_random_pieces_that_replay_from_the_seed()
    {
        string Refilled()
        {
            var board = TestBoard.From(". # . B .", seed: 7);
            Assert.Equal(3, board.SpawnNewPillows());
            return board.ToString();
        }

        string pieces = Refilled();
        // The x is the closed cell and the fixed 1 is the B that was there before; the three
        // refills may each be any number from 1 to 5. The exact pieces are left open here, and the
        // next line asks only that a second board with the same seed gets the same ones.
        Assert.Matches(@"^\[[1-5]\]x\[[1-5]\]\[1\]\[[1-5]\]\n$", pieces);
        Assert.Equal(pieces, Refilled());
    }

    [Fact]
    public void The_first_rule_that_wants_to_drop_does_and_all_hear_of_each_refill()
    {
        var board = TestBoard.From(". .");
        var idle = new StubDrop(ElementType.Rail) { Wants = 0 };
        var first = new StubDrop(ElementType.Road) { Wants = 1 };
        var second = new StubDrop(ElementType.MarsRoad) { Wants = 2 };
        board.AddDrop(idle);
        board.AddDrop(first);
        board.AddDrop(second);

        // Two cells are filled. The rule named first takes one and its Wants falls to 0, so the
        // other cell goes to the rule after it. Updates is 2 for all three, since a rule hears of
        // a refill whether it drops or not.
        board.SpawnNewPillows();

        board.AssertPieces("Road MarsRoad");
        Assert.Equal((2, 2, 2), (idle.Updates, first.Updates, second.Updates));
    }

    [Fact]
    public void A_cage_falls_in_with_a_piece_inside()
    {
        var board = TestBoard.From(".");
        board.AddDrop(new StubDrop(ElementType.GrainTile) { Wants = 1 });
        var added = new List<(ElementType, bool)>();
        board.OnPillowAdded += (element, _, onInit) => added.Add((element.Type, onInit));

        board.SpawnNewPillows();

        // The piece inside is announced before its cage, and only the piece carries the onInit
        // flag.
        Assert.Equal([(ElementType.Pillow, true), (ElementType.GrainTile, false)], added);
        Assert.Equal(ElementType.Pillow, board.GetPillowAtPosition(default)?.Cage?.ElementInCage?.Type);
    }

    [Fact]
    public void A_level_rule_drops_once_in_every_block_of_refills()
    {
        var drop = new DropRandom(new Random(3), new PresetDrop(ElementType.Moon, ElementColor.None, 12), 8);
        var drops = Enumerable.Range(0, 120).Where(_ =>
        {
            drop.Update();
            return drop.CanDrop();
        }).ToList();

        // Dividing by 12 gives the block of a refill: 0 to 11 give 0, 12 to 23 give 1. The result
        // 0 to 9 therefore means one drop in each of the ten blocks, wherever in its block it
        // falls.
        Assert.Equal(Enumerable.Range(0, 10), drops.Select(refill => refill / 12));
        // The 8 passed to the constructor is the number of moves left at which the rule asks to be
        // changed; 9 is still too early.
        drop.MovesLeft(9);
        Assert.False(drop.ShouldChange());
        drop.MovesLeft(8);
        Assert.True(drop.ShouldChange());
    }

    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    [InlineData(9)]
    public void The_last_moves_deliver_exactly_what_a_goal_still_needs(int needed)
    {
        var drop = new DropInMoves(8, needed, ElementType.Moon, ElementColor.None);
        int dropped = 0;
        for (int moves = 8; moves > 0; moves--)
        {
            drop.MovesLeft(moves);
            // The limit of ten refills a move turns a rule that never stops into a wrong count
            // instead of an endless loop. Nine wanted in eight moves means that some move has to
            // deliver more than one.
            for (int refill = 0; refill < 10 && drop.CanDrop(); refill++, dropped++) drop.Dropped();
        }
        Assert.Equal(needed, dropped);
    }

    [Fact]
    public void Coins_fall_after_their_moves_one_each()
    {
        for (int seed = 0; seed < 50; seed++)
        {
            var drop = new CoinDrop(new Random(seed), 20, ElementType.Coin, ElementColor.None, 2);
            var moves = new List<int>();
            for (int move = 0; move <= 20; move++)
            {
                // CanDrop is asked before MovesLeft in each round, so move 0 stands for the time
                // before any move was announced.
                while (drop.CanDrop())
                {
                    moves.Add(move);
                    drop.Dropped();
                }
                drop.MovesLeft(20 - move);
            }
            Assert.InRange(moves[0], 0, 6);
            Assert.InRange(moves[1], 7, 13);
            // A third coin may or may not fall, but if it does it is the last, and it comes in
            // moves 14 to 16.
            if (moves.Count > 2) Assert.InRange(Assert.Single(moves[2..]), 14, 16);
        }
    }

    /// <summary>
    /// A rule whose wishes the test sets: it drops its type while Wants is above zero, and each
    /// Dropped lowers Wants by one, so Wants = 2 is good for two drops.
    /// </summary>
    private sealed class StubDrop(ElementType type) : IDrop
    {
        public int Wants { get; set; }

        public int Updates { get; private set; }

        public void Update() => Updates++;

        public bool CanDrop() => Wants > 0;

        public ElementType GetDropType() => type;

        public ElementColor GetDropColor() => ElementColor.None;

        public void MovesLeft(int moves)
        {
        }

        public bool ShouldChange() => false;

        public void Dropped() => Wants--;
    }
}
