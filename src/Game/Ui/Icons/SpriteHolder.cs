namespace Noxa;

/// <summary>A few pictures, of which data chooses one by its name.</summary>
public sealed class SpriteHolder(params Sprite[] sprites)
{
    public IReadOnlyList<Sprite> Sprites => sprites;

    public Sprite? GetTexture(string name) => Array.Find(sprites, sprite => name.Equals(sprite.Name, StringComparison.OrdinalIgnoreCase));
}
