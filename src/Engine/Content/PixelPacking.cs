/*
 * Turns rows of bytes into deflated differences and back; the stride, in bytes a row, isn't
 * stored, so both directions need the same one.
 */
using System.IO.Compression;
using System.Numerics;

namespace Noxa.Engine;

/// <summary>Each row is stored as its difference from the row above, then deflated: small for drawings, and fast to undo.</summary>
internal static class PixelPacking
{
    public static byte[] Pack(ReadOnlySpan<byte> pixels, int stride)
    {
        var rows = new byte[pixels.Length];
        // Differences wrap at 256: 10 below 250 is stored as 16, and 250 + 16 gives 10 again.
        for (int i = 0; i < pixels.Length; i++) rows[i] = (byte)(pixels[i] - (i < stride ? 0 : pixels[i - stride]));
        using var output = new MemoryStream();
        // Disposed before ToArray, because closing writes the last compressed bytes.
        using (var deflate = new DeflateStream(output, CompressionLevel.Optimal)) deflate.Write(rows);
        return output.ToArray();
    }

    public static void Unpack(byte[] packed, Span<byte> pixels, int stride)
    {
        using var deflate = new DeflateStream(new MemoryStream(packed), CompressionMode.Decompress);
        deflate.ReadExactly(pixels);
        // Goes from the top down, since each row needs the one above already restored.
        for (int start = stride; start < pixels.Length; start += stride)
            Add(pixels.Slice(start - stride, stride), pixels.Slice(start, stride));
    }

    private static void Add(ReadOnlySpan<byte> above, Span<byte> row)
    {
        int i = 0;
        for (int step = Vector<byte>.Count; i <= row.Length - step; i += step)
            (new Vector<byte>(above[i..]) + new Vector<byte>(row[i..])).CopyTo(row[i..]);
        for (; i < row.Length; i++) row[i] += above[i];
    }
}
