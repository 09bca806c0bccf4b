namespace Noxa.Engine;

/// <summary>Packed pixels, unpacked only when a screen needs them: premultiplied RGBA, or one byte a pixel for distance fields.</summary>
public sealed class ImageData
{
    private readonly byte[] packed;
    private byte[]? unpacked;

    private ImageData(int width, int height, int channels, byte[] packed) =>
        (Width, Height, Channels, this.packed) = (width, height, channels, packed);

    public int Width { get; }

    public int Height { get; }

    public int Channels { get; }

    /// <summary>Packs rows that follow each other without a gap.</summary>
    public static ImageData Pack(int width, int height, int channels, ReadOnlySpan<byte> pixels)
    {
        if (pixels.Length != width * height * channels) throw new ArgumentException("The pixels don't fill the image.", nameof(pixels));
        return new ImageData(width, height, channels, PixelPacking.Pack(pixels, width * channels));
    }

    /// <summary>Fills rows that follow each other without a gap.</summary>
    public void Unpack(Span<byte> pixels)
    {
        if (Interlocked.Exchange(ref unpacked, null) is { } ready) ready.CopyTo(pixels);
        else PixelPacking.Unpack(packed, pixels[..(Width * Height * Channels)], Width * Channels);
    }

    public byte[] Unpack()
    {
        var pixels = new byte[Width * Height * Channels];
        Unpack(pixels);
        return pixels;
    }

    /// <summary>Does the work of the next <see cref="Unpack(Span{byte})"/> now, on whatever thread.</summary>
    internal void Prepare() => Volatile.Write(ref unpacked, Unpack());

    internal void Write(BinaryWriter writer)
    {
        writer.Write(Width);
        writer.Write(Height);
        writer.Write((byte)Channels);
        writer.Write(packed.Length);
        writer.Write(packed);
    }

    internal static ImageData Read(BinaryReader reader)
    {
        int width = reader.ReadInt32(), height = reader.ReadInt32(), channels = reader.ReadByte();
        return new ImageData(width, height, channels, reader.ReadBytes(reader.ReadInt32()));
    }
}
