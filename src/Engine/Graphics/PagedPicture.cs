namespace Noxa.Engine;

/// <summary>A picture's place on a texture; the garbage collector gives it back.</summary>
internal sealed class PagedPicture(Texture texture, Rect area, Action? free)
{
    public Texture Texture => texture;

    /// <summary>In pixels, y down.</summary>
    public Rect Area => area;

    ~PagedPicture() => free?.Invoke();
}
