using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;

namespace Noxa.Backend.Internal;

/// <summary>Signs the id of this installation, so that the server knows that the game itself logs in.</summary>
public static class LoginTokenGenerator
{
    public static string GetForGuid(string guid, string apiKey)
    {
        byte[] key = Encoding.UTF8.GetBytes(HangulUtil.UnpackHangul(apiKey));
        string payload = GetBase64UrlSafe(Encoding.UTF8.GetBytes($$"""{"algorithm":"hmac-sha256","guid":"{{guid}}"}"""));
        return GetBase64UrlSafe(HMACSHA256.HashData(key, Encoding.UTF8.GetBytes(payload))) + "." + payload;
    }

    public static string GetBase64UrlSafe(byte[] data) => Base64Url.EncodeToString(data);
}
