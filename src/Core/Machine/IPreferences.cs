namespace Noxa;

/// <summary>
/// The machine's store of small settings: texts and whole numbers by key, kept across runs.
/// A key that is missing, or holds the other kind of value, reads as the default.
/// </summary>
public interface IPreferences
{
    bool HasKey(string key);

    void DeleteKey(string key);

    void DeleteAll();

    string? GetString(string key, string? defaultValue = "");

    void SetString(string key, string value);

    int GetInt(string key, int defaultValue = 0);

    void SetInt(string key, int value);

    /// <summary>Writes everything to disk now instead of some time later.</summary>
    void Save();
}
