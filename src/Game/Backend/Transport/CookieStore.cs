namespace Noxa.Backend.Internal;

/// <summary>The cookies of the server's session. A new run logs in again.</summary>
public sealed class CookieStore
{
    private readonly OrderedDictionary<string, string> cookies = [];

    /// <summary>As the Cookie header wants them.</summary>
    public string Cookie => string.Join("; ", cookies.Select(cookie => $"{cookie.Key}={cookie.Value}"));

    public void ExtractFromResponseHeaders(IReadOnlyDictionary<string, string>? responseHeaders)
    {
        foreach (var (name, value) in responseHeaders ?? new Dictionary<string, string>())
            if (name.Trim().Equals("set-cookie", StringComparison.OrdinalIgnoreCase)) ExtractCookies(value);
    }

    public void Clear() => cookies.Clear();

    /// <summary>One value may hold several cookies. The date of an attribute has a comma, too: what follows it is no cookie.</summary>
    private void ExtractCookies(string header)
    {
        foreach (string piece in header.Split(','))
            if (piece.Split(';')[0].Split('=', 2) is [var name, var value]) cookies[name.Trim()] = value.Trim();
    }
}
