/*
 * Works as a spawner and a cage at once, with two counts: ToSpawnCount falls when a drop is
 * spawned, HoneyCount when one arrives. Between the two canSpawn is false, which keeps a single
 * drop on its way. The pot is removable when HoneyCount falls below one.
 */
namespace Noxa.Switcher;

/// <summary>Calls honey into its column, one drop at a time, until it is full.</summary>
public sealed class HoneyPot(int honeyCount) : CageElement, ISpawner, IPassThruWithFallingAllowed
{
    /// <summary>
    /// This first honey is set directly and does not pass through OnSetCageElement, so it does not
    /// count towards the load.
    /// </summary>
    private Element? inside = Create(ElementType.Honey, ElementColor.None);
    private bool canSpawn = true;

    /// <summary>What still has to fall in.</summary>
    public int HoneyCount { get; private set; } = honeyCount;

    public int ToSpawnCount { get; private set; } = honeyCount;

    public override bool CanBeRemoved() => HoneyCount < 1;

    public override ElementType GetIntakeType() => ElementType.Honey;

    public ElementType GetElementTypeToSpawn() => ElementType.Honey;

    public ElementColor GetElementColorToSpawn() => ElementColor.None;

    public bool CanSpawn() => canSpawn;

    public void Spawned(bool initial)
    {
        canSpawn = false;
        ToSpawnCount--;
    }

    /// <summary>
    /// Takes off drops that were spawned elsewhere, without closing canSpawn as Spawned does.
    /// </summary>
    public void SetNumberOfSpawnedElements(int spawnedElements) => ToSpawnCount -= spawnedElements;

    public bool IsPassingGoldTiles() => false;

    public bool IsPassingNeighboursMatches() => false;

    public bool IsPassThru() => false;

    public Element? GetElementUnderneath() => inside;

    public ElementType PassingElementType() => ElementType.Honey;

    public bool AllowUpdate() => true;

    public bool IsPassingMatches() => false;

    public bool AllowsFalling() => true;

    public bool AllowsFallingOut() => false;

    protected override void OnSetCageElement(Element? e)
    {
        if (e is Honey { Type: not ElementType.None } honey)
        {
            HoneyCount--;
            // With a count of 2, the first spawn leaves 1 to spawn and its arrival reopens
            // canSpawn; after the second spawn 0 are left, and its arrival keeps it closed and
            // brings HoneyCount to 0.
            canSpawn = ToSpawnCount > 0;
            if (HoneyCount >= 0) honey.HoneyCollected();
        }
        // Runs for anything, including null, so emptying the cage changes the content but no
        // count.
        inside = e;
    }
}
