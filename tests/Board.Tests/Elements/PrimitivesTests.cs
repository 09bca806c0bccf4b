/*
 * Pins down small rules of positions, colour mappings and trigger counters, mostly at their edges:
 * ties, empty lists, overshoot and zero.
 */
namespace Noxa.Switcher.Tests;

public class PrimitivesTests
{
    [Fact]
    public void Nearest_cell_and_middle()
    {
        // From (0, 0), the cell (1, 1) has the squared distance 2 against 4 for the others. In a
        // tie the first in the list wins, and an empty list gives the start back.
        Assert.Equal(new(1, 1), Position.FindClosestPosition(default, new Position[] { new(2, 0), new(0, 2), new(1, 1) }));
        Assert.Equal(new(0, 2), Position.FindClosestPosition(default, new Position[] { new(0, 2), new(2, 0) }));
        Assert.Equal(new(3, 3), Position.FindClosestPosition(new(3, 3), new List<Position>()));
        // The middle (2.5, 1.5) is rounded down.
        Assert.Equal(new(2, 1), Position.CalculateCenter([new(1, 1), new(4, 2)]));
        Assert.Equal(("(3,7)", -10001), (new Position(3, 7).ToString(), Position.INVALID.GetHashCode()));
    }

    [Fact]
    public void Random_colours_are_a_permutation_that_the_seed_repeats()
    {
        var mappings = Enumerable.Range(0, 200).Select(PresetParser.GenerateRandomColorMapping).ToList();

        Assert.All(mappings, mapping =>
        {
            Assert.Equal((ElementColor.None, ElementColor.Purple), (mapping[0], mapping[6]));
            // The range 1..6 covers the indices 1 to 5; the two ends stay fixed.
            Assert.Equal(PresetParser.GenerateDefaultColorMapping()[1..6], mapping[1..6].Order());
        });
        Assert.Equal(mappings[5], PresetParser.GenerateRandomColorMapping(5));
        // Five colours have 120 orders.
        Assert.True(mappings.Select(mapping => string.Join(',', mapping)).Distinct().Count() > 60);
    }

    [Fact]
    public void A_counter_stops_at_its_need_and_shows_each_value_once()
    {
        var count = new ElementTriggerCount(3);
        count.Increment(1);
        // 1 + 5 is cut to 3, and the next increment queues nothing, so the values are 1 and 3,
        // then -1 for an empty queue.
        count.Increment(5);
        count.Increment(1);

        Assert.True(count.IsCompleted());
        Assert.Equal([1, 3, -1], new[] { count.DequeueFirstTrigger, count.DequeueFirstTrigger, count.DequeueFirstTrigger });

        count.Reset(4, true);
        count.Decrement(1);
        Assert.Equal((0, 1, false), (count.Current, count.ResetsCount, count.HasQueuedTrigger()));
    }
}
