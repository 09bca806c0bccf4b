namespace Noxa;

/// <summary>Settings that live as long as the run: for tools, tests and hosts without a disk.</summary>
public sealed class MemoryPreferences : IPreferences
{
    private readonly Dictionary<string, object> values = [];

    public bool HasKey(string key) => values.ContainsKey(key);

    public void DeleteKey(string key) => values.Remove(key);

    public void DeleteAll() => values.Clear();

    public string? GetString(string key, string? defaultValue = "") => values.GetValueOrDefault(key) as string ?? defaultValue;

    public void SetString(string key, string value) => values[key] = value;

    public int GetInt(string key, int defaultValue = 0) => values.GetValueOrDefault(key) is int value ? value : defaultValue;

    public void SetInt(string key, int value) => values[key] = value;

    public void Save()
    {
    }
}
