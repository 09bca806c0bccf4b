using System.Collections;
using System.Numerics;
using Noxa.Assets;

namespace Noxa;

public delegate void BoardMeasured(Rect rect);

/// <summary>The cells under the pieces.</summary>
public sealed class GameBoardBackgroundTiles : Component
{
    private const int LevelSize = 9;

    public float TileWidth = 0.7f;
    public float TileHeight = 0.7f;

    /// <summary>From the middle of the first cell to that of the last; downwards, so its height is negative.</summary>
    public event BoardMeasured? OnBoardMeasured;

    [NotCopied]
    public Rect Rect { get; private set; }

    public void Generate(int width, int height, int[] tileMap)
    {
        Rect = new Rect(-(width - 1) * TileWidth / 2, (height - 1) * TileHeight / 2, (width - 1) * TileWidth, -(height - 1) * TileHeight);
        OnBoardMeasured?.Invoke(Rect);
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
                if (tileMap[x + y * width] != 2) AddCell(new Vector3(TileWidth * (x + 0.5f - width / 2f), TileHeight * (height / 2f - y - 0.5f), 0));
    }

    protected override void Start() => StartRoutine(GenerateWhenKnown());

    private IEnumerator GenerateWhenKnown()
    {
        while (string.IsNullOrEmpty(Game.instance?.Data?.Data)) yield return null;
        yield return null;
        Generate(LevelSize, LevelSize, LevelTileParser.ParseTiles(Game.instance.LevelData));
    }

    private void AddCell(Vector3 place)
    {
        var cell = new SceneObject("Cell").With<SpriteRenderer>(it =>
            (it.Sprite, it.Size, it.SortingLayer) = (Drawing.Get(Pictures.Board.TileCell).Whole(), new Vector2(TileWidth, TileHeight), Layers.GameBackgroundTiles));
        cell.Transform.LocalPosition = place;
        cell.Transform.SetParent(Transform, keepWorldPlace: false);
    }
}
