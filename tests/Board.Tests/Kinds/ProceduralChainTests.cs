/*
 * Checks pieces tied to a chain that the board generates: the string above a yoyo, the beams of a
 * laser and the wool of a ball. Boards are drawn as text, a word for each cell and a line for each
 * row, and UpdateAfterLoading lays the chains before their cells are checked. Some tests then hit
 * or remove a piece directly, others run turns through DrawnGame or a game through the solver.
 * Positions are (x, y), with row 0 at the top.
 */
using static Noxa.Switcher.GameBoardStepData;

namespace Noxa.Switcher.Tests;

public class ProceduralChainTests
{
    // The row after each hit: m for a match beside it, g for gold. "!" when it may leave.
    [Theory]
    [InlineData("Yoyo", "mm", "1 0!")]
    [InlineData("Yoyo", "gm", "2 1")]
    [InlineData("Anchor", "gg", "1 0!")]
    [InlineData("Lantern", "mgmmgm", "2 2 1 1 1 0!")]
    public void AYoyoClimbsItsString(string kind, string hits, string rows)
    {
        var board = TestBoard.From($"B P R\nG R P\nP {kind} G\nR G B");
        board.UpdateAfterLoading();
        board.AssertPieces($"B YoyoString R\nG YoyoString P\nP {kind} G\nR G B");

        var yoyo = board.GetPillowAtPosition(new(1, 2))!;
        // Select is lazy, so the hits happen one by one while string.Join reads the sequence;
        // reading it twice would hit the yoyo again.
        var seen = hits.Select(hit =>
        {
            if (hit == 'g' && yoyo.ActivatedByGoldTile()) yoyo.GoldTileCreated();
            if (hit == 'm' && yoyo.ActivatedByNeighbour())
            {
                yoyo.NeighbouringCombinationsMatched(1, 1);
                yoyo.NeighbourMatched([]);
            }
            board.UpdateMovableElements(false);
            // The piece is looked up by its id because its cell changes as it climbs.
            return board.GetPillowPosition(yoyo.Id).y + (yoyo.CanBeRemoved() ? "!" : "");
        });
        Assert.Equal(rows, string.Join(' ', seen));
    }

    [Fact]
    public void AYoyoInTheTopRowLeavesWithItsFirstHit()
    {
        var game = new DrawnGame("# Yoyo #\nR G B");
        game.Turn();
        Assert.Empty(game.Collected);
        game.Turn(game.At(1, 0).HitByMatch);
        Assert.Equal([ElementType.Yoyo], game.Collected);
    }

    [Fact]
    public void AStringUnderAGiftIsClimbedOnceTheGiftIsOpen()
    {
        string tiles = string.Join(',', new int[36]);
        // Both entries lie in column 2, the cover in row 2 and the climbing piece in row 4, so the
        // cover sits on the way up.
        string data = $$"""{"colors":4,"cols":6,"rows":6,"tiles":[{{tiles}}],"entities":[[4,2,0,38]],"""
            + """ "switchers":[[2,2,1,0]],"gatherers":[[-1,38,0,0,1]]}""";
        Assert.True(Solver.Game.Play(new("gift", 1, 80, data), 1, _ => new Solver.GreedyPlayer()).IsWon);
    }

    [Fact]
    public void CrossingBeamsGoOutOneByOne()
    {
        var board = TestBoard.From(
            """
            B P Laser@Down R G
            G R P G R
            Laser@Right G B P Laser@Left
            P B R B P
            R G Laser@Up P G
            """);
        board.UpdateAfterLoading();
        // The two lines cover three cells each and share (2, 2), which counts once: 3 + 3 - 1 = 5.
        Assert.Equal(5, CountBeams());

        var step = new GameBoardStepData();
        board.RemoveProceduralChain((IProceduralChain)board.GetPillowAtPosition(new(0, 2))!, new(0, 2), step, true);
        Assert.Equal(2, step.Get(CollectionType.Other).Count(element => element.Type == ElementType.Laser));
        // The middle cell (2, 2) is not released, as the upright beam still runs through it.
        Assert.Equal([new Position(1, 2), new Position(3, 2)], step.ToUncage.Select(released => released.Position));

        int CountBeams() => board.GetAllElementsOfType(ElementType.LaserBeam, true, true, true).Count;
    }

    /// <summary>
    /// A hole between ball and cat keeps the string from being laid, and the ball stays at
    /// LeftRight.
    /// </summary>
    [Theory]
    [InlineData("Cat G P WoolBall B", "Cat YoyoString YoyoString WoolBall B", Direction.Left)]
    [InlineData("B WoolBall G P Cat", "B WoolBall YoyoString YoyoString Cat", Direction.Right)]
    [InlineData("Cat G # WoolBall B", "Cat G # WoolBall B", Direction.LeftRight)]
    public void AWoolBallLaysItsStringToTheCat(string before, string after, Direction way)
    {
        var board = TestBoard.From($"{before}\nR G B P R");
        board.UpdateAfterLoading();
        board.AssertPieces($"{after}\nR G B P R");
        Assert.Contains(board.GetAllElementsOfType(ElementType.WoolBall, true, true, true), ball => ((WoolBall)ball).GetDirection() == way);
    }
}
