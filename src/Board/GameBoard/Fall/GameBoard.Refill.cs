/*
 * Puts new elements into the top row, at most one for each column in a call. A spawner in the
 * column comes first, then the rules of the refill, then a random piece. Deeper gaps are filled by
 * falling, so a column with several needs this and MovePillows in turn; the latter does not let
 * the board rest while it finds a top cell awaiting refill.
 */
namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    /// <summary>Fills the empty top cells.</summary>
    /// <returns>How many columns got an element.</returns>
    public int SpawnNewPillows()
    {
        int spawned = 0;
        for (int x = 0; x < boardWidth; x++)
            if (SpawnOnePillow(x)) spawned++;
        return spawned;
    }

    /// <summary>The spawner that feeds a column.</summary>
    public ISpawner? GetSpawnableElementInColumn(int x)
    {
        // Starts below the top cell, which is the one to be filled. The uppermost spawner wins.
        for (int y = 1; y < boardHeight; y++)
            if (gameBoard[x, y] is { HasAbilities: true } element and ISpawner spawner && element.Type != ElementType.None) return spawner;
        return null;
    }

    private bool SpawnOnePillow(int x)
    {
        if (IsPassingTile(x, 0) || !IsAvailable(x, 0)) return false;
        Element newcomer;
        // While the column still holds an element of the spawner's type, the column is fed like
        // one without a spawner.
        if (GetSpawnableElementInColumn(x) is { } spawner && spawner.CanSpawn()
            && !ColumnHolds(x, spawner.GetElementTypeToSpawn(), spawner))
        {
            // Type and colour are read before the spawner is told that it has spawned.
            newcomer = Element.Create(spawner.GetElementTypeToSpawn(), spawner.GetElementColorToSpawn());
            spawner.Spawned(false);
        }
        else
        {
            newcomer = MakeFromRules() ?? MakePillowInPlaceOf(gameBoard[x, 0]);
        }
        var top = new Position(x, 0);
        if (isStable)
        {
            // A cage falls in with a piece of its own.
            if (newcomer.Cage?.ElementInCage is { } inside) OnPillowAdded?.Invoke(inside, top, true);
            // Raised before the cell is written, so a listener still finds the old content there.
            OnPillowAdded?.Invoke(newcomer, top, false);
        }
        // The newcomer goes inside a cover; writing to the cell would wipe the cover out.
        if (CoverAt(top) is { } cover) cover.SetCageElement(newcomer);
        else gameBoard[x, 0] = newcomer;
        return true;
    }

    /// <summary>
    /// A blank is reused only if it has no abilities; otherwise a new piece is made.
    /// </summary>
    private Element MakePillowInPlaceOf(Element? blank) =>
        Recycles && blank is { HasAbilities: false } ? blank.Renew(ElementType.Pillow, GetRandomColor()) : MakeRandomPillow();

    /// <summary>Tells every rule of the refill before it asks the first.</summary>
    private Element? MakeFromRules()
    {
        // A separate loop, because the next one returns at the first rule that drops and would
        // skip the rest. Three columns filled this way update each rule three times; a column fed
        // by its spawner does not count.
        foreach (var drop in drops) drop.Update();
        foreach (var drop in drops)
        {
            if (!drop.CanDrop()) continue;

            var element = MakeElementFromDrop(drop);
            drop.Dropped();
            element.Cage?.SetCageElement(MakeRandomPillow());
            return element;
        }
        return null;
    }

    /// <summary>A rule asks for a random colour or for none, never for a certain one.</summary>
    private Element MakeElementFromDrop(IDrop drop) =>
        Element.Create(
            drop.GetDropType(), drop.GetDropColor() == ElementColor.Randomized ? GetRandomColor() : ColorMapping[0], currentSeed);

    /// <summary>
    /// Looks at the piece shown, at what its cage holds and at the raw cell, since a cover can hide
    /// the element from one of these. The spawner itself does not count.
    /// </summary>
    private bool ColumnHolds(int x, ElementType type, ISpawner except)
    {
        for (int y = 0; y < boardHeight; y++)
        {
            var shown = GetPillowAtPosition(new(x, y));
            if (Is(shown) || Is(shown?.Cage?.ElementInCage) || Is(gameBoard[x, y])) return true;
        }
        return false;

        bool Is(Element? element) => element is not null && element.Type == type && element != except;
    }
}
