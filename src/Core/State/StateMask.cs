using System.Security.Cryptography;
using System.Text;

namespace Noxa;

/// <summary>
/// The form in which a document lies on disk: a digest of all that follows it, then the text masked with the document's name.
/// It keeps players from editing and finds damage; it is no secret.
/// </summary>
internal static class StateMask
{
    public const int DigestLength = SHA1.HashSizeInBytes;

    public static byte[] Protect(string name, string text)
    {
        byte[] data = new byte[DigestLength + Encoding.UTF8.GetByteCount(text)];
        var payload = data.AsSpan(DigestLength);
        Encoding.UTF8.GetBytes(text, payload);
        Apply(name, payload);
        SHA1.HashData(payload, data);
        return data;
    }

    public static bool IsIntact(ReadOnlySpan<byte> data) =>
        data.Length >= DigestLength && SHA1.HashData(data[DigestLength..]).AsSpan().SequenceEqual(data[..DigestLength]);

    public static string Reveal(string name, ReadOnlySpan<byte> data)
    {
        byte[] payload = data[DigestLength..].ToArray();
        Apply(name, payload);
        return Encoding.UTF8.GetString(payload);
    }

    private static void Apply(string name, Span<byte> payload)
    {
        byte[] mask = SHA1.HashData(Encoding.UTF8.GetBytes(name));
        for (int i = 0; i < payload.Length; i++) payload[i] ^= mask[i % DigestLength];
    }
}
