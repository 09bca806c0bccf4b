/*
 * Collects a JSON entry for each Add, with the time, the step and its findings as text, until
 * GetLog gives the list as one string.
 */
using System.Globalization;

namespace Noxa;

/// <summary>What each step has found, for the report at the end.</summary>
internal sealed class MigrationLog(ITime time)
{
    private readonly JsonNode entries = JsonNode.NewArray();

    public void Add(string step, params IEnumerable<(string Key, object? Value)> data) => entries.Add(JsonNode.NewObject(
        ("timestamp", time.UnixTimestamp), ("step", step), ("data", JsonNode.NewObject([.. data.Select(it => (it.Key, Text(it.Value)))]))));

    public string GetLog() => entries.ToString();

    /// <summary>
    /// Convert.ToString would make an empty text of null.
    /// </summary>
    private static JsonNode Text(object? value) => value is null ? null : Convert.ToString(value, CultureInfo.InvariantCulture);
}
