namespace Noxa;

/// <summary>Small settings and flags of the player.</summary>
public interface IPlayerPrefs
{
    bool HasKey(string key);

    void DeleteKey(string key);

    string? GetString(string key, string? defaultValue);

    void SetString(string key, string value);

    int GetInt(string key, int defaultValue);

    void SetInt(string key, int value);

    long GetLong(string key, long defaultValue);

    void SetLong(string key, long value);

    void ClearAll();

    /// <summary>From now on settings are that player's.</summary>
    void SetPrefsId(string? id);
}
