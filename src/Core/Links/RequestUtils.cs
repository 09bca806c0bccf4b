using System.Net;

namespace Noxa;

public static class RequestUtils
{
    private const string SCHEME_SEPARATOR = "://";
    private const char QUERY_SEPARATOR = '?';
    private const char QUERY_PARAMS_DELIMITER = '&';
    private const char PARAM_DELIMITER = '=';

    public static string CreateURLParams(IReadOnlyDictionary<string, string> parameters) => parameters.Count == 0
        ? ""
        : QUERY_SEPARATOR + string.Join(QUERY_PARAMS_DELIMITER, parameters.Select(Encode));

    /// <summary>The parameters of a link or of a bare query; null when there is no text at all.</summary>
    public static Dictionary<string, string>? GetQueryParams(string? query)
    {
        if (string.IsNullOrEmpty(query)) return null;
        int start = query.IndexOf(QUERY_SEPARATOR);
        if (start < 0 && query.Contains(SCHEME_SEPARATOR)) return [];
        var parameters = new Dictionary<string, string>();
        // Decoded piece by piece: a separator inside a value must not cut it.
        foreach (string piece in query[(start + 1)..].Split(QUERY_PARAMS_DELIMITER, StringSplitOptions.RemoveEmptyEntries))
        {
            string[] pair = piece.Split(PARAM_DELIMITER, 2);
            if (pair[0].Length > 0) parameters[WebUtility.UrlDecode(pair[0])] = pair.Length > 1 ? WebUtility.UrlDecode(pair[1]) : "";
        }
        return parameters;
    }

    private static string Encode(KeyValuePair<string, string> parameter) =>
        WebUtility.UrlEncode(parameter.Key) + PARAM_DELIMITER + WebUtility.UrlEncode(parameter.Value);
}
