/*
 * Tests the gold floor: where matches lay it, what it spares, and how a match on it cashes it in.
 * Drawings write the floor after a slash behind the piece, and a dot is an empty cell. Whether a
 * match follows the player's move or comes from a cascade decides if old gold is cashed in, so
 * some tests call MakeMove and others set the state to Matching.
 */
namespace Noxa.Switcher.Tests;

public class GoldTests
{
    /// <summary>The first match runs through the middle of each board.</summary>
    public static TheoryData<string, string, string> Lines => new()
    {
        {
            "a row is gilded from edge to edge",
            """
            R G B B B G R
            G R G R G R G
            """,
            """
            R/GoldTile G/GoldTile ./GoldTile ./GoldTile ./GoldTile G/GoldTile R/GoldTile
            G R G R G R G
            """
        },
        {
            "a column, too, and holes end the line",
            """
            G G #
            R B R
            G B G
            R B R
            # # P
            """,
            """
            G G/GoldTile #
            R ./GoldTile R
            G ./GoldTile G
            R ./GoldTile R
            # # P
            """
        },
        {
            "a blocker ends the line, special floor after its own cell",
            """
            R GoldMixture B B B G/Rail R
            """,
            """
            R GoldMixture ./GoldTile ./GoldTile ./GoldTile G/Rail R
            """
        },
    };

    /// <summary>
    /// Gold runs from the match in both directions. A hole or a blocker stops it before its cell,
    /// and the Rail keeps its own floor and shields the R behind it.
    /// </summary>
    [Theory]
    [MemberData(nameof(Lines))]
    public void Matches_gild_their_line(string rule, string before, string after)
    {
        Assert.NotEmpty(rule);
        var board = TestBoard.From(before);
        board.State = GameBoard.BoardState.Matching;
        board.CollectMatches();
        board.AssertBoard(after);
    }

    [Fact]
    public void What_feels_gold_is_hit_once_a_step()
    {
        // The blues form a T whose bar points at the witness in (3,0). However many lines the
        // match has, the witness may hear of the gold just once.
        var board = TestBoard.From("B B B .\nR B G R\nG B R G");
        var blocker = board.Put(new Witness { FeelsGold = true }, 3, 0);
        board.CollectMatches();
        Assert.Equal(["gold"], blocker.Heard);
    }

    [Fact]
    public void A_match_on_gold_cashes_its_colour_in_and_clears_the_floor()
    {
        var board = TestBoard.From(
            """
            R/GoldTile R R G
            B G/GoldTile B R/GoldTile
            R/GoldTile B G R/InfiniteGoldTile
            B G B O
            """);
        // The swap makes no match of its own; it marks the step as the player's, so that the red
        // row lying on gold at (0,0) cashes in. The reds on gold at (3,1), (0,2) and (3,2) go as
        // well, which makes the three entries. The G at (1,1) stays but loses its gold, the
        // infinite tile remains, and the top row is gilded afresh.
        board.MakeMove(new(0, 3), new(1, 3));
        board.CollectMatches();

        Assert.Equal(3, board.StepData.Get(GameBoardStepData.CollectionType.Gold).Count);
        board.AssertBoard(
            """
            ./GoldTile ./GoldTile ./GoldTile G/GoldTile
            B G B .
            . B G ./InfiniteGoldTile
            G B B O
            """);
    }

    [Fact]
    public void Cascades_leave_old_gold_alone()
    {
        var board = TestBoard.From("R/GoldTile R R\nB G R/GoldTile");
        // With this state and no move the match counts as a cascade, so the red on gold at (2,1)
        // stays, and so does its floor.
        board.State = GameBoard.BoardState.Matching;
        board.CollectMatches();
        board.AssertBoard("./GoldTile ./GoldTile ./GoldTile\nB G R/GoldTile");
    }

    [Fact]
    public void A_gold_mixture_gilds_whatever_carries_gold()
    {
        var board = TestBoard.From("B R/Rail GoldMixture\nMagicBowl # .");
        board.ActivateBooster(BoosterType.GoldMixture, default, null);
        // Gold is laid at once, without a collection step, and under the empty cell too. The rail,
        // the mixture, the bowl and the hole are spared.
        board.AssertBoard("B/GoldTile R/Rail GoldMixture\nMagicBowl # ./GoldTile");
    }

    [Fact]
    public void A_lighthouse_turns_with_every_move()
    {
        var lighthouse = (Lighthouse)Element.Create(ElementType.Lighthouse, ElementColor.None);
        // The query is lazy, so the lighthouse turns while the assertion reads it. Reading it a
        // second time would turn it further.
        var directions = Enumerable.Range(0, 4).Select(_ =>
        {
            lighthouse.PlayerMoved();
            return lighthouse.GetDirectionToGenerate();
        });
        Assert.Equal([Direction.Left, Direction.Up, Direction.Right, Direction.Down], directions);
    }

    /// <summary>Its view waits for the news, and gold that lies already is not laid once more.</summary>
    [Theory]
    [InlineData("MiniGolfBall")]
    [InlineData("LemonJuiceCup=1")]
    [InlineData("Acorn")]
    public void Whoever_gold_hits_is_told_of_it_on_old_gold_as_well(string kind)
    {
        var board = TestBoard.From($"{kind}* B B B R");
        board.State = GameBoard.BoardState.Matching;
        bool isTold = false;
        // Looks for the entry of the cell (0,0), where the element under test stands, and for the
        // flag that asks for news even if no new gold was laid there.
        board.OnGoldTilesCreated += (created, _) =>
            isTold = created.Exists(tile => tile.Position == default && tile.AllwaysInformAboutGoldTileCreated);
        board.CollectMatches();
        Assert.True(isTold);
    }
}
