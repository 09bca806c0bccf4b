/*
 * Keeps texts and numbers together in one dictionary, as objects under a shared set of keys.
 * Changes go through Changed, which does nothing here, as does Save; a subclass can override both
 * to store Values elsewhere.
 */
namespace Noxa;

/// <summary>Settings that live as long as the run: for tools, tests and hosts without a disk.</summary>
public class MemoryPreferences : IPreferences
{
    protected Dictionary<string, object> Values { get; } = [];

    public bool HasKey(string key) => Values.ContainsKey(key);

    public void DeleteKey(string key)
    {
        if (Values.Remove(key)) Changed();
    }

    public void DeleteAll()
    {
        Values.Clear();
        Changed();
    }

    public string? GetString(string key, string? defaultValue = "") => Values.GetValueOrDefault(key) as string ?? defaultValue;

    public void SetString(string key, string value) => Set(key, value);

    /// <summary>
    /// No conversion takes place: the text "5" reads as the default.
    /// </summary>
    public int GetInt(string key, int defaultValue = 0) => Values.GetValueOrDefault(key) is int value ? value : defaultValue;

    public void SetInt(string key, int value) => Set(key, value);

    public virtual void Save()
    {
    }

    protected virtual void Changed()
    {
    }

    private void Set(string key, object value)
    {
        // Setting 1 over 1 ends here without Changed, but the text "1" replaces the number 1.
        if (Values.TryGetValue(key, out object? old) && old.Equals(value)) return;
        Values[key] = value;
        Changed();
    }
}
