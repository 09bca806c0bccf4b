/*
 * Builds four-part chains in row 2 of a 6 by 6 board and checks how each kind shortens, changes
 * type or lets go of a part when it is hit. The chain is loaded through the preset parser, a
 * single part receives the hits, and the shared root tells the length that is left. Types are
 * compared only after the type changers have been updated, since parts may take on another type
 * once the chain has changed.
 */
namespace Noxa.Switcher.Tests;

public class ChainTests
{
    private const int Length = 4;

    // A chain of four lies from left to right, the head first. Hits at one of its parts: m for a match beside it, g for gold.
    [Theory]
    [InlineData(ElementType.WoolenSnake, 2, 0, "gggg", "4 3 3 2", "WoolenSnake NotCollectableWoolenSnake")]
    [InlineData(ElementType.CarrotChain, 1, 1, "gg", "3 2", "CarrotChain CarrotChain")]
    [InlineData(ElementType.JellySnake, 1, 0, "gmg", "3 3 2", "JellySnake JellySnake")]
    [InlineData(ElementType.FilmReel, 9, 3, "mm", "3 3", "FilmReel NotCollectibleFilmReel NotCollectibleFilmReel")]
    [InlineData(ElementType.Ostrich, 9, 3, "mmg", "3 2 2", "NotCollectibleOstrich Ostrich")]
    [InlineData(ElementType.Gingerbread, 3, 2, "mmmm", "4 4 3 3", "Gingerbread Gingerbread Gingerbread")]
    [InlineData(ElementType.Sandwich, 1, 0, "mm", "3 2", "Sandwich NotCollectableSandwich")]
    [InlineData(ElementType.Building, 1, 3, "mg", "4 4", "Building Building Building Building")]
    public void AChainGivesItsPartsAwayInItsOwnWay(ElementType kind, int hitsForPart, int hitPart, string hits, string lengths, string left)
    {
        var board = BoardWithChain(kind, hitsForPart);
        // Part and root are fetched before the first hit and kept, so later hits go to the same
        // object whatever stands in that cell by then.
        var part = (ChainElement)board.GetPillowAtPosition(new(hitPart, 2))!;
        var root = part.ChainRoot!;

        var seen = new List<int>();
        foreach (char hit in hits)
        {
            // A hit is passed on only if the part says it answers to that kind, but the collecting
            // pass runs either way. So each letter adds one length: "gggg" on a chain with step 2
            // reads 4 3 3 2.
            if (hit == 'g' && part.ActivatedByGoldTile()) part.GoldTileCreated();
            if (hit == 'm' && part.ActivatedByNeighbour())
            {
                part.NeighbouringCombinationsMatched(1, 1);
                part.NeighbourMatched([]);
            }
            part.GoldTilesCreationFinished();
            board.State = GameBoard.BoardState.Matching;
            board.CollectMatches();
            seen.Add(root.Length);
        }
        Assert.Equal(lengths, string.Join(' ', seen));

        board.UpdateTypeChangerElements(false);
        Assert.Equal(left, string.Join(' ', root.Chain.Select(link => link.Type)));
        // The row must agree with the chain: a part that has left counts neither as an empty cell
        // nor with type None.
        Assert.Equal(root.Length, Enumerable.Range(0, Length).Count(x =>
            board.GetPillowAtPosition(new(x, 2)) is ChainElement { Type: not ElementType.None }));
    }

    [Fact]
    public void ABrokenOffPumpkinRollsAwayAndWaitsForGold()
    {
        var board = BoardWithChain(ElementType.PumpkinChain, 1);
        var tail = (PumpkinChain)board.GetPillowAtPosition(new(3, 2))!;
        tail.NeighbouringCombinationsMatched(1, 1);
        tail.NeighbourMatched([]);
        Assert.True(tail.ShouldMove());
        board.UpdateMovableElements(false);
        board.UpdateTypeChangerElements(false);

        var place = board.GetPillowPosition(tail.Id);
        // The larger of the two distances must be 2 or more, so a neighbouring cell is not far
        // enough: from (3, 2), (4, 3) gives 1 and fails, (5, 2) gives 2 and passes.
        Assert.True(Math.Max(Math.Abs(place.x - 3), Math.Abs(place.y - 2)) >= 2, place.ToString());
        Assert.Equal((ElementType.PumpkinChainCollectible, false), (tail.Type, tail.CanBeRemoved()));
        tail.GoldTileCreated();
        Assert.True(tail.CanBeRemoved());
    }

    [Fact]
    public void ADragonSwallowsOneCrackerForEachHitItNeeds()
    {
        var board = BoardWithChain(ElementType.Dragon, 2);
        var head = (Dragon)board.GetPillowAtPosition(new(0, 2))!;
        int[] lengths = new int[4];
        for (int i = 0; i < lengths.Length; i++)
        {
            // With a step of 2, the second and the fourth collectable each cost the dragon a part,
            // which gives 4 3 3 2.
            head.CollectableTriggered(new ElementData());
            lengths[i] = head.ChainRoot!.Length;
        }
        Assert.Equal([4, 3, 3, 2], lengths);
    }

    private static GameBoard BoardWithChain(ElementType kind, int hits)
    {
        // The first two numbers are y and x, and the fifth marks the place in the chain: 1 for the
        // head, 3 for the last part, 2 between, so four parts read 1 2 2 3.
        string parts =
            string.Join(',', Enumerable.Range(0, Length).Select(x => $"[2,{x},0,{(int)kind},{(x == 0 ? 1 : x == Length - 1 ? 3 : 2)},6]"));
        var preset = PresetParser.Parse(
            $$"""{"colors":5,"cols":6,"rows":6,"tiles":[{{string.Join(',', new int[36])}}],"""
            + $$""" "chains":[{"step":{{hits}},"elements":[{{parts}}]}]}""",
            3,
            false);
        var board = TestBoard.NewBoard();
        board.InitWithPreset(preset, false);
        return board;
    }
}
