/*
 * Parses the JSON once, in the constructor, and flattens it into one ordered map. The getters read
 * that map through Find, which throws when a key is missing. Only Set changes it afterwards,
 * adding a key or replacing its value.
 */
using System.Text;

namespace Noxa;

/// <summary>The settings read from the text resource "config", whose nested objects become dotted keys.</summary>
public sealed class Config : IConfig
{
    public const string ResourceName = "config";
    public const string AssetsUrl = "assets.url";
    public const string AssetsExtraBundles = "assets.extra_bundles";
    public const string RemoveAccountUrl = "support.remove_account_url";
    public const string CookiePath = "/";

    public static IConfig? instance;

    private readonly OrderedDictionary<string, JsonNode> Data = [];

    public Config(string configJsonData) => Flatten(JsonNode.Parse(configJsonData), "");

    public bool Has(string name) => Data.ContainsKey(name);

    public int GetInt(string name) => Find(name).AsInt;

    public string GetString(string name) => Find(name).AsText;

    /// <summary>For what a build leaves to be worked out.</summary>
    public void Set(string name, string value) => Data[name] = value;

    /// <summary>
    /// Being an iterator, it looks the key up only when the caller starts to loop, so a missing key
    /// throws there and not at the call.
    /// </summary>
    public IEnumerable<string> GetStringArray(string name)
    {
        foreach (var item in Find(name)) yield return item.AsText;
    }

    public override string ToString()
    {
        var dump = new StringBuilder("Config:\n");
        foreach (var (key, value) in Data) dump.Append($"\"{key}\": \"{value}\",\n");
        return dump.ToString();
    }

    private JsonNode Find(string name) =>
        Data.TryGetValue(name, out var value) ? value : throw new KeyNotFoundException($"The configuration has no '{name}'.");

    /// <summary>
    /// {"a":{"b":1}} yields a.b = 1. Lists are stored whole, an empty object leaves no key, and a
    /// full key met twice makes Add throw.
    /// </summary>
    private void Flatten(JsonNode parent, string prefix)
    {
        foreach (var (name, value) in parent.Members)
        {
            if (value.IsObject) Flatten(value, prefix + name + ".");
            else Data.Add(prefix + name, value);
        }
    }
}
