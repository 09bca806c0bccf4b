namespace Noxa;

/// <summary>Base64 that is safe in file names and addresses. It cannot be read back: it only makes names.</summary>
public static class Base64
{
    public static string EncodeStripped(byte[] data) => EncodeStripped(data, 0, data.Length);

    public static string EncodeStripped(byte[] data, int offset, int length) =>
        StripSpecialChars(Convert.ToBase64String(data, offset, length));

    public static string StripSpecialChars(string base64) => base64.Replace('/', 'x').Replace('+', 'Q').Replace('=', 'i');
}
