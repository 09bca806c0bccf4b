/*
 * Hashes a salt and a running number into short texts. The salt holds a fresh Guid, so two
 * generators with the same prefix differ even within one second, and the number sets apart the
 * texts of one generator.
 */
using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Noxa.Backend.Internal;

/// <summary>Makes short texts that nobody else makes: names for sessions and requests.</summary>
public sealed class HashGenerator
{
    /// <summary>
    /// A multiple of three, so Base64 needs no padding: 18 bytes make 24 characters.
    /// </summary>
    private const int HashedBytes = 18;

    private readonly string salt;
    private long requestId;

    private HashGenerator(string salt) => this.salt = salt;

    public static HashGenerator CreateWithPrefix(string uniqueSaltPrefix) =>
        new(uniqueSaltPrefix + Machine.Clock.UtcNow.ToLocalTime().ToString("s", CultureInfo.InvariantCulture) + Guid.NewGuid());

    public string GetNextHash()
    {
        byte[] digest = SHA1.HashData(Encoding.UTF8.GetBytes(salt + (requestId++).ToString(CultureInfo.InvariantCulture)));
        return Base64.EncodeStripped(digest, 0, HashedBytes);
    }
}
