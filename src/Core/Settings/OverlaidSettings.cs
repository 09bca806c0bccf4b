using System.Globalization;

namespace Noxa;

/// <summary>The shipped texts, with settings laid over those of "config": a later layer holds over an earlier one, key by key.</summary>
public sealed class OverlaidSettings(ITextResources shipped, IReadOnlyList<JsonNode> layers) : ITextResources
{
    public string? Read(string name)
    {
        string? text = shipped.Read(name);
        if (text is null || name != Config.ResourceName || layers.Count == 0) return text;
        var settings = JsonNode.Parse(text);
        foreach (var layer in layers) Lay(layer, settings);
        return settings.ToString();
    }

    /// <summary>What in a layer the game could not read, or null. A key that it doesn't ship may hold anything.</summary>
    public static string? FindFault(JsonNode settings, JsonNode layer, string group = "")
    {
        foreach (var (key, value) in layer.Members)
        {
            string name = group + key;
            var shipped = settings;
            foreach (string part in key.Split('.'))
            {
                if (!shipped.IsObject && !shipped.IsNothing) return $"'{name}' lies in a setting that is no group.";
                shipped = shipped[part];
            }
            string? wanted = shipped.Kind switch
            {
                JsonKind.Object when !value.IsObject => "a group of settings",
                JsonKind.Array when !value.IsArray => "a list",
                JsonKind.Number when !double.TryParse(value.AsText, CultureInfo.InvariantCulture, out _) => "a number",
                JsonKind.Text or JsonKind.Bool when value.IsObject || value.IsArray => "a single value",
                _ => null,
            };
            if (wanted is not null) return $"'{name}' must be {wanted}.";
            if (value.IsObject && FindFault(shipped, value, name + ".") is { } fault) return fault;
        }
        return null;
    }

    /// <summary>A dotted key means the same as nested objects.</summary>
    private static void Lay(JsonNode layer, JsonNode settings)
    {
        foreach (var (key, value) in layer.Members)
        {
            string[] path = key.Split('.');
            var parent = path[..^1].Aggregate(settings, Section);
            if (value.IsObject) Lay(value, Section(parent, path[^1]));
            else parent[path[^1]] = value;
        }
    }

    private static JsonNode Section(JsonNode parent, string name)
    {
        if (!parent[name].IsObject) parent[name] = JsonNode.NewObject();
        return parent[name];
    }
}
