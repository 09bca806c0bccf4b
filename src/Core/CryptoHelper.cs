/*
 * Encrypts and decrypts text with AES in CBC mode and hashes text with SHA-256. Both AES methods
 * hand their work to Guard, which prepares the cipher and turns an exception into a log entry and
 * a null result, so callers must expect null. Hashing needs no key and does not pass through
 * Guard.
 */
using System.Security.Cryptography;
using System.Text;

namespace Noxa;

/// <summary>Texts in, texts out: AES with the key and vector taken as they are written, and SHA-256.</summary>
public static class CryptoHelper
{
    public static string? EncryptString(string message, string keyString, string ivString) => Guard(keyString, ivString, (aes, vector) =>
        Convert.ToBase64String(aes.EncryptCbc(Encoding.UTF8.GetBytes(message), vector)));

    /// <summary>
    /// Text that is no Base64 throws inside the delegate, so Guard catches that too and gives null.
    /// GetString keeps a leading byte order mark, which is why it is trimmed here.
    /// </summary>
    public static string? DecryptString(string cipherData, string keyString, string ivString) => Guard(keyString, ivString, (aes, vector) =>
        Encoding.UTF8.GetString(aes.DecryptCbc(Convert.FromBase64String(cipherData), vector)).TrimStart('\uFEFF'));

    public static string GetSHA256(string input) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(input)));

    private static string? Guard(string key, string vector, Func<Aes, byte[], string> work)
    {
        try
        {
            using var aes = Aes.Create();
            byte[] keyBytes = Encoding.UTF8.GetBytes(key);
            byte[] vectorBytes = Encoding.UTF8.GetBytes(vector);
            // Sizes are counted in UTF-8 bytes, not characters: 16, 24 or 32 for the key and 128 /
            // 8 = 16 for the vector. A letter such as "ü" takes two.
            if (!aes.ValidKeySize(keyBytes.Length * 8) || vectorBytes.Length != aes.BlockSize / 8)
                throw new CryptographicException("The key or the vector has a wrong length.");
            aes.Key = keyBytes;
            return work(aes, vectorBytes);
        }
        catch (CryptographicException error)
        {
            Logger.LogError($"A Cryptographic error occurred: {error.Message}");
        }
        catch (UnauthorizedAccessException error)
        {
            Logger.LogError($"A file error occurred: {error.Message}");
        }
        catch (Exception error)
        {
            Logger.LogError($"An error occurred: {error.Message}");
        }
        return null;
    }
}
