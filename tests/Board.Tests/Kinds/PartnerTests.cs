/*
 * Plays small drawn games in which one element feeds, hits or empties another, and checks what is
 * collected and in which order. Most tests hit an element inside a turn or play matches elsewhere
 * on the board, and some hook the hit to the player's move so that every match also triggers it.
 * The last test works without a board and checks only how collected pieces are spread over steps.
 */
namespace Noxa.Switcher.Tests;

/// <summary>Kinds that need each other, played until they have done with each other.</summary>
public class PartnerTests
{
    [Fact]
    public void Backpacks_hand_their_books_on_until_none_is_left_to_take_them()
    {
        var game = new DrawnGame("# # # #\nB BackpackFull G R\nG R BackpackEmpty B\nB G R O");

        game.Turn(game.Find<Backpack>().HitByMatch);
        // The books have flown to the empty backpack at (2, 2), which is now the full one. The
        // first backpack has left, so the next Find gets this one.
        Assert.True(Assert.IsType<Backpack>(game.At(2, 2)).IsFull);
        // Nobody is left to take the books, so they and the second backpack are collected as well.
        game.Turn(game.Find<Backpack>().HitByMatch);

        Assert.Equal([ElementType.Books, ElementType.BackpackFull, ElementType.Books, ElementType.BackpackFull], game.Collected);
    }

    [Fact]
    public void A_honey_pot_calls_one_drop_after_the_other()
    {
        var game = new DrawnGame("B R G O\nG B O R\nB HoneyPot=2(.) G O\nG R O B");
        var pot = game.Find<HoneyPot>();
        var left = new List<int>();
        // The loop ends as soon as the pot is gone, and six turns are the most it may take. The
        // list must hold exactly three counts, so the pot has to leave in the turn that brings it
        // to 0.
        for (int i = 0; i < 6 && pot.IsPresent(); i++)
        {
            game.Match(1, 1);
            left.Add(pot.HoneyCount);
        }
        Assert.Equal([2, 1, 0], left);
    }

    [Fact]
    public void A_boomerang_takes_the_last_tree_along()
    {
        var game = new DrawnGame("# # # # # #\nB G R G O G\nB Boomerang G R B O\nG R O B G R\nB G R BananaTree B G\nG R O B G R");
        var boomerang = game.Find<Boomerang>();
        var tree = game.Find<BananaTree>();
        for (int bananas = 1; bananas <= 3; bananas++)
        {
            Assert.True(boomerang.IsPresent() && tree.IsPresent());
            var place = game.Board.GetPillowPosition(boomerang.Id);
            // The match takes three cells in a row and must lie right beside the boomerang without
            // covering it. On six columns, x 2 gives 3 to 5 on its right, and x 3 gives 0 to 2 on
            // its left.
            game.Match(place.x < 3 ? place.x + 1 : place.x - 3, place.y);
            Assert.Equal(bananas, game.Collected.Count(type => type == ElementType.Banana));
        }
        // Both are still there before the third banana, as checked at the start of each round, and
        // both are gone after it.
        Assert.False(boomerang.IsPresent() || tree.IsPresent());
    }

    [Fact]
    public void A_mouse_eats_its_cheeses_by_turns()
    {
        var game = new DrawnGame("# # # # # #\nB G Cheese(Mouse) R B O\nG R O G G R\nB O G Cheese B O\nG R O B G R");
        var mouse = game.Find<Mouse>();
        // The matches are made in the bottom row, away from mouse and cheese, so each visit comes
        // from this hit alone.
        game.Board.OnPlayerMoved += (_, _) => mouse.HitByMatch();

        // Five visits finish only one cheese. The sixth finishes the other, and the mouse leaves
        // with it, noted before the cheese.
        for (int visits = 1; visits < 6; visits++) game.Match(0, 4);
        Assert.Equal([ElementType.Cheese], game.Collected);

        game.Match(0, 4);
        Assert.Equal([ElementType.Cheese, ElementType.Mouse, ElementType.Cheese], game.Collected);
    }

    [Fact]
    public void A_frog_leaves_when_its_plate_is_empty()
    {
        var game = new DrawnGame("# # # # # # #\nB G Frog(R) R B O G\nG R O FrogPlate=2 G R O\nB O G R B O G\nG R O B G R O");
        var frog = game.Find<Frog>();
        // One gold hit per move, so each of the two matches takes one from the plate's 2. With the
        // second, the bare plate and the frog go too.
        game.Board.OnPlayerMoved += (_, _) => frog.HitByGold();

        game.Match(0, 4);
        Assert.Equal([ElementType.FrogPlate], game.Collected);
        game.Match(0, 4);
        Assert.Equal([ElementType.FrogPlate, ElementType.FrogPlate, ElementType.PlateOnly, ElementType.Frog], game.Collected);
    }

