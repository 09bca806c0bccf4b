using SkiaSharp;

namespace Noxa.Engine;

/// <summary>Pixels in the computer's own memory: four bytes each, colours multiplied by the opacity, upper row first.</summary>
public sealed class Picture(int width, int height)
{
    public int Width { get; } = width;

    public int Height { get; } = height;

    public byte[] Pixels { get; } = new byte[checked(width * height * 4)];

    private SKImageInfo Info => new(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul);

    public Color this[int x, int y]
    {
        get
        {
            var pixel = Pixels.AsSpan((y * Width + x) * 4, 4);
            float alpha = pixel[3] / 255f;
            return alpha == 0 ? Color.Clear : new Color(pixel[0] / 255f / alpha, pixel[1] / 255f / alpha, pixel[2] / 255f / alpha, alpha);
        }
    }

    /// <summary>Reads a PNG, JPEG or WebP file's bytes; none when they hold no picture, or one that is too large.</summary>
    /// <param name="file">A few bytes can claim to be a picture of any size.</param>
    /// <param name="longestSide">In pixels, of what is still read.</param>
    public static Picture? Decode(ReadOnlySpan<byte> file, int longestSide)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        if (codec is null || Math.Max(codec.Info.Width, codec.Info.Height) > longestSide) return null;
        var picture = new Picture(codec.Info.Width, codec.Info.Height);
        unsafe
        {
            fixed (byte* pixels = picture.Pixels)
                return codec.GetPixels(picture.Info, (IntPtr)pixels) is SKCodecResult.Success or SKCodecResult.IncompleteInput
                    ? picture
                    : null;
        }
    }

    /// <summary>This picture, or a smaller one of the same shape.</summary>
    public Picture ShrinkTo(int longestSide)
    {
        int longest = Math.Max(Width, Height);
        if (longest <= longestSide) return this;
        var small = new Picture(Math.Max(1, Width * longestSide / longest), Math.Max(1, Height * longestSide / longest));
        unsafe
        {
            fixed (byte* source = Pixels, target = small.Pixels)
            {
                using var from = new SKPixmap(Info, (IntPtr)source);
                using var to = new SKPixmap(small.Info, (IntPtr)target);
                from.ScalePixels(to, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            }
        }
        return small;
    }

    public Texture ToTexture()
    {
        var texture = new Texture(Width, Height);
        texture.Write(Pixels);
        return texture;
    }

    public byte[] ToPng()
    {
        using var image = SKImage.FromPixelCopy(Info, Pixels);
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    public void SavePng(string path) => File.WriteAllBytes(path, ToPng());

    internal void Flip()
    {
        int stride = Width * 4;
        var kept = new byte[stride];
        for (int y = 0; y < Height / 2; y++)
        {
            Span<byte> upper = Pixels.AsSpan(y * stride, stride), lower = Pixels.AsSpan((Height - 1 - y) * stride, stride);
            upper.CopyTo(kept);
            lower.CopyTo(upper);
            kept.CopyTo(lower);
        }
    }
}
