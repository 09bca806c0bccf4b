/*
 * Serves values from a dictionary that is empty until SetDefaults puts the DefaultsFactory table
 * in its place. Initialize, Fetch and Activate only log and leave the values alone.
 */
namespace Noxa.Remote;

/// <summary>Answers with the built-in defaults: for builds that have no remote service.</summary>
public sealed class RemoteConfigWrapper : IRemoteConfigWrapper
{
    private IReadOnlyDictionary<string, object> Current = new Dictionary<string, object>();

    public void SetDefaults() => Current = DefaultsFactory.Defaults;

    /// <summary>
    /// Unboxing needs the exact type, so a default stored as int throws here. A missing key throws
    /// too, whereas GetString answers null.
    /// </summary>
    public long GetLong(string key) => (long)Current[key];

    public bool GetBool(string key) => (bool)Current[key];

    public double GetDouble(string key) => (double)Current[key];

    public string? GetString(string key) => Current.GetValueOrDefault(key)?.ToString();

    public IEnumerable<byte>? GetByteArray(string key) => (IEnumerable<byte>?)Current.GetValueOrDefault(key);

    public void Initialize() => Logger.Log("Mocking RemoteConfig init.");

    public void Fetch() => Logger.Log("Mocking RemoteConfig fetch.");

    public void Activate() => Logger.Log("Mocking RemoteConfig activate.");
}