    [Fact]
    public void An_oil_robot_reaches_for_the_barrel_and_takes_its_arm_along()
    {
        var game = new DrawnGame("# # # # #\nB OilRobot G OilBarrel R\nG B O R G");
        var robot = game.Find<OilRobot>();

        // The first hit only stretches the arm into the cell between robot and barrel. The second
        // reaches the barrel, and then barrel, arm and robot leave in that order.
        game.Turn(robot.HitByGold);
        Assert.IsType<InvisibleBlocker>(game.At(2, 1));
        game.Turn(robot.HitByGold);
        Assert.Equal([ElementType.OilBarrel, ElementType.InvisibleBlocker, ElementType.OilRobot], game.Collected);
    }

    [Fact]
    public void An_oil_robot_sets_off_the_bonus_in_the_way_of_its_arm()
    {
        var game = new DrawnGame("# # # # #\nB OilRobot G R OilBarrel\nG B O R G");
        // The bonus lies at (2, 1), the first cell the arm has to enter on its way to the barrel.
        game.Board.SpawnBonus(
            ElementType.StellarField, BonusElement.BonusFullAxis.Vertical, new(2, 1), default, true, BonusCreationData.None, true);

        game.Turn(game.Find<OilRobot>().HitByGold);
        Assert.Equal((0, ElementType.InvisibleBlocker), (game.Board.BonusCount, game.At(2, 1).Type));
        // The bonus was set off and not just pushed aside: it works up and down, so the cell below
        // it has turned to gold.
        Assert.Equal(ElementType.GoldTile, game.Board.GetPillowAtPosition(new(2, 2), GameBoard.BoardLayer.Tiles)!.Type);
    }

    [Fact]
    public void Every_cannon_has_to_hit_the_castle_before_the_squid_comes_out()
    {
        var game = new DrawnGame("# # # # # #\nB Cannon G SandCastle=2 R B\nG B O # G O\nB R O G Cannon O\nG B R B O G");
        // The cannons are collected before the first shot, because they have to be asked again at
        // the end, when they have left the board.
        var cannons = new List<Element>();
        game.Board.FindElementsWithBehaviour<Cannon>(false, cannons);

        game.Turn(cannons[0].HitByGold);
        // A second hit on the same cannon must not bring the castle down, although it wants two.
        // Only the other cannon's shot does.
        game.Turn(cannons[0].HitByGold);
        Assert.IsType<SandCastle>(game.At(3, 1));
        game.Turn(cannons[1].HitByGold);
        Assert.Equal(2, Assert.IsType<Squid>(game.At(3, 2)).Generation.Amount);
        Assert.DoesNotContain(cannons, cannon => cannon.IsPresent());
    }

    [Fact]
    public void Three_drops_of_milk_make_an_ice_cream()
    {
        var game = new DrawnGame("# # # # #\nIceCreamMilk IceCreamMilk IceCreamMilk IceCreamMachine R\nG B O G R\nB R O G B\nG B R B O");

        // The match lies in the row right below the three milks, so each of them is touched once
        // and gives one drop.
        game.Match(0, 2);

        Assert.Equal(3, game.Collected.Count(type => type == ElementType.IceCreamMilkDrop));
        Assert.Single(game.Board.GetAllElementsOfType(ElementType.IceCream, false, true, true));
    }

    [Fact]
    public void A_sloth_slices_what_is_left_at_its_last_pineapple()
    {
        var game = new DrawnGame("# # # # #\nB Sloth=2 G O Pinapple\nG B O R #\nB R G O B\nG R O B R");

        // All three hits fall inside one turn, before the board gets to work any of them off.
        game.Turn(() =>
        {
            for (int i = 0; i < 3; i++) game.Find<Sloth>().HitByGold();
        });

        // The pineapple itself isn't among the collected: it has become two slices that stay on
        // the board.
        Assert.Equal([ElementType.Sloth], game.Collected);
        Assert.Equal(2, game.Board.GetAllElementsOfType(ElementType.PinappleSlice, false, true, true).Count);
    }

    /// <summary>
    /// The text lists, for each cell the cart climbs, the number of pieces collected by then. Ten
    /// pieces for four cells lift it at 2, 5, 8 and 10. With two pieces for eight cells the first
    /// lifts it by five and the second by three.
    /// </summary>
    [Theory]
    [InlineData(10, 4, "2 5 8 10")]
    [InlineData(2, 8, "1 1 1 1 1 2 2 2")]
    public void A_cart_comes_to_the_top_with_its_last_piece(int amount, int cells, string expected)
    {
        var steps = new CollectionSteps();
        steps.Plan(amount, cells);
        var earnedAt = new List<int>();
        while (!steps.IsComplete)
        {
            // One piece may earn several cells or none, so the list is filled up to Earned after
            // each piece, with the same piece number for each new cell.
            steps.Collect();
            while (earnedAt.Count < steps.Earned) earnedAt.Add(steps.Collected);
        }
        Assert.Equal(expected, string.Join(' ', earnedAt));
    }
}
