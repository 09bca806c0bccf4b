namespace Noxa.Switcher.Tests;

/// <summary>
/// A drawn board that is played like a level: after each turn everything that acts by itself does so, until the board rests.
/// </summary>
internal sealed class DrawnGame
{
    private const int MaxSteps = 1000;

    private readonly BoardStepper stepper;

    /// <remarks>Holes in the top row keep new pieces out, so that the board stays as it was drawn.</remarks>
    public DrawnGame(string text, int seed = 1)
    {
        Board = TestBoard.From(text, seed);
        Board.OnElementsCollected += step =>
            Collected.AddRange(step.Get(GameBoardStepData.CollectionType.Other).Select(element => element.Type));
        Board.UpdateAfterLoading();
        stepper = new BoardStepper(Board, new GameState(99, 0, false, false)) { LetsBoostersIn = false };
    }

    public GameBoard Board { get; }

    /// <summary>Everything but pieces that has been collected so far.</summary>
    public List<ElementType> Collected { get; } = [];

    public Element At(int x, int y) => Board.GetPillowAtPosition(new(x, y))!;

    public T Find<T>() where T : Element
    {
        var found = new List<Element>();
        Board.FindElementsWithBehaviour<T>(true, found);
        return (T)found[0];
    }

    /// <summary>A move that matches three purple pieces, which the player has brought into these cells.</summary>
    public void Match(int x, int y)
    {
        for (int i = 0; i < 3; i++) Board.SpawnElement(Element.Create(ElementType.Pillow, ElementColor.Purple), new(x + i, y));
        Turn();
    }

    /// <summary>A move that matches nothing by itself. The hits stand for its matches.</summary>
    public void Turn(Action? hits = null)
    {
        Board.MakeMove(default, default);
        hits?.Invoke();
        Settle();
    }

    private void Settle()
    {
        stepper.PlayerMoved();
        for (int i = 0; i < MaxSteps; i++)
            if (stepper.Step() is BoardActivity.Settled or BoardActivity.Stuck) return;
        Assert.Fail("The board does not come to rest.");
    }
}

internal static class ElementHits
{
    /// <summary>As a single match beside it does.</summary>
    public static void HitByMatch(this Element element)
    {
        if (!element.ActivatedByNeighbour()) return;
        element.NeighbouringCombinationsMatched(1, 1);
        if (element.ActivatedByNeighbour()) element.NeighbourMatched([]);
    }

    public static void HitByGold(this Element element)
    {
        if (element.ActivatedByGoldTile()) element.GoldTileCreated();
    }
}
