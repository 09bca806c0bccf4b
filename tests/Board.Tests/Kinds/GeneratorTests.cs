/*
 * Checks what generators make, after how many hits, and whether they may leave in the end. Each
 * case sets one generator into a fixed field of pieces, and for every hit it runs the generator
 * passes and takes the products from a log fed by the board's events. A separate test puts in a
 * generator that is always ready, to check that the board itself ends the rounds within a move.
 */
namespace Noxa.Switcher.Tests;

public class GeneratorTests
{
    /// <summary>
    /// X stands at (3, 3) with pieces on all sides, so there is room for products in every
    /// direction. No three equal pieces lie in a line, so nothing matches by itself.
    /// </summary>
    private const string Pieces =
        """
        B P G R B P G R
        G R B P G R B P
        B P G R B P G R
        G R B X G R B P
        B P G R B P G R
        G R B P G R B P
        B P G R B P G R
        G R B P G R B P
        """;

    // What comes of each hit. m: a match beside it, g: gold reaches it, p: the player moves. "!" when it may leave in the end.
    [Theory]
    [InlineData("AntHill=2", "mm", "Ant Ant !")]
    [InlineData("DustBall", "m", "2xDustBunny !")]
    [InlineData("FallingStarGenerator", "mmm", "- - FallingStar !")]
    [InlineData("Flower", "m", "3xButterfly")]
    [InlineData("Ghost", "g", "2xSmallGhost !")]
    [InlineData("Hen=2", "gggg", "- Chicken - Chicken !")]
    [InlineData("MagicScroll", "gpgpg", "ChristmasSock - - - ChristmasSock")]
    [InlineData("ParrotCage", "mmm", "- - Parrot !")]
    [InlineData("Polaroid", "mmmm", "- - 2xColorPhoto -")]
    [InlineData("Shell=1", "gg", "- Pearl !")]
    [InlineData("Toaster", "mmpm", "Toast - - Toast")]
    [InlineData("ToiletPaper=3", "g", "3xMummy")]
    [InlineData("Tower", "ggg", "- - Bat !")]
    [InlineData("Volcano", "pp", "Sparkle BurnedPillow")]
    [InlineData("Watermelon", "m", "2xWatermelonHalf !")]
    [InlineData("Jukebox=2", "gggg", "- 2xVinyl - 2xVinyl")]
    [InlineData("OrangeTree=2", "mm", "Orange Orange !")]
    [InlineData("SewingMachine=2", "gmpgmpm", "- - - - - - 2xScarf")]
    [InlineData("Squid=3", "g", "3xInkedPillow !")]
    [InlineData("Toad", "ggggggg", "- MushroomPileus - MushroomPileus - MushroomPileus -")]
    [InlineData("TrojanHorse=2", "mm", "- 4xShield !")]
    [InlineData("Dart", "pg", "- DartCollectible !")]
    [InlineData("MusicBox", "gggg", "- - - 6xSleepingPillow")]
    [InlineData("TennisMachine@Left=2", "gggg", "- 3xTennisBall - TennisBall")]
    [InlineData("Telescope@Left=1", "mmm", "3xCosmonautHelmet 3xCosmonautHelmet CosmonautHelmet")]
    [InlineData("OilRobot@Up", "ggggg", "InvisibleBlocker InvisibleBlocker InvisibleBlocker - - !")]
    [InlineData("Toadstool", "pppp", "SickPillow SickPillow SickPillow -")]
    [InlineData("DjinnLamp", "mmm", "- - Djinn")]
    [InlineData("Hedgehog", "gg", "Apple Apple")]
    [InlineData("Reindeer=2", "gg", "2xBell 2xBell !")]
    [InlineData("Foodtruck", "gp", "Hamburger -")]
    [InlineData("Squirrel=1", "m", "Acorn !")]
    [InlineData("AirShip(R)", "g", "HangGlider")]
    [InlineData("Moskito(R)", "pg", "SickPillow - !")]
    [InlineData("Sparkle(R)", "ppp", "BurnedPillow BurnedPillow BurnedPillow !")]
    public void AGeneratorAnswersItsOwnHits(string generator, string hits, string expected)
    {
        var board = TestBoard.From(Pieces.Replace("X", generator));
        board.UpdateAfterLoading();
        // The log starts listening only after loading, so anything made before the first hit is
        // left out.
        var products = new ProductLog(board);
        var element = board.GetPillowAtPosition(new(3, 3))!;

        // ToList plays the hits here and now. Left lazy, they would run only in the Join below,
        // after CanBeRemoved had already been asked.
        var results = hits.Select(hit =>
        {
            Hit(board, element, hit);
            RunGenerators(board);
            return products.Take();
        }).ToList();

        // Asked once, after the last hit. Hen=2 with "gggg" makes a chicken on every second hit
        // and may then leave: "- Chicken - Chicken !".
        if (element.CanBeRemoved()) results.Add("!");
        Assert.Equal(expected, string.Join(' ', results));
    }

