namespace Noxa.Switcher.View;

/// <summary>Gold under a piece. It belongs to its cell and comes and goes by dozens.</summary>
[ViewOf(ElementType.GoldTile)]
public sealed class GoldTileView : ElementView
{
    private Puppet Body = null!;

    public override void Furnish(ElementKey key)
    {
        PoolKey = key;
        Body = ElementLook.AddPicture(this, key);
        Body.SortingLayer = Layers.GamePlay;
        Body.IsLively = false;
    }

    public void Appear() => Body.Play("spawn", 1);
}
