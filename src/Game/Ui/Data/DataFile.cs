namespace Noxa.Ui;

/// <summary>Tables of content/data, which designers edit. They stay the same for as long as the program runs.</summary>
internal static class DataFile
{
    public static JsonNode Read(string name) => JsonNode.Parse(File.ReadAllText(ContentFolder.Data(name)));

    /// <summary>The members of an object by the names of an enumeration.</summary>
    /// <exception cref="ArgumentException">A name is no value of the enumeration.</exception>
    public static Dictionary<TKey, TValue> ByKind<TKey, TValue>(JsonNode members, Func<JsonNode, TValue> read) where TKey : struct, Enum =>
        members.Members.ToDictionary(member => Enum.Parse<TKey>(member.Key), member => read(member.Value));
}
