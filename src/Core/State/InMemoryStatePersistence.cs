/*
 * Keeps documents in a dictionary that lasts only as long as this object; saving a name again
 * replaces its text.
 */
namespace Noxa;

public sealed class InMemoryStatePersistence : IStatePersistence
{
    private readonly Dictionary<string, string> MemoryCache = [];

    public string? Load(string name) => MemoryCache.GetValueOrDefault(name);

    public void Save(string name, string state) => MemoryCache[name] = state;

    public void Remove(string name) => MemoryCache.Remove(name);

    public void ClearAll() => MemoryCache.Clear();

    /// <summary>
    /// A copy, so a caller may remove documents while looping.
    /// </summary>
    public IEnumerable<string> List() => [.. MemoryCache.Keys];

    public bool Exists(string name) => MemoryCache.ContainsKey(name);
}
