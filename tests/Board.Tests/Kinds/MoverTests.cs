/*
 * Checks how moving elements answer plain moves, matches and gold: where they go, when they stay
 * and when they leave. The main test plays a string of turns with one mover in the middle of a
 * full field and writes each turn as a sign, which is compared with the expected string. The other
 * tests draw special floors and lines to check where movement has to stop or go on.
 */
namespace Noxa.Switcher.Tests;

public class MoverTests
{
    // Where each turn takes it.
    // p: a plain move, m: with a match beside it, g: with gold on it, M: with two matches, G: with two gold tiles.
    // < > ^ v: one cell, ?: one cell to any side, *: elsewhere, -: it stays, !: it is gone.
    [Theory]
    [InlineData("Ant(U)", "pg", "?!")]
    [InlineData("Armadillo", "pm", "*!")]
    [InlineData("Basketball=2", "mpm", "*-!")]
    [InlineData("Bat", "pg", "*!")]
    [InlineData("Bee(U)", "pg", "*!")]
    [InlineData("Bow", "pp", "**")]
    [InlineData("HangGlider", "pg", "*!")]
    [InlineData("HotAirBalloon=2", "pgpg", "-*-!")]
    [InlineData("Ladybug=2(U)", "pgg", "?*!")]
    [InlineData("GingerHouse=2(U)", "mpm", "*-!")]
    [InlineData("DuckBouy@Left(U)", "mp", "<-")]
    [InlineData("Scarab", "MM", "*!")]
    [InlineData("Pig@Left", "mpmm", "<-<!")]
    [InlineData("Snail@Left", "mm", "<<")]
    [InlineData("Crab@Right", "mm", ">>")]
    [InlineData("LunaMoth@Up", "gg", "^!")]
    [InlineData("Robot@Down=2", "ggG", "-vv")]
    [InlineData("Penguin", "gg", "vv")]
    [InlineData("Sheep", "gg", "vv")]
    [InlineData("StarOrb", "pp", "^!")]
    [InlineData("StarOrb", "m", "!")]
    [InlineData("Rocket=2", "gg", "-!")]
    [InlineData("Train2@Right=2", "mmm", "->-")]
    [InlineData("Chameleon@Right=2", "gg", ">!")]
    [InlineData("Truck@Left=2", "mm", "<!")]
    [InlineData("Foodtruck@Left", "ppppp", "<<<>>")]
    [InlineData("CoffeeStand@Left", "ppppp", "<<<^^")]
    [InlineData("SnowMachine@Left", "gmg", "<-<")]
    public void AMoverAnswersItsOwnHits(string mover, string turns, string expected)
    {
        // The mover starts at (3, 3) below a blocked top row, so it has three cells to its left.
        // Foodtruck@Left uses them up in three moves and then turns back, "<<<>>", while the
        // coffee stand turns upwards, "<<<^^".
        var game = new DrawnGame(
            $"""
            # # # # # # # #
            G R B P G R B P
            B P G R B P G R
            G R B {mover} G R B P
            B P G R B P G R
            G R B P G R B P
            B P G R B P G R
            """);
        var element = game.At(3, 3);
        string ways = string.Concat(turns.Select(turn =>
        {
            // Read anew before each turn, so a sign tells the step of that turn and not the way
            // from the start.
            var from = game.Board.GetPillowPosition(element.Id);
            game.Turn(() => Hit(element, turn));
            var to = game.Board.GetPillowPosition(element.Id);
            // An element that has left has no valid place any more, so this is checked before the
            // two places are compared.
            return to != Position.INVALID && element.IsPresent() ? Describe(to, from) : "!";
        }));

        // For "?" any single step counts, while a jump or a stay keeps its own sign and fails. The
        // signs are paired one by one, so the expected string needs one for each turn.
        Assert.Equal(expected, string.Concat(ways.Zip(expected, (way, wanted) => wanted == '?' && "<>^v".Contains(way) ? '?' : way)));
    }

    private static void Hit(Element element, char turn)
    {
        // A capital letter gives two hits within the same turn. For p no branch applies, so the
        // element gets only the turn itself.
        for (int i = char.IsUpper(turn) ? 2 : 1; i > 0; i--)
        {
            // An element with a Matchable is hit through that, any other directly, so m works for
            // both sorts.
            if ((turn is 'm' or 'M') && element.Matchable is { } matchable) matchable.Matched();
            else if (turn is 'm' or 'M') element.HitByMatch();
            else if (turn is 'g' or 'G') element.HitByGold();
        }
    }

    /// <summary>
    /// Turns the difference of two places into a sign. y grows downwards, so (0, -1) is "^", and
    /// everything further than one straight cell, diagonals included, is "*".
    /// </summary>
    private static string Describe(Position to, Position from) => (to.x - from.x, to.y - from.y) switch
    {
        (0, 0) => "-",
        (-1, 0) => "<",
        (1, 0) => ">",
        (0, -1) => "^",
        (0, 1) => "v",
        _ => "*",
    };

    [Fact]
    public void NobodyDrivesIntoAGapThatPiecesFallThrough()
    {
        var game = new DrawnGame("""
            #              #
            R              G
            ./PassingTile  B
            CoffeeStand@Up P
            """);
        // The empty cell above the stand is one that pieces pass through. The stand must not take
        // it, although it faces up and the cell is free.
        game.Turn();
        game.Board.AssertBoard("""
            #              #
            R              G
            ./PassingTile  B
            CoffeeStand    P
            """);
    }

    [Fact]
    public void ARollerPaintsItsLastCellBeforeAGapAndLeaves()
    {
        var game = new DrawnGame("""
            # #             # #          #
            R ./PassingTile G Paint@Left B
            """);
        var roller = game.At(3, 1);
        game.Turn(roller.HitByMatch);
        Assert.Equal(roller, game.At(2, 1));

        // The next cell to the left is the gap at x 1, so the roller can't go on. It leaves from x
        // 2, and that cell must be painted as well as x 3, where it started.
        game.Turn(roller.HitByMatch);
        var floor = game.Board.GetBoardForLayer(GameBoard.BoardLayer.Tiles);
        Assert.All([2, 3], x => Assert.Equal(ElementType.PaintTile, floor[x, 1]?.Type));
        Assert.Contains(ElementType.Paint, game.Collected);
    }

    [Fact]
    public void ALineOfDuckBuoysSwimsOnInsteadOfMatchingForEver()
    {
        var game = new DrawnGame("""
            #                #                #
            DuckBouy@Down(B) DuckBouy@Down(B) DuckBouy@Down(B)
            R                G                R
            Cow              Cow              Cow
            """);
        // The three buoys carry the same colour side by side, so they form a line wherever they
        // swim together. They must still get from y 1 to y 2 within the turn and be there
        // afterwards.
        game.Turn();
        Assert.All(Enumerable.Range(0, 3), x => Assert.Equal(ElementType.DuckBouy, game.At(x, 2).Type));
    }
}
