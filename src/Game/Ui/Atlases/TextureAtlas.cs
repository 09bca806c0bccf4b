using System.Numerics;

namespace Noxa;

/// <summary>Draws pictures side by side into one large texture, row after row from the lower left corner.</summary>
public class TextureAtlas : IDisposable
{
    private readonly int width;
    private readonly int height;
    private readonly DrawList list = new();
    private Surface renderTexture;

    public TextureAtlas(int width, int height)
    {
        (this.width, this.height) = (width, height);
        renderTexture = MakeSurface();
    }

    /// <summary>Where the next picture goes.</summary>
    public int LastX { get; private set; }

    public int LastY { get; private set; }

    public Texture Get() => renderTexture.Texture;

    /// <returns>The place of the picture in pixels, counted from the lower left corner.</returns>
    public virtual Rect AddTexture(Texture source, int width, int height, bool destroyAfter)
    {
        UpdateLastXY(width, height);
        var place = new Rect(LastX, LastY, width, height);
        list.Clear(place);
        list.Draw(new Sprite(source), place, Matrix3x2.Identity, Look.Plain);
        GraphicsDevice.Current?.Draw(list, renderTexture, background: null);
        if (destroyAfter) source.Dispose();
        LastX += width;
        return place;
    }

    /// <summary>The texture with everything drawn so far.</summary>
    public virtual Texture Build() => Get();

    public void Clear()
    {
        renderTexture.Dispose();
        renderTexture = MakeSurface();
        LastX = LastY = 0;
    }

    public void Dispose() => renderTexture.Dispose();

    private void UpdateLastXY(int width, int height)
    {
        if (LastX + width <= this.width) return;
        LastX = 0;
        LastY += height;
    }

    private Surface MakeSurface() => new(width, height, new Rect(0, 0, width, height));
}
