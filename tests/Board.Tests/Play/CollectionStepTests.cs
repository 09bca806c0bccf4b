/*
 * Tests a single collection step: what CollectMatches returns, announces, removes and hands to
 * collectors, and which state it leaves the board in. OnElementsCollected is raised in the midst
 * of the step, while the matched pieces still stand. The two private elements stand in for real
 * ones: Eater counts the blue pieces it is given, and Trigger notes the ids of the elements it
 * fires at. Put places them on the board, but a collector also has to be registered with
 * InitCollector.
 */
using static Noxa.Switcher.GameBoard;
using static Noxa.Switcher.GameBoardStepData;

namespace Noxa.Switcher.Tests;

public class CollectionStepTests
{
    [Theory]
    [InlineData(BoardState.FirstMove, BoardState.FirstMove)]
    [InlineData(BoardState.Idle, BoardState.Matching)]
    [InlineData(BoardState.Matching, BoardState.Matching)]
    public void Nothing_to_collect_settles_the_board(BoardState before, BoardState after)
    {
        // Without a match the step returns 0 and raises no event. Only Idle changes, to Matching;
        // a board that waits for its first move goes on waiting.
        var board = TestBoard.From("B R B\nR B R");
        board.State = before;
        board.OnElementsCollected += _ => Assert.Fail("There was nothing to collect.");

        Assert.Equal(0, board.CollectMatches());
        Assert.Equal(after, board.State);
    }

    [Fact]
    public void Matched_pieces_are_announced_before_they_leave()
    {
        var board = TestBoard.From("B B B\nR G O");
        board.OnElementsCollected += step =>
        {
            Assert.Equal(3, step.Get(CollectionType.Matched).Count);
            // The board must still look as drawn here; the same pieces are gone once
            // CollectMatches has returned.
            board.AssertPieces("B B B\nR G O");
        };

        Assert.Equal(1, board.CollectMatches());
        board.AssertPieces(". . .\nR G O");
        Assert.Equal(BoardState.Moving, board.State);
    }

    [Fact]
    public void Clones_count_as_collected_without_standing_on_the_board()
    {
        var board = TestBoard.From("B/GrainTile B B\nR G O");
        board.CollectMatches();

        // The grain tile is listed as collected and still lies on its cell afterwards, where it
        // also keeps gold from being laid.
        Assert.Equal([ElementType.GrainTile], board.StepData.Get(CollectionType.Tiles).Select(tile => tile.Type));
        board.AssertBoard("./GrainTile ./GoldTile ./GoldTile\nR G O");
    }

    [Fact]
    public void Collectors_are_served_in_their_order_until_they_are_full()
    {
        var board = TestBoard.From("B B B B\nR G . .");
        var first = board.Put(new Eater(2), 2, 1, ElementType.Dog);
        var second = board.Put(new Eater(5), 3, 1, ElementType.Dog);
        // Registered in reverse on purpose. If registration set the order, the second, with room
        // for five, would take all four blues and leave the first with none.
        board.InitCollector(second);
        board.InitCollector(first);

        board.CollectMatches();

        Assert.Equal((2, 2), (first.Eaten, second.Eaten));
        // The first is full at 2 of 2 and leaves within the same step, while the second has 2 of 5
        // and stays.
        Assert.Equal((ElementType.None, ElementType.Dog), (first.Type, second.Type));
        Assert.Equal(2, board.StepData.GetForCollector(first.Id).Count);
    }

    [Fact]
    public void A_requested_collector_is_served_first()
    {
        var board = TestBoard.From("B B B\nR . .");
        var first = board.Put(new Eater(5), 1, 1, ElementType.Dog);
        var second = board.Put(new Eater(5), 2, 1, ElementType.Dog);
        board.InitCollector(first);
        board.InitCollector(second);
        // The request overrides the usual order. All three blues fit into the second collector, so
        // nothing is left for the first.
        board.RequestCollector(second);

        board.CollectMatches();

        Assert.Equal((0, 3), (first.Eaten, second.Eaten));
    }

    /// <summary>Three of a kind fire together, at the same target, and only when all are ready.</summary>
    [Fact]
    public void Elements_that_fire_together_wait_for_each_other()
    {
        var board = TestBoard.From(". . .\nR G .");
        // ToArray matters: Put changes the board, and a lazy query would place new triggers each
        // time it is read.
        var triggers = Enumerable.Range(0, 3).Select(x => board.Put(new Trigger(), x, 0, ElementType.Rocket)).ToArray();
        var target = board.Put(new Witness(), 2, 1, ElementType.Planet);

        triggers[0].Ready = triggers[1].Ready = true;
        // Two out of three are ready, so none may fire, not even those two.
        Assert.False(board.UpdateTriggeredElements(false));
        Assert.All(triggers, trigger => Assert.Empty(trigger.Targets));

        triggers[2].Ready = true;
        Assert.True(board.UpdateTriggeredElements(false));
        Assert.All(triggers, trigger => Assert.Equal([target.Id], trigger.Targets));
    }

    private sealed class Eater(int amount) : Element, IStrictAmountCollector
    {
        public int Eaten { get; private set; }

        public CollectorCategory CollectorCategory => CollectorCategory.SimpleCollector;

        /// <summary>
        /// Lets the board remove the collector as soon as it is full.
        /// </summary>
        public override bool CanBeRemoved() => IsDoneCollecting();

        public ElementType GetCollectingType() => ElementType.Pillow;

        public ElementColor GetCollectingColor() => ElementColor.Blue;

        /// <summary>
        /// Called once for each piece, so the count can be held against the amount.
        /// </summary>
        public void CollectableTriggered(ElementData e) => Eaten++;

        public bool IsDoneCollecting() => Eaten >= amount;
    }

    private sealed class Trigger : Element, IMultipleTriggerOther
    {
        public bool Ready { get; set; }

        public List<int> Targets { get; } = [];

        public ElementType GetTriggeringType() => ElementType.Planet;

        public ElementColor GetTriggeringColor() => ElementColor.None;

        public void ElementTriggered(ElementData e)
        {
            Targets.Add(e.Id);
            // Firing uses the readiness up, so the element does not fire again until a test sets
            // it anew.
            Ready = false;
        }

        public bool CanTrigger() => Ready;

        public bool UpdatesOnStableBoard() => false;

        /// <summary>
        /// Holds the ready ones back until the rest of the group is ready as well.
        /// </summary>
        public bool ShouldWaitForOthers() => true;
    }
}
