using Noxa.Switcher;

namespace Noxa;

/// <summary>The views of the floor; gold tiles come and go by dozens.</summary>
public sealed class TilesPool : ViewPool
{
    private const int GoldTiles = 60;

    public TilesPool(GameBoardElementTemplateMap elements, Transform root) : base(elements, root) =>
        Preload(new ElementKey(ElementType.GoldTile, ElementColor.None), GoldTiles);
}
