namespace Noxa.Switcher;

/// <summary>A piece of track on the floor.</summary>
public sealed class PathTile : ChainElement, ITileElement
{
    public override bool CanBeRemoved() => false;

    public bool CanBeCollectedOnMatch() => false;

    public bool HaveGoldTileBehaviour() => false;

    public void TileCollected()
    {
    }
}
