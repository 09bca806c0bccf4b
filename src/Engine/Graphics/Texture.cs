namespace Noxa.Engine;

public enum TextureKind
{
    /// <summary>Four bytes a pixel, colours multiplied by the opacity.</summary>
    Picture,

    /// <summary>One byte a pixel: the distance to an outline.</summary>
    Distances,
}

/// <summary>
/// A sheet of pixels on the graphics card; its first row is the upper one. While nothing draws (a game without a window) it only knows
/// its size.
/// </summary>
public sealed class Texture : IDisposable
{
    private static readonly System.Runtime.CompilerServices.ConditionalWeakTable<Texture, object?> Made = [];
    private static Texture? white;

    public Texture(int width, int height, TextureKind kind = TextureKind.Picture)
    {
        (Width, Height, Kind) = (width, height, kind);
        Made.Add(this, null);
    }

    /// <summary>Shows a file's picture, and counts with its full size however coarse the card holds it.</summary>
    public Texture(PictureFile file) : this(file.Width, file.Height)
    {
        (File, IsOpaque) = (file, file.IsOpaque);
        GraphicsDevice.Current?.Prepare(this);
    }

    /// <summary>All that somebody still holds.</summary>
    public static IEnumerable<Texture> Live => Made.Select(entry => entry.Key).Where(texture => !texture.IsDisposed);

    /// <summary>What it holds, for those who look at memory.</summary>
    public string Name
    {
        get => $"{field ?? (Kind == TextureKind.Distances ? "letters" : File is null ? "picture" : "backdrop")} {Width}x{Height}";
        init;
    }

    public int Width { get; }

    public int Height { get; }

    public TextureKind Kind { get; }

    /// <summary>Blurs between pixels; off for pictures of exact pixels.</summary>
    public bool IsSmooth { get; init; } = true;

    /// <summary>
    /// Keeps smaller copies, so that the texture stays calm when it is drawn small; it is written in whole blocks of those.
    /// </summary>
    public bool HasMipmaps { get; internal init; }

    /// <summary>
    /// Every pixel that is drawn was written before: the card needn't clear the room, which takes long, and gives memory only to what is
    /// written.
    /// </summary>
    internal bool NeedsNoClearing { get; init; }

    /// <summary>Nothing shines through anywhere.</summary>
    internal bool IsOpaque { get; init; }

    internal PictureFile? File { get; }

    public bool IsDisposed { get; private set; }

    /// <summary>One white pixel, for plain areas.</summary>
    internal static Texture White => white ??= new Texture(1, 1) { IsSmooth = false, Content = [255, 255, 255, 255] };

    /// <summary>Kept pixels, for textures that may outlive a device; others start empty.</summary>
    internal byte[]? Content { get; init; }

    /// <summary>As <see cref="Content"/>, for pixels that nobody will change.</summary>
    internal ImageData? Packed { get; init; }

    internal DeviceTexture? OnDevice { get; set; }

    public void Write(int x, int y, int width, int height, ReadOnlySpan<byte> pixels)
    {
        int pixelSize = Kind == TextureKind.Picture ? 4 : 1;
        if (x < 0 || y < 0 || x + width > Width || y + height > Height || pixels.Length < width * height * pixelSize)
            throw new ArgumentException($"{width} × {height} pixels at {x}, {y} don't fit a texture of {Width} × {Height}.");
        if (width <= 0 || height <= 0) return;
        if (Content is not null)
            for (int row = 0; row < height; row++)
                pixels.Slice(row * width * pixelSize, width * pixelSize).CopyTo(Content.AsSpan(((y + row) * Width + x) * pixelSize));
        GraphicsDevice.Current?.Write(this, x, y, width, height, pixels);
    }

    public void Write(ReadOnlySpan<byte> pixels) => Write(0, 0, Width, Height, pixels);

    public void Dispose()
    {
        IsDisposed = true;
        OnDevice?.Release();
        OnDevice = null;
    }
}
