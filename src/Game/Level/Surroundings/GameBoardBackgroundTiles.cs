using System.Collections;
using System.Numerics;
using Noxa.Assets;

namespace Noxa;

public delegate void BoardMeasured(Rect rect);

/// <summary>The cells under the pieces, and the frame around them, whatever the board's shape.</summary>
public sealed class GameBoardBackgroundTiles : Component
{
    /// <summary>A corner of the frame reaches a little over the cells that it joins.</summary>
    private const float CornerWidth = 144f / 140, CornerHeight = 132f / 128;

    /// <summary>What a cell of a level's drawing is; any other number is a cell too.</summary>
    public enum Tile
    {
        Available = 0,

        /// <summary>Pieces fall through it.</summary>
        Passable = 1,

        Blocked = 2,
    }

    public float TileWidth = BoardSpace.CellWidth;
    public float TileHeight = BoardSpace.CellHeight;

    /// <summary>It lays the cells of the level that is played, unasked.</summary>
    public bool FollowsGame = true;

    private int[] TileMap = [];
    private int Width, Height;

    /// <summary>From the middle of the first cell to that of the last; downwards, so its height is negative.</summary>
    public event BoardMeasured? OnBoardMeasured;

    [NotCopied]
    public Rect Rect { get; private set; }

    /// <param name="width">Cells in a row.</param>
    /// <param name="height">Rows.</param>
    /// <param name="tileMap">Row by row; levels with other numbers than they say are cut or filled up.</param>
    public void Generate(int width, int height, int[] tileMap)
    {
        (Width, Height, TileMap) = (width, height, tileMap);
        if (tileMap.Length != width * height) Logger.LogWarning($"The level has {tileMap.Length} tiles instead of {width * height}.", this);
        Rect = Measure();
        OnBoardMeasured?.Invoke(Rect);
        for (int y = 0; y <= height; y++)
            for (int x = 0; x <= width; x++) AddCorner(x, y);
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
                if (GetTemplateAt(x, y) is { } look) Add("Cell", look, GetTilePosition(x, y), new Vector2(TileWidth, TileHeight), order: 1);
    }

    public void Clear() => SceneObjectUtil.DestroyAllChildren(Transform);

    /// <summary>Everything beside the level's drawing is blocked.</summary>
    public Tile GetTile(int x, int y)
    {
        if (x < 0 || y < 0 || x >= Width || y >= Height || x + y * Width >= TileMap.Length) return Tile.Blocked;
        return TileMap[x + y * Width] switch
        {
            (int)Tile.Passable => Tile.Passable,
            (int)Tile.Blocked => Tile.Blocked,
            _ => Tile.Available,
        };
    }

    /// <summary>The picture of a cell; null where nothing is.</summary>
    public string? GetTemplateAt(int x, int y) => GetTile(x, y) switch
    {
        Tile.Blocked => null,
        Tile.Passable => Pictures.Board.TilePassing,
        _ => Pictures.Board.TileCell,
    };

    /// <summary>The middle of a cell. The whole drawing is centred here, its first row at the top.</summary>
    public Vector3 GetTilePosition(int x, int y) => new(TileWidth * (x + 0.5f - Width / 2f), TileHeight * (Height / 2f - y - 0.5f), 0);

    protected override void Start()
    {
        if (FollowsGame) StartRoutine(GenerateWhenKnown());
    }

    private IEnumerator GenerateWhenKnown()
    {
        while (string.IsNullOrEmpty(Game.instance?.Data?.Data)) yield return null;
        yield return null;
        var level = JsonNode.Parse(Game.instance.LevelData);
        Generate(level["cols"].AsInt, level["rows"].AsInt, LevelTileParser.ParseTiles(level));
    }

    private Rect Measure()
    {
        var (left, top, right, bottom) = (Width, Height, 0, 0);
        for (int y = 0; y < Height; y++)
        {
            for (int x = 0; x < Width; x++)
            {
                if (GetTile(x, y) == Tile.Blocked) continue;
                (left, right) = (Math.Min(left, x), Math.Max(right, x));
                (top, bottom) = (Math.Min(top, y), Math.Max(bottom, y));
            }
        }
        var (first, last) = (GetTilePosition(left, top), GetTilePosition(right, bottom));
        return new Rect(first.X, first.Y, last.X - first.X, last.Y - first.Y);
    }

    /// <summary>The frame is drawn around each point between four cells, according to which of them are there.</summary>
    private void AddCorner(int x, int y)
    {
        string cells = $"{Has(x - 1, y - 1)}{Has(x, y - 1)}{Has(x - 1, y)}{Has(x, y)}";
        if (cells == "0000") return;
        var place = GetTilePosition(x, y) + new Vector3(-TileWidth / 2, TileHeight / 2, 0);
        Add("Frame", $"board/frame-{cells}", place, new Vector2(TileWidth * CornerWidth, TileHeight * CornerHeight), order: 0);

        int Has(int column, int row) => GetTile(column, row) == Tile.Blocked ? 0 : 1;
    }

    private void Add(string name, string picture, Vector3 place, Vector2 size, int order)
    {
        var tile = new SceneObject(name).With<SpriteRenderer>(it => (it.Sprite, it.Size, it.SortingLayer, it.SortingOrder) =
            (Drawing.Get(picture).Whole(), size, Layers.GameBackgroundTiles, order));
        tile.Transform.LocalPosition = place;
        tile.Transform.SetParent(Transform, keepWorldPlace: false);
    }
}
