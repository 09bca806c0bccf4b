global using ReportField = (string Key, object? Value);

namespace Noxa.Tracking;

/// <summary>The named values of a report: texts, whole numbers, real numbers and flags.</summary>
public static class ReportFields
{
    /// <summary>Stands in a list for a value that is left out.</summary>
    public static readonly ReportField None = default;

    public static ReportField IfAny(string key, string? text) => string.IsNullOrEmpty(text) ? None : (key, text);

    /// <summary>A later value of the same name holds.</summary>
    public static JsonNode ToJson(ReadOnlySpan<ReportField> fields)
    {
        var json = JsonNode.NewObject();
        foreach (var (key, value) in fields)
            if (key is not null)
                json[key] = value is float or double && !double.IsFinite(Convert.ToDouble(value)) ? null : JSONUtil.ConvertObject(value);
        return json;
    }
}
