/*
 * The first match requests a copy; Cloned marks that copy as removable and completes the count,
 * which lets the tile itself be collected.
 */
namespace Noxa.Switcher;

/// <summary>Gives snow twice: a copy with the first match, itself with the second.</summary>
public sealed class SnowTile : FloorTile, IMatchableTileElement, IClonable
{
    private bool shouldClone;

    public ElementTriggerCount TriggerCount { get; } = new(1);

    public bool IsCloned { get; private set; }

    public override bool CanBeRemoved() => IsCloned;

    public override bool CanBeCollectedOnMatch() => TriggerCount.IsCompleted();

    public void TileMatched() => shouldClone = true;

    /// <summary>
    /// A later match sets shouldClone again, but the completed count prevents a second copy.
    /// </summary>
    public bool ShouldClone() => shouldClone && !TriggerCount.IsCompleted();

    public int GetCloneCount() => 1;

    /// <summary>
    /// One copy plus the tile itself: 1 + 1 = 2.
    /// </summary>
    public float TotalGiven => TriggerCount.Needed + 1;

    public void Cloned(Element clon)
    {
        shouldClone = false;
        ((SnowTile)clon).IsCloned = true;
        TriggerCount.Increment(1);
    }
}
