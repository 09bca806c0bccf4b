/*
 * Checks what the magic wand takes for a target. The chain tests build their chains by hand,
 * giving each part its root and adding the parts to that root in order, and then question the
 * board's MagicWandData. The other tests call the static IsActivable and IsTileCollectable with a
 * single element and need no booster.
 */
namespace Noxa.Switcher.Tests;

public class WandDataTests
{
    [Fact]
    public void A_chain_is_one_target_whichever_parts_are_hit()
    {
        var board = TestBoard.From("R . . G");
        var root = new ChainRoot();
        var head = board.Put(new Link { ChainRoot = root }, 1, 0, ElementType.WoolenSnake);
        var tail = board.Put(new Link { ChainRoot = root }, 2, 0, ElementType.WoolenSnake);
        root.Add(head);
        root.Add(tail);

        board.ActivateBooster(BoosterType.MagicTornado, new(3, 0), null);

        // Four cells are filled but only three targets come out, because head and tail count as
        // one and the head speaks for both. The colours are cut to their first letter to compare
        // them with the drawing.
        var targets = Enumerable.Range(0, board.MagicWandData.GetCount()).Select(board.MagicWandData.GetElement);
        Assert.Equal(["R", "head", "G"], targets.Select(target => target == head ? "head" : target.Color.ToString()[..1]));
        // Even when both parts are handed in, the filter gives back the head alone.
        Assert.Equal([head], board.MagicWandData.FiltrOnlyWandActivables([head, tail], board.StepData));
    }

    [Fact]
    public void A_pumpkin_that_has_rolled_away_is_hit_itself()
    {
        var board = TestBoard.From("R . . G");
        var root = new TriggerableChainRoot(1);
        PumpkinChain[] vine =
            [.. Enumerable.Range(1, 2).Select(x => board.Put(new PumpkinChain { ChainRoot = root }, x, 0, ElementType.PumpkinChain))];
        foreach (var part in vine) root.Add(part);
        // The part that was added last leaves the root, moves and changes its type. From then on
        // neither the filter nor VerifyChain may pass a hit on to the first part of the vine; both
        // must name the rolling one itself.
        root.RemoveLast();
        vine[1].Moved();
        vine[1].ChangeType();

        Assert.Equal(vine[1..], board.MagicWandData.FiltrOnlyWandActivables([vine[1]], board.StepData));
        board.MagicWandData.VerifyChain(vine[1], new(2, 0), out var target, out _);
        Assert.Equal(vine[1], target);
    }

    [Theory]
    [InlineData("Hatchet", "Log")]
    [InlineData("Slingshot", "Wall=2(R)")]
    [InlineData("IceCreamMilk", "IceCreamMachine")]
    public void Nobody_wastes_a_wand_on_what_waits_for_its_partner(string kind, string partner)
    {
        // The same element is asked twice, with a plain R below it and then with its partner
        // there. The closed cells on both sides leave the cell below as its only neighbour, so the
        // answer can depend on nothing else.
        Assert.Equal([false, true], new[] { "R", partner }.Select(other =>
        {
            var game = new DrawnGame($"# {kind} #\nR {other} B");
            return WandData.IsActivable(new(1, 0), game.At(1, 0), game.Board);
        }));
    }

    public static TheoryData<ElementType, bool> Floors => new()
    {
        { ElementType.None, false },
        { ElementType.GoldTile, false },
        { ElementType.InfiniteGoldTile, false },
        { ElementType.Rail, false },
        { ElementType.GrainTile, true },
    };

    [Theory]
    [MemberData(nameof(Floors))]
    public void A_wand_prefers_pieces_on_floor_that_it_collects(ElementType floor, bool isCollectable) =>
        Assert.Equal(isCollectable, WandData.IsTileCollectable(Element.Create(floor, ElementColor.None)));

    [Fact]
    public void Waiting_bonuses_are_targets_and_activated_ones_are_not()
    {
        // The bonus is never put on this board, which only serves as an argument; the answer
        // changes with Activated alone.
        var board = TestBoard.From("R");
        var bonus = (BonusElement)Element.Create(ElementType.StellarField, ElementColor.None);
        Assert.True(WandData.IsActivable(default, bonus, board));
        bonus.Activated();
        Assert.False(WandData.IsActivable(default, bonus, board));
    }

    private sealed class Link : ChainElement
    {
        public override bool ActivatedByNeighbour() => true;

        public override bool CanBeRemoved() => false;
    }
}
