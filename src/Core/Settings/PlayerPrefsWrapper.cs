/*
 * Puts settings into the machine's preference store, with the player's id and an underscore before
 * each key once SetPrefsId has got one. Writes go to the prefixed key; reads take it if it exists
 * and the plain key otherwise, so values stored before the login remain visible.
 */
using System.Globalization;

namespace Noxa;

/// <summary>
/// Writes settings under the logged-in player's own keys once that player is known, and still reads what was written before.
/// </summary>
public sealed class PlayerPrefsWrapper : IPlayerPrefs
{
    public static IPlayerPrefs? instance;

    private readonly IPreferences store = Machine.Preferences;
    private string UserId = "";

    public void SetPrefsId(string? id)
    {
        // An empty id changes nothing: the prefix set before stays in force.
        if (!string.IsNullOrEmpty(id)) UserId = id + "_";
    }

    public bool HasKey(string key) => store.HasKey(KeyToRead(key));

    public void DeleteKey(string key)
    {
        // Both must go, or the next read would fall back to the plain key and find the older
        // value.
        store.DeleteKey(UserId + key);
        store.DeleteKey(key);
    }

    public string? GetString(string key, string? defaultValue) => store.GetString(KeyToRead(key), defaultValue);

    public void SetString(string key, string value)
    {
        if (!SavedData.IsGivenUp) store.SetString(UserId + key, value);
    }

    public int GetInt(string key, int defaultValue) => store.GetInt(KeyToRead(key), defaultValue);

    public void SetInt(string key, int value)
    {
        if (!SavedData.IsGivenUp) store.SetInt(UserId + key, value);
    }

    public long GetLong(string key, long defaultValue)
    {
        string? text = GetString(key, null);
        if (string.IsNullOrEmpty(text)) return defaultValue;
        if (long.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out long value)) return value;
        Logger.LogWarning($"The setting {key} holds '{text}', which is no number. {defaultValue} is used instead.");
        return defaultValue;
    }

    public void SetLong(string key, long value) => SetString(key, value.ToString(CultureInfo.InvariantCulture));

    public void ClearAll()
    {
        // Empties the whole store, other players' keys included.
        store.DeleteAll();
        store.Save();
    }

    /// <summary>
    /// With id 42, "lives" is read from "42_lives" if that exists, else from "lives".
    /// </summary>
    private string KeyToRead(string key) => UserId.Length > 0 && store.HasKey(UserId + key) ? UserId + key : key;
}
