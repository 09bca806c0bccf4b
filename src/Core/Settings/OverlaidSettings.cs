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
