using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Noxa.Server;

/// <summary>Reads the signed id that an installation logs in with.</summary>
/// <param name="packedKey">The key as the game's settings have it: three half bytes a character, filled up with zeros.</param>
internal sealed class LoginToken(string packedKey)
{
    private readonly byte[] key = Convert.FromHexString(string.Concat(packedKey.Select(packed => $"{packed & 0xFFF:X3}")).TrimEnd('0'));

    public string ReadDevice(string token)
    {
        if (token.Split('.') is not [var signature, var payload] || !Base64Url.IsValid(signature) || !Base64Url.IsValid(payload))
            throw Refusal.Forbidden("The token is malformed.");
        byte[] expected = HMACSHA256.HashData(key, Encoding.UTF8.GetBytes(payload));
        if (!CryptographicOperations.FixedTimeEquals(expected, Base64Url.DecodeFromChars(signature)))
            throw Refusal.Forbidden("The token is not signed with the game's key.");
        try
        {
            if (JsonSerializer.Deserialize<Claims>(Base64Url.DecodeFromChars(payload), Formats.Wire) is { Guid.Length: > 0 } claims)
                return claims.Guid;
        }
        catch (JsonException)
        {
            // As good as no name.
        }
        throw Refusal.Forbidden("The token names no installation.");
    }

    private sealed record Claims(string Guid);
}
