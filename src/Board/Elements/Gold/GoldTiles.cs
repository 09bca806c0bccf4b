namespace Noxa.Switcher;

/// <summary>Gold on the floor. The next cash-in collects what stands on it.</summary>
public sealed class GoldTile : Element, ITileElement
{
    public bool CanBeCollectedOnMatch() => false;

    public bool HaveGoldTileBehaviour() => true;

    public void TileCollected()
    {
    }
}

/// <summary>Gold that outlasts every cash-in.</summary>
public sealed class InfiniteGoldTile : Element, ITileElement
{
    public override bool CanBeRemoved() => false;

    public bool CanBeCollectedOnMatch() => false;

    public bool HaveGoldTileBehaviour() => true;

    public void TileCollected()
    {
    }
}
