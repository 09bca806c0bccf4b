/*
 * Places elements under covers, or sends them towards covered cells, and checks both the cover and
 * what is beneath it afterwards. Simple cases call single update passes on a board, while those
 * that need whole moves play turns on a drawn game and read the order in which elements were
 * collected. The expected drawings carry no counts, so a number that matters is asserted on its
 * own.
 */
namespace Noxa.Switcher.Tests;

/// <summary>What acts under a cover, or comes to stand under one, leaves the cover where it is.</summary>
public class CoveredElementTests
{
    [Theory]
    [InlineData("MetalHead(Duck) Bathtub Bathtub", "MetalHead(.)")]
    [InlineData("LaserBeam(Duck) Bathtub Bathtub", "LaserBeam(Duck)")]
    public void ADuckLeavesAnOpenCoverButNoBeam(string row, string first)
    {
        var board = TestBoard.From(row);
        var duck = (Duck)board.GetAllElementsOfType(ElementType.Duck, true, true, false)[0];
        duck.AddedToCage(null);
        board.UpdateCageJumpers(board.StepData, false);
        // Only the first cell is compared, so the duck may pick either bathtub. The space after it
        // makes sure the whole cell is matched.
        Assert.StartsWith(first + " ", BoardText.Write(board.GetBoardForLayer(GameBoard.BoardLayer.Pillows)));
        // The duck must still be there exactly once, neither lost on the way nor doubled.
        Assert.Single(board.GetAllElementsOfType(ElementType.Duck, true, true, false));
    }

    [Fact]
    public void AUfoFliesIntoAnOpenCoverAndOutAgain()
    {
        var board = TestBoard.From("Ufo=1 MetalHead(Cow) Cow");
        var ufo = board.GetPillowAtPosition(default)!;
        // The same ufo is hit twice: first it takes the place of the covered cow at x 1, then it
        // goes on to x 2 and leaves the cover empty.
        foreach (string expected in new[] { ". MetalHead(Ufo) Cow", ". MetalHead(.) Ufo" })
        {
            ufo.HitByGold();
            board.UpdateSpecialMovableElements();
            board.AssertPieces(expected);
        }
    }

    [Theory]
    [InlineData("MetalHead(Boomerang) # BananaTree", "MetalHead(.) # .")]
    [InlineData("Boomerang # Climber(BananaTree)", ". # Climber(.)")]
    public void ABoomerangLeavesTheCoversOverItAndOverTheLastTree(string row, string expected)
    {
        var game = new DrawnGame($"# # #\n{row}\n# # #\nB G R");
        var boomerang = game.Find<Boomerang>();
        // The boomerang is hit on every player move, so each of the three matches below also sends
        // it off once.
        game.Board.OnPlayerMoved += (_, _) => boomerang.HitByMatch();
        // The match takes the three pieces from (0, 3) on, a row cut off from the boomerang by
        // blocked cells, so the match itself doesn't touch it.
        for (int bananas = 0; bananas < 3; bananas++) game.Match(0, 3);
        game.Board.AssertPieces($"# # #\n{expected}\n# # #\n. . .");
    }

    [Fact]
    public void ASheepIsLetOutUnderAnOpenCover()
    {
        var board = TestBoard.From("Sheepfold=2\n.\nMetalHead(B)");
        // The fold takes up two cells, its own and the empty one below, so the nearest cell for a
        // sheep is the covered one at y 2. The sheep replaces the B there.
        board.UpdateAfterLoading();
        board.UpdateGenerators(false, false);
        board.AssertPieces("Sheepfold\nSheepfold\nMetalHead(Sheep)");
    }

    [Fact]
    public void MoreHoneyThanAPotTakesComesToRest()
    {
        var board = TestBoard.From("Honey\nHoney\nHoney\nHoneyPot=1(.)");
        // Three drops stand over a pot that wants one. Ten passes are ample for a column of four
        // cells, so a move reported after them would mean that the honey never settles.
        for (int pass = 0; pass < 10; pass++)
        {
            board.MovePillows();
            board.SpawnNewPillows();
        }
        Assert.Equal(0, board.MovePillows());
    }

    [Fact]
    public void HoneyFallsThroughAnOpenCoverIntoThePot()
    {
        var board = TestBoard.From("Honey\nMetalHead(HoneyPot=2(.))");
        var pot = (HoneyPot)board.GetPillowAtPosition(new(0, 1))!;
        board.MovePillows();
        board.AssertPieces(".\nMetalHead(HoneyPot(.))");
        // The count tells what the pot still wants: 2 less the one drop that fell in.
        Assert.Equal(1, pot.HoneyCount);
    }

    [Fact]
    public void ABigElementLeavesInTheStepThatUncoversItsFirstCell()
    {
        var board = TestBoard.From("Gift(Lizard) B");
        board.UpdateAfterLoading();
        board.GetPillowAtPosition(default)!.HitByGold();
        // One pass must take both the gift and the lizard under it. The second cell is empty
        // afterwards too.
        board.CollectMatches();
        board.AssertPieces(". .");
    }

    [Fact]
    public void AWoolBallWaitsBeforeACoveredCat()
    {
        var game = new DrawnGame("# WoolBall R Gift(Cat)\n# B G B");
        var (ball, cat) = (game.Find<WoolBall>(), game.Find<Cat>());
        // Four hits would send the ball to a cat in the open. Here nothing may be collected while
        // the gift is on.
        for (int i = 0; i < 4; i++) game.Turn(ball.HitByMatch);
        Assert.Empty(game.Collected);
        Assert.False(cat.CanBeRemoved());

        // Gold takes the gift off, and the turn after it gives the ball time to arrive. The order
        // matters: the ball has to leave before the cat.
        game.Turn(game.At(3, 0).HitByGold);
        game.Turn();
        Assert.Equal([ElementType.Gift, ElementType.WoolBall, ElementType.Cat], game.Collected);
    }

    [Fact]
    public void ASwitchStaysForALaserUnderAGift()
    {
        // One of the two red lasers is hidden under the gift. The switch must still count it and
        // not leave as if its work were done.
        var game = new DrawnGame("# Gift(Laser:R@Right) B Laser:R@Left\n# LaserSwitch:R G B");
        game.Turn();
        Assert.Empty(game.Collected);
    }
}
