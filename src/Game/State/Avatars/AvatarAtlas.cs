namespace Noxa;

/// <summary>A large texture of pictures of one size, which is made only when the first of them comes: many games never see any.</summary>
internal sealed class AvatarAtlas(int cellSize, Action onUpdate)
{
    private const int Size = 2048;

    private TextureAtlasBuilder? builder;

    /// <summary>So many pictures; whatever comes after them is never seen.</summary>
    public int Room => Size / cellSize * (Size / cellSize);

    public void Add(string url, Picture? picture)
    {
        if (picture is null) return;
        builder ??= new TextureAtlasBuilder(Size, Size, cellSize, onUpdate);
        using var texture = picture.ToRoundTexture();
        builder.AddTexture(url, texture, cellSize);
    }

    public void Update() => builder?.UpdateAtlas();

    public Sprite? Get(string url) => builder is not null && builder.TryGetSprite(url, out var sprite) ? sprite : null;
}
