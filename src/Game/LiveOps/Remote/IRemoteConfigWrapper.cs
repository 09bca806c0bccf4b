/*
 * Lets RemoteConfig read switches by key and type, and forwards its set-up, fetch and activation
 * to the implementing source.
 */
namespace Noxa.Remote;

/// <summary>Where remote values come from.</summary>
public interface IRemoteConfigWrapper
{
    void SetDefaults();

    long GetLong(string key);

    bool GetBool(string key);

    double GetDouble(string key);

    string? GetString(string key);

    IEnumerable<byte>? GetByteArray(string key);

    void Initialize();

    void Fetch();

    void Activate();
}
