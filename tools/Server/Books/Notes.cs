using System.Text.Json;
using System.Text.Json.Serialization;

namespace Noxa.Server;

/// <summary>What features keep, one object of each type, stored under the type's name.</summary>
public sealed class Notes
{
    [JsonExtensionData, JsonInclude]
    private Dictionary<string, object> Entries { get; set; } = [];

    public T Of<T>() where T : class, new()
    {
        object? entry = Entries.GetValueOrDefault(typeof(T).Name);
        var note = entry as T ?? (entry as JsonElement?)?.Deserialize<T>(Formats.Wire) ?? new T();
        Entries[typeof(T).Name] = note;
        return note;
    }

    /// <summary>Puts a new one in place of the old.</summary>
    public T Put<T>(T note) where T : class
    {
        Entries[typeof(T).Name] = note;
        return note;
    }
}
