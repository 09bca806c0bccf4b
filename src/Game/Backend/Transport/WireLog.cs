/*
 * Formats backend calls and their answers for the log, masking listed form fields and cookie
 * headers. WriteCall logs the form through WithoutSecrets; WriteAnswer logs the answer's text as
 * cut by Shorten and, if dumpErrors is set, also dumps the text of an unsuccessful one. It keeps
 * no state between calls, so an answer is matched to its call by the callId in both lines.
 */
using System.Globalization;
using System.Text;

namespace Noxa.Backend.Internal;

/// <summary>Writes down calls and answers, without anything that would let a reader of the log play as the player.</summary>
/// <param name="category">Only the game's own calls are written at length.</param>
/// <param name="dumpErrors">Also keeps each refusal in a file of its own.</param>
public sealed class WireLog(Logger.Category category, bool dumpErrors = false)
{
    /// <summary>
    /// Counted in characters, not bytes: 1024 and 32768.
    /// </summary>
    private const int LongestAnswer = 1024, LongestOwnAnswer = 32 * 1024;
    private const string Hidden = "***";
    private const string ErrorPageMark = "Django Version", ErrorStart = "<th>Exception Value:</th>", ErrorEnd = "</tr>";

    private static readonly string[] SecretFields =
        ["token", "access_token", "limited_token", "apple_id_token", "apple_auth_code", "gpsCode", "apsCode", "code", "reward",
            "deviceId"];

    public void WriteCall(ulong senderId, string url, byte[] form) =>
        Logger.Log(category, $"Request: callId: {senderId} url: {url} Data: {WithoutSecrets(form)}");

    public void WriteAnswer(SendResult result)
    {
        string text = result.Response ?? "";
        // Matches any header with "cookie" in its name, such as Set-Cookie, in whatever case.
        // Missing headers are written as nothing.
        var headers = result.ResponseHeaders?.Select(header =>
            $"{header.Key}={(header.Key.Contains("cookie", StringComparison.OrdinalIgnoreCase) ? Hidden : header.Value)};");
        Logger.Log(category,
            $"Response: callId: {result.SenderId} Code: {result.ResponseCode} Time: {result.Time.ToString(CultureInfo.InvariantCulture)}s "
            + $"Error: {result.ErrorMessage} Headers {string.Concat(headers ?? [])} Data: {Shorten(text, result.IsSuccess)}");
        // Named by the call's Id, which its tries share, not by SenderId. The file gets the raw
        // beginning of the text, not the excerpt made for the log.
        if (dumpErrors && !result.IsSuccess)
            Logger.DumpToFile(result.Id.ToString(CultureInfo.InvariantCulture), Beginning(text, LongestOwnAnswer));
    }

    public static string WithoutSecrets(byte[] form) => string.Join('&', Encoding.UTF8.GetString(form).Split('&').Select(field =>
        field.Split('=')[0] is var name && SecretFields.Contains(Uri.UnescapeDataString(name)) ? $"{name}={Hidden}" : field));

    /// <summary>Of the server's error page only the error counts.</summary>
    private string Shorten(string text, bool isSuccess)
    {
        if (text.Length <= LongestAnswer) return text;
        // Both marks must be found in this order, or the page is cut like other text. What stands
        // between them is kept, including its markup.
        if (!isSuccess && text.Contains(ErrorPageMark) && text.Split(ErrorStart, 2) is [_, var rest]
            && rest.Split(ErrorEnd, 2) is [var error, _])
            return "Exception: " + Beginning(error.Trim(), LongestOwnAnswer);
        return Beginning(text, category == Logger.Category.BackendRequests ? LongestOwnAnswer : LongestAnswer);
    }

    /// <summary>
    /// The length check is needed because a range past the end of a string throws.
    /// </summary>
    private static string Beginning(string text, int length) => text.Length <= length ? text : text[..length];
}
