using System.Security.Cryptography;
using System.Text;

namespace Noxa.Backend.Internal;

/// <summary>The server's answers of one session in files: for each path the first answer, the second, and so on.</summary>
internal sealed class Recording
{
    private const string MetaEnding = ".meta";
    private const int NotFound = 404;

    private readonly Dictionary<string, int> RequestedUrlCounter = [];
    private readonly string server;

    /// <param name="server">Its address. A development server often has another one, and its answers name it.</param>
    /// <param name="startsAnew">Forgets what was recorded before.</param>
    public Recording(string server, bool startsAnew)
    {
        this.server = server;
        if (startsAnew && Directory.Exists(DataPath)) Attempt.Disk(() => Directory.Delete(DataPath, recursive: true));
    }

    private static string DataPath => Path.GetFullPath(Machine.Folders.PersistentData + "/RecordedRequests/");

    /// <summary>Names the next answer of a path.</summary>
    public string Next(string url)
    {
        int count = RequestedUrlCounter[url] = RequestedUrlCounter.GetValueOrDefault(url) + 1;
        return $"{DataPath}{Base64.EncodeStripped(SHA1.HashData(Encoding.UTF8.GetBytes(url)))}-{count}";
    }

    public void Save(string name, string url, SendResult result) => Attempt.Disk(() =>
    {
        Directory.CreateDirectory(DataPath);
        File.WriteAllText(name, result.Response);
        var headers = JsonNode.NewObject();
        foreach (var (key, value) in result.ResponseHeaders ?? new Dictionary<string, string>()) headers.Add(key, value);
        File.WriteAllText(name + MetaEnding, JsonNode.NewObject(
            ("url", url), ("server", server), ("IsError", result.IsError), ("ResponseCode", result.ResponseCode),
            ("ErrorMessage", string.IsNullOrEmpty(result.ErrorMessage) ? null : result.ErrorMessage),
            ("ResponseHeaders", headers)).ToString());
    });

    /// <summary>What was not recorded is not there.</summary>
    public SendResult Load(string name)
    {
        if (!File.Exists(name)) return new SendResult { ResponseCode = NotFound, ErrorMessage = "Nothing was recorded for this call." };
        var meta = JsonNode.Parse(File.ReadAllText(name + MetaEnding));
        string text = File.ReadAllText(name);
        return new SendResult
        {
            Response = meta["server"].TextOrNone is { Length: > 0 } then ? text.Replace(then, server) : text,
            IsError = meta["IsError"].AsBool,
            ResponseCode = meta["ResponseCode"].AsLong,
            ErrorMessage = meta["ErrorMessage"].TextOrNone,
            ResponseHeaders = meta["ResponseHeaders"].Members.ToDictionary(header => header.Key, header => header.Value.AsText),
        };
    }
}
