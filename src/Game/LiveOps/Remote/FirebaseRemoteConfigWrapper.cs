using System.Collections;
using Noxa.Tracking;

namespace Noxa.Remote;

/// <summary>
/// Fetches the switches as one flat JSON object, if there is an address for them. The last ones fetched are kept, so a slow network only
/// puts them off to the next run. A switch that is missing or of the wrong type has its default.
/// </summary>
public sealed class FirebaseRemoteConfigWrapper : IRemoteConfigWrapper
{
    public const string UrlKey = "remote_config.url";
    private const string FetchedKey = "Noxa.RemoteConfig";
    private const int TimeoutSeconds = 20;

    private readonly RemoteConfigWrapper Fallback = new();
    private readonly IRoutineHost host;
    private JsonNode active = JsonNode.Null;
    private bool Initialized;

    public FirebaseRemoteConfigWrapper(IRoutineHost host)
    {
        this.host = host;
        Fallback.SetDefaults();
    }

    private static string Url => Config.instance?.GetString(UrlKey) ?? "";

    public void Initialize()
    {
    }

    public void SetDefaults()
    {
        Initialized = true;
        Logger.Log($"RemoteConfig defaults set! Status: {TaskStatus.RanToCompletion}");
    }

    public void Fetch()
    {
        if (Initialized) host.HostRoutine(Download());
    }

    public void Activate()
    {
        if (!Initialized || Url == "" || Machine.Preferences.GetString(FetchedKey) is not { Length: > 0 } kept) return;
        bool isSound = JsonNode.TryParse(kept, out var fetched);
        if (isSound) active = fetched;
        Logger.Log($"RemoteConfig activated! Status: {(isSound ? TaskStatus.RanToCompletion : TaskStatus.Faulted)}");
    }

    public long GetLong(string key) => Find(key, "long", value => value.IsInteger)?.AsLong ?? Fallback.GetLong(key);

    public bool GetBool(string key) => Find(key, "bool", value => value.Kind == JsonKind.Bool)?.AsBool ?? Fallback.GetBool(key);

    public double GetDouble(string key) => Find(key, "double", value => value.Kind == JsonKind.Number)?.AsDouble ?? Fallback.GetDouble(key);

    public string? GetString(string key) => Find(key, "string", value => value.Count == 0)?.AsText ?? Fallback.GetString(key);

    public IEnumerable<byte>? GetByteArray(string key) => Find(key, "bytearray", value => value.Kind == JsonKind.Text) is { } text
        ? System.Text.Encoding.UTF8.GetBytes(text.AsText)
        : Fallback.GetByteArray(key);

    private static IEnumerator Download()
    {
        // It is asked for a step before the settings are read, and often before the player has agreed to anything.
        while (Config.instance is null || ReportOutbox.instance is not { IsAgreed: true }) yield return null;
        if (!Uri.TryCreate(Url, UriKind.Absolute, out var address) || address.Scheme is not ("http" or "https")) yield break;
        using var request = new WebRequest(Url) { TimeoutSeconds = TimeoutSeconds };
        yield return request.SendExtension();
        if (request.IsAnswered() && JsonNode.TryParse(request.Text, out var switches) && switches.IsObject)
            Machine.Preferences.SetString(FetchedKey, switches.ToString());
    }

    private JsonNode? Find(string key, string type, Func<JsonNode, bool> fits)
    {
        if (active[key] is not { IsNothing: false } value) return null;
        if (fits(value)) return value;
        Logger.LogError($"Can't get {type} value from firebase for key: {key}. Error: it is {value}");
        active.Remove(key);
        return null;
    }
}