    [Fact]
    public void GeneratorsThatFeedEachOtherForEverWaitForTheNextMove()
    {
        var board = TestBoard.From("B . G");
        // The spring goes into the empty cell between the two pieces and is put there under the
        // type of an existing generator.
        board.Put(new Spring(), 1, 0, ElementType.BeeNest);

        // Each call makes a move of its own. Equal counts show that the limit starts afresh with
        // the next move and isn't used up for good.
        Assert.Equal(Rounds(), Rounds());

        // Counts the rounds in which the board still generates after one move. More than 1000 fail
        // the test, so a board without a limit can't hang it.
        int Rounds()
        {
            board.MakeMove(default, new(2, 0));
            int rounds = 0;
            while (board.UpdateGenerators(false, false)) Assert.InRange(++rounds, 1, 1000);
            return rounds;
        }
    }

    private static void Hit(GameBoard board, Element element, char hit)
    {
        switch (hit)
        {
            case 'm':
                element.HitByMatch();
                break;
            case 'g':
                element.HitByGold();
                break;
            case 'p':
                // A move is told to all elements, not just the one under test, and the late update
                // follows as a part of the same hit.
                board.NotifyAllElementsAboutPlayerMove();
                board.LateUpdateBoard();
                break;
        }
    }

    private static void RunGenerators(GameBoard board)
    {
        // The passes differ in their flags, and a generator may answer to any of them. All must
        // run before the products are taken, or a late one would be booked to the next hit.
        board.UpdateGenerators(true, false);
        board.UpdateGenerators(false, false);
        board.UpdateGenerators(false, true);
        board.UpdateActivationDependantElements(false, false);
    }

    /// <summary>What generators have made, in whatever way.</summary>
    private sealed class ProductLog
    {
        private readonly List<ElementType> products = [];

        public ProductLog(GameBoard board)
        {
            // Products are reported through different events depending on how they come onto the
            // board. All of them feed the same list, and a way that isn't listened to would read
            // as "-".
            board.OnPillowGenerated += (_, _, _, product, _, _) => products.Add(product.Type);
            board.OnTileGenerated += (_, _, _, product, _, _) => products.Add(product.Type);
            board.OnPillowsGenerated += (_, _, line, _, _) => products.AddRange(line.Select(product => product.Type));
            board.OnBigElementGenerated += (_, _, _, product, _, _) => products.Add(product.Type);
            board.OnPillowGeneratedByMove += (_, _, _, product, _) => products.Add(product.Type);
            board.OnPillowGeneratedInCage += (product, _, _, _, _) => products.Add(product.Type);
        }

        /// <summary>
        /// Gives the products since the last call as text and empties the list, so each hit is
        /// judged alone. Two of a kind become "2xDustBunny", one stays "Ant", different kinds are
        /// joined by "+" in order of first appearance, and nothing at all is "-".
        /// </summary>
        public string Take()
        {
            var groups =
                products.GroupBy(type => type).Select(group => group.Count() == 1 ? $"{group.Key}" : $"{group.Count()}x{group.Key}");
            string text = products.Count == 0 ? "-" : string.Join('+', groups);
            products.Clear();
            return text;
        }
    }

    /// <summary>Never dries up.</summary>
    private sealed class Spring : Element, IStateGenerator
    {
        public GenerationState Generation { get; } = new(ElementType.Pillow, color: ElementColor.Randomized);

        /// <summary>
        /// It can't be taken off the board and is ready at any time, so nothing but the board's own
        /// limit stops the rounds.
        /// </summary>
        public override bool CanBeRemoved() => false;

        bool IGenerator.IsReadyToGenerate() => true;
    }
}
