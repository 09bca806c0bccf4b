/*
 * Keeps the level's tiles as pooled views: IdToTiles leads from an element's id to its scene
 * object, and SceneObjectToElementView from there to the view. SpawnTile fills both maps and
 * RemoveTile empties both, so they have to change together. OnInitialized must come before the
 * first spawn, for it creates the pool and the gold grid and sets the board size from which
 * positions are reckoned.
 */
using Noxa.Switcher;
using Noxa.Switcher.View;

namespace Noxa;

public delegate void GoldTileSpawned(Position position, int elementId);

/// <summary>Shows the floor: the level's tiles, each known by its element, and the gold tiles, each known by its cell.</summary>
public sealed partial class GameBoardTiles : Component
{
    /// <summary>
    /// Spacing between the sorting orders of successive tiles: the first gets 0, the second 10, the
    /// third 20.
    /// </summary>
    private const int OrdersPerView = 10;

    public GameBoardElementTemplateMap Templates = new();

    /// <summary>Looks at the board.</summary>
    public Camera? Camera;

    /// <summary>The board's edge.</summary>
    public Transform? ZMask;

    private readonly Dictionary<int, SceneObject> IdToTiles = [];

    private int BoardWidth;
    private int BoardHeight;
    private int spawningOrder;
    private TilesPool TilesPool = null!;

    /// <summary>A gold tile lies under an element now.</summary>
    public event GoldTileSpawned? OnGoldTileSpawned;

    public event GoldTileSpawned? OnGoldTileSpawnedFromDirection;

    public Dictionary<SceneObject, ElementView> SceneObjectToElementView { get; } = [];

    public void OnInitialized(int width, int height)
    {
        (BoardWidth, BoardHeight) = (width, height);
        GoldTiles = new SceneObject?[width, height];
        TilesPool = new TilesPool(Templates, Transform);
        StartTileGeneration();
        StartCollectorFlights();
    }

    public SceneObject? GetTileById(int id) => IdToTiles.GetValueOrDefault(id);

    public ElementView? GetElementView(int id) => GetTileById(id) is { } tile ? SceneObjectToElementView.GetValueOrDefault(tile) : null;

    /// <summary>−1 for an object that shows no tile.</summary>
    public int GetTileId(SceneObject? tile)
    {
        // Searches the whole map by reference, so the cost grows with the number of tiles.
        foreach (var (id, shown) in IdToTiles)
            if (ReferenceEquals(shown, tile)) return id;
        return -1;
    }

    /// <summary>
    /// Without a mask its depth counts as 0 and the result is −2; a mask at 5 gives 3.
    /// </summary>
    public float GetZInFrontOfMask() => (ZMask?.LocalPosition.Z ?? 0) - 2;

    public void OnTileSpawn(Element element, Position position, bool onInit)
    {
        SpawnTile(new ElementData(element, position), element);
        // Works only after SpawnTile, which registers the view that is looked up here.
        if (element.WasCreatedFromGenerator && GetElementView(element.Id) is { } laid) TakeCoveredAway(laid);
    }

    public void SpawnTile(ElementData tileData, Element? tile)
    {
        if (tileData.Type == ElementType.None) return;
        // Gold is handled before the null check below, since it needs a position but no element.
        if (tileData.Type == ElementType.GoldTile)
        {
            SpawnGoldTile(tileData.Position);
            return;
        }
        if (tile is null || TilesPool.Get(new ElementKey(tileData.Type, tileData.Color)) is not { } view) return;
        view.Transform.SetParent(Transform, keepWorldPlace: false);
        view.Transform.LocalPosition = BoardSpace.ToPoint(tileData.Position, BoardWidth, BoardHeight);
        view.SetElement(tile);
        // The content is found only if it was spawned before its cage; otherwise the cage is not
        // linked to it here.
        if (view is CageElementView cage && tile is CageElement { ElementInCage: { } content } && GetElementView(content.Id) is { } inside)
            cage.SetElementInCage(inside);
        (view as ChainElementView)?.Connect(GetElementView);
        // Registered after Connect, so a chain link looks up the tiles that were there before it.
        IdToTiles[tile.Id] = view.SceneObject;
        SceneObjectToElementView[view.SceneObject] = view;
        view.SetElementOrder(spawningOrder);
        spawningOrder += OrdersPerView;
    }

    public void OnTileCloned(Element source, Element clone)
    {
        // Needs both views, so the clone has to be spawned before this call.
        if (GetElementView(clone.Id) is { } view) GetElementView(source.Id)?.Cloned(view);
    }

    public void RemoveTile(int id)
    {
        // An unknown id ends here, which makes a second removal of the same tile harmless.
        if (!IdToTiles.Remove(id, out var tile) || !SceneObjectToElementView.Remove(tile, out var view)) return;
        tile.Active = true;
        TilesPool.Retrive(view.GetPoolKey(), view);
    }

    protected override void Awake() => CreateSelectionBorder();
}
