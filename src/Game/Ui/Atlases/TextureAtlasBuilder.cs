using System.Diagnostics.CodeAnalysis;

namespace Noxa;

/// <summary>Gathers many small pictures of one size in one texture, and hands out sprites of them by their ids.</summary>
public sealed class TextureAtlasBuilder(int width, int height, int cellSize, Action? onUpdate)
{
    private readonly TextureAtlas _textureAtlas = new(width, height);
    private readonly Dictionary<string, Rect> _texturesRects = [];
    private readonly Dictionary<string, Sprite> _sprites = [];
    private readonly int _maxTextures = height / cellSize * (width / cellSize);
    private Texture? _texture;
    private bool _needRebuild;

    /// <summary>The texture as of the last update.</summary>
    public Texture? GetTexture() => _texture;

    /// <summary>Takes the picture over, unless it has that id already or is full. It is to be had after the next update.</summary>
    public void AddTexture(string id, Texture texture, int cellSize)
    {
        if (_texturesRects.Count >= _maxTextures || _texturesRects.ContainsKey(id)) return;
        _needRebuild = true;
        _texturesRects[id] = _textureAtlas.AddTexture(texture, cellSize, cellSize, destroyAfter: true);
    }

    public void UpdateAtlas()
    {
        if (!_needRebuild) return;
        _texture = _textureAtlas.Build();
        _sprites.Clear();
        onUpdate?.Invoke();
        _needRebuild = false;
    }

    public bool TryGetSprite(string id, [NotNullWhen(true)] out Sprite? sprite)
    {
        sprite = null;
        if (_texture is null || !_texturesRects.TryGetValue(id, out var place)) return false;
        if (!_sprites.TryGetValue(id, out sprite))
            _sprites[id] = sprite = new Sprite(_texture, place with { Y = _texture.Height - place.Top }) { Name = id, Size = place.Size };
        return true;
    }
}
