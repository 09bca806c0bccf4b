using System.Globalization;
using System.Text;

namespace Noxa.Backend;

public static class URLUtils
{
    /// <summary>
    /// Writes blanks and punctuation as the server's forms want them. Letters and digits of all languages stay.
    /// </summary>
    public static string EncodeURL(string? s)
    {
        var encoded = new StringBuilder();
        foreach (char c in s ?? "")
        {
            if (c is < ' ' or > '~' || char.IsAsciiLetterOrDigit(c)) encoded.Append(c);
            else encoded.Append('%').Append(((int)c).ToString("X2", CultureInfo.InvariantCulture));
        }
        return encoded.ToString();
    }
}
