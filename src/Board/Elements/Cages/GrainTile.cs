/*
 * A match on active grain asks for a clone, and Cloned marks the copy as the harvest, which can be
 * removed, while this tile goes to rest. A player move followed by a late update makes it active
 * again.
 */
namespace Noxa.Switcher;

/// <summary>Grain that gives a harvest for each match on it and needs a move to grow again.</summary>
public class GrainTile : CageElement, IMatchableTileElement, IClonable, ILateUpdate
{
    private bool playerMoved;
    private bool shouldClone;

    public bool IsActive { get; private set; } = true;

    public bool IsCloned { get; private set; }

    public override bool CanBeRemoved() => IsCloned;

    public void TileMatched()
    {
        if (IsActive) shouldClone = true;
    }

    public bool ShouldClone() => shouldClone;

    public int GetCloneCount() => 1;

    /// <summary>
    /// The clone must be a GrainTile too, or the cast throws after this tile has already gone to
    /// rest.
    /// </summary>
    public void Cloned(Element clon)
    {
        IsActive = false;
        shouldClone = false;
        ((GrainTile)clon).IsCloned = true;
    }

    public void ElementLateUpdate()
    {
        if (!playerMoved) return;
        playerMoved = false;
        IsActive = true;
    }

    public bool CanBeCollectedOnMatch() => false;

    public bool HaveGoldTileBehaviour() => false;

    public void TileCollected()
    {
    }

    protected override void OnPlayerMoved() => playerMoved = true;
}
