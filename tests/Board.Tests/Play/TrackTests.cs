/*
 * Checks elements that travel on tracks: a car on a road and locomotives with wagons on rails. Lay
 * puts down the tiles, has them parsed into paths and brings the elements on them up to date, so
 * the vehicles must be on the board before it runs; the trains are joined afterwards by
 * ConnectLocomotives. A vehicle then needs a trigger, NeighbourMatched for the car and PlayerMoved
 * for the locomotive, before UpdateMovableOnTrackElements takes it a cell further.
 */
namespace Noxa.Switcher.Tests;

public class TrackTests
{
    [Fact]
    public void A_car_drives_to_the_end_of_its_road_and_may_leave()
    {
        var board = TestBoard.From("B Car G R\nR G B O");
        var car = (Car)board.GetPillowAtPosition(new(1, 0))!;
        Lay(board, ElementType.Road, Straight(0, 0, 4));

        for (int expected = 2; expected <= 3; expected++)
        {
            // Without a match beside it the car stays. In the second round this also shows that
            // one match is good for one cell only.
            Assert.False(board.UpdateMovableOnTrackElements());
            car.NeighbourMatched([]);
            Assert.True(board.UpdateMovableOnTrackElements());
            Assert.Equal(new Position(expected, 0), board.GetPillowPosition(car.Id));
        }
        // The car changed places with each piece ahead of it, so G and R have both moved one cell
        // to the left.
        board.AssertPieces("B G R Car\nR G B O");
        Assert.True(car.CanBeRemoved());
    }

    [Fact]
    public void A_lone_locomotive_turns_where_the_rails_end()
    {
        var board = TestBoard.From("Locomotive=6 B G");
        var locomotive = (LocomotiveChain)board.GetPillowAtPosition(default)!;
        locomotive.TypeOfChain = ChainElement.ChainType.Head;
        Lay(board, ElementType.Rail, Straight(0, 0, 3));
        board.ConnectLocomotives();

        var cells = new List<int>();
        for (int move = 0; move < 6; move++)
        {
            locomotive.PlayerMoved();
            // When the first call moves nothing, a second one within the same move does. That is
            // why the locomotive gains a cell even where it turns: after 2 comes 1, and after 0
            // comes 1 again.
            if (!board.UpdateMovableOnTrackElements()) board.UpdateMovableOnTrackElements();
            cells.Add(board.GetPillowPosition(locomotive.Id).x);
        }
        Assert.Equal([1, 2, 1, 0, 1, 2], cells);
    }

    [Theory]
    [InlineData("B", "Locomotive")]
    [InlineData("MetalHead(B)", "MetalHead(Locomotive)")]
    public void A_train_carries_what_is_in_its_way_to_its_end_and_drops_it(string ahead, string then)
    {
        var board = TestBoard.From($"LocomotiveWagon=6 LocomotiveWagon=6 Locomotive=6 {ahead} G");
        var head = (LocomotiveChain)board.GetPillowAtPosition(new(2, 0))!;
        head.TypeOfChain = ChainElement.ChainType.Head;
        Lay(board, ElementType.Rail, Straight(0, 0, 5));
        board.ConnectLocomotives();
        // Both wagons and the locomotive must hang on one root; otherwise the step below would not
        // pull the wagons along.
        Assert.Equal(3, head.ChainRoot!.Length);

        head.PlayerMoved();
        Assert.True(board.UpdateMovableOnTrackElements());
        // All three parts have gone one cell to the right and cell 0 is left empty. The locomotive
        // takes the cell of a bare piece, while a MetalHead keeps its cell and now holds the
        // locomotive in place of the B.
        board.AssertPieces($". LocomotiveWagon LocomotiveWagon {then} G");
    }

    [Fact]
    public void A_wagon_without_a_locomotive_is_shown_all_the_same()
    {
        var board = TestBoard.From("LocomotiveWagon=6 B");
        // ConnectLocomotives is not called here, so the wagon has not been joined to a train, and
        // it must still be announced in its turn, before the piece next to it.
        List<ElementType> announced = [];
        board.OnPillowAdded += (element, _, _) => announced.Add(element.Type);
        board.UpdateViewOnStart();
        Assert.Equal([ElementType.LocomotiveWagon, ElementType.Pillow], announced);
    }

    [Fact]
    public void A_round_track_is_a_loop_that_is_counted_once()
    {
        var board = TestBoard.From("Car B\nG R");
        Lay(
            board,
            ElementType.Road,
            [
                (0, 0, ChainElement.ChainLayout.Left), (1, 0, ChainElement.ChainLayout.Up),
                (1, 1, ChainElement.ChainLayout.Right), (0, 1, ChainElement.ChainLayout.Down),
            ]);
        // The four tiles form a ring, so a walk along the track comes back to the car. Counting
        // has to stop there, at 4, and must not go round again.
        Assert.Equal(4, board.CalculateFieldsOnTrack(default, (Car)board.GetPillowAtPosition(default)!));
    }

    private static IEnumerable<(int X, int Y, ChainElement.ChainLayout Layout)> Straight(int x, int y, int length) =>
        Enumerable.Range(x, length).Select(column => (column, y, ChainElement.ChainLayout.RightLeft));

    /// <summary>
    /// The order matters: ParsePaths reads the tile layer, so the tiles have to lie there first,
    /// and UpdateElementsOnTracks comes last because it works on tracks that are already parsed.
    /// </summary>
    private static void Lay(GameBoard board, ElementType type, IEnumerable<(int X, int Y, ChainElement.ChainLayout Layout)> track)
    {
        foreach (var (x, y, layout) in track)
            board.SpawnChainTile(Element.Create(type, ElementColor.None), new(x, y), ChainElement.ChainType.Body, layout);
        PathParser.ParsePaths(board.GetBoardForLayer(GameBoard.BoardLayer.Tiles), board.BoardHeight, board.BoardWidth);
        board.UpdateElementsOnTracks();
    }
}
