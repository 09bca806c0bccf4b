/*
 * Builds a framed file in memory and checks that frame before handing out a reader for the body.
 * Save goes through ToBytes, and Open by path goes through ReadBytes to the other Open, so bytes
 * from elsewhere pass the same checks. ToBytes and Open must agree on the header's order and
 * lengths.
 */
using System.Security.Cryptography;
using System.Text;

namespace Noxa.Engine;

/// <summary>The frame that all baked files share: kind, format version, checksum, body.</summary>
public static class ContentFile
{
    private const int KindLength = 4;
    private const int ChecksumLength = 8;

    public static void Save(string path, string kind, int version, Action<BinaryWriter> write)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        File.WriteAllBytes(path, ToBytes(kind, version, write));
    }

    public static byte[] ToBytes(string kind, int version, Action<BinaryWriter> write)
    {
        using var body = new MemoryStream();
        // Disposing the writer flushes it; leaveOpen keeps the stream usable, since Length throws
        // once it is closed.
        using (var writer = new BinaryWriter(body, Encoding.UTF8, leaveOpen: true)) write(writer);
        var bytes = body.GetBuffer().AsSpan(0, (int)body.Length);
        // A short kind is padded with spaces, which Open trims; one longer than four characters
        // would shift the fields after it.
        byte[] header = [.. Encoding.ASCII.GetBytes(kind.PadRight(KindLength)), .. BitConverter.GetBytes(version)];
        return [.. header, .. Checksum(bytes), .. bytes];
    }

    /// <summary>Checks a baked file and opens its body. The reader's arrays are copies; the bytes may be dropped afterwards.</summary>
    /// <exception cref="ContentException">The file is missing, damaged or of another version.</exception>
    public static BinaryReader Open(string path, string kind, int version) => Open(path, ReadBytes(path), kind, version);

    /// <exception cref="ContentException">The file is missing.</exception>
    public static byte[] ReadBytes(string path)
    {
        try { return File.ReadAllBytes(path); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { throw new ContentException(path, "can't be read", e); }
    }

    public static BinaryReader Open(string name, byte[] bytes, string kind, int version)
    {
        // The body begins at 4 + 4 + 8 = 16, and it may be empty.
        int start = KindLength + sizeof(int) + ChecksumLength;
        if (bytes.Length < start || Encoding.ASCII.GetString(bytes, 0, KindLength).TrimEnd() != kind)
            throw new ContentException(name, $"is no \"{kind}\" file");
        int found = BitConverter.ToInt32(bytes, KindLength);
        if (found != version) throw new ContentException(name, $"has format {found}, this program reads {version}");
        // The checksum covers the body alone, so a changed version number is reported as another
        // format, not as damage.
        if (!Checksum(bytes.AsSpan(start)).SequenceEqual(bytes.AsSpan(KindLength + sizeof(int), ChecksumLength)))
            throw new ContentException(name, "is damaged");
        return new BinaryReader(new MemoryStream(bytes, start, bytes.Length - start), Encoding.UTF8);
    }

    private static ReadOnlySpan<byte> Checksum(ReadOnlySpan<byte> bytes) => SHA256.HashData(bytes).AsSpan(0, ChecksumLength);
}
