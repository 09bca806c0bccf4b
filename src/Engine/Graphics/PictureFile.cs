using SkiaSharp;

namespace Noxa.Engine;

/// <summary>
/// A large picture that is kept as its small file. The card gets it only as fine as the window shows it, and finer when the window grows.
/// </summary>
public sealed class PictureFile
{
    /// <summary>JPEG files unpack straight to so many eighths of their size; other kinds always come whole.</summary>
    private const int Steps = 8;

    private readonly byte[] bytes;
    private readonly float fullDensity;
    private SKBitmap? unpacked;
    private int unpackedSteps;

    private PictureFile(byte[] bytes, float fullDensity, SKImageInfo info) =>
        (this.bytes, this.fullDensity, Width, Height, IsOpaque) = (bytes, fullDensity, info.Width, info.Height, info.IsOpaque);

    public int Width { get; }

    public int Height { get; }

    public bool IsOpaque { get; }

    internal bool IsTooCoarse => unpackedSteps < WantedSteps;

    private int WantedSteps => Math.Clamp((int)MathF.Ceiling(Steps * Screen.Density / fullDensity), 1, Steps);

    /// <summary>None when the bytes hold no picture. Takes its time: call it beside the game.</summary>
    /// <param name="bytes">Of a PNG, JPEG or WebP file.</param>
    /// <param name="fullDensity">Pixels of the picture for a unit of the stage, where it is shown at its largest.</param>
    public static PictureFile? Read(byte[] bytes, float fullDensity)
    {
        using var codec = Open(bytes);
        if (codec is null) return null;
        var file = new PictureFile(bytes, fullDensity, codec.Info);
        return GraphicsDevice.Current is null || (file.unpacked = file.Unpack(codec)) is not null ? file : null;
    }

    /// <summary>Blue first, as cards and software renderers take it without converting. The caller disposes it.</summary>
    internal SKBitmap? TakePixels()
    {
        var ready = unpacked;
        unpacked = null;
        if (ready is not null && !IsTooCoarse) return ready;
        ready?.Dispose();
        using var codec = Open(bytes)!;
        return Unpack(codec);
    }

    private static SKCodec? Open(byte[] bytes)
    {
        using var data = SKData.CreateCopy(bytes);
        return SKCodec.Create(data);
    }

    private SKBitmap? Unpack(SKCodec codec)
    {
        unpackedSteps = WantedSteps;
        var size = codec.GetScaledDimensions(unpackedSteps / (float)Steps);
        if (size.Width == Width) unpackedSteps = Steps;
        return SKBitmap.Decode(
            codec, new SKImageInfo(size.Width, size.Height, SKColorType.Bgra8888, IsOpaque ? SKAlphaType.Opaque : SKAlphaType.Premul));
    }
}
